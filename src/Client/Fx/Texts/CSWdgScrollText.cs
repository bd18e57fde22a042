using System.Numerics;

namespace Larkon.Client;

/// <summary>The strip below the top bar in which notices scroll from right to left. During a feud it shows the feud's messages.</summary>
public sealed class CSWdgScrollText : Behaviour
{
    /// <summary>How far a notice moves in each frame, in the widgets' units.</summary>
    const float Speed = 1.4f;

    const double Pause = 4;
    const long SecondsBetweenNotices = 420;
    const double PauseInFeud = 8;

    Routine? scrolling;

    static CSNoticeManager Notices => CSNoticeManager.Instance;

    Panel Strip => Owner.FirstBelow<Panel>()!;

    protected override void OnStarted() => Run(Fetch());

    static IEnumerable<Wait> Fetch()
    {
        var file = Web.Get(GlobalConfig.Instance.KXNoticeUrl);
        yield return Wait.For(file);
        if (file.Result is { } fetched)
            Notices.Set_Parsing_KXNotice(fetched);
        var help = Web.Get(GlobalConfig.Instance.KXHelpUrl);
        yield return Wait.For(help);
        if (help.Result is { } page)
            Notices.Set_Parsing_KXHelp(page);
    }

    [On<SecondPassed>]
    static void ScrollNow(SecondPassed news)
    {
        if (news.Second == 7 || news.Second % SecondsBetweenNotices == 0)
            ScrollNotice();
    }

    /// <summary>Makes the next notice due. A notice that is still scrolling isn't interrupted.</summary>
    public static void ScrollNotice()
    {
        Notices.IsScrollNotice = true;
        ContinueIfAllowed();
    }

    /// <summary>Shows a message about something that has just happened.</summary>
    public static void Announce(string text)
    {
        Notices.Announce(text);
        ContinueIfAllowed();
    }

    static void ContinueIfAllowed()
    {
        if (AllowsNotices(CSPlayer.Instance.CurBGMapState))
            Game.Current.Scene.First<CSWdgScrollText>()?.Continue();
    }

    /// <summary>Called when the map changes. Notices stop in battles and dungeons, and continue afterwards.</summary>
    public static void Update_Wdg_Text(BGMapState before, BGMapState state)
    {
        if (Game.Current.Scene.First<CSWdgScrollText>() is not { } strip)
            return;
        if (!AllowsNotices(state) || !AllowsNotices(before))
            strip.Stop();
        if (AllowsNotices(state) || IsFeud)
            strip.Continue();
        strip.Owner.LocalPosition = new Vector3(0, -SignHeight(state), 0);
    }

    /// <summary>How far the strip is moved down on maps that have a sign, and often also buttons, in its place.</summary>
    static float SignHeight(BGMapState state) => state switch
    {
        BGMapState.BGMapS_City or BGMapState.BGMapS_Guild_City or BGMapState.BGMapS_Jewel_Dungeon => 44,
        BGMapState.BGMapS_Scenario or BGMapState.BGMapS_Farm or BGMapState.BGMapS_Silver or BGMapState.BGMapS_Iron => 76,
        _ => 0,
    };

    static bool IsFeud => CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_Guild_Chaos;

    static bool AllowsNotices(BGMapState state) => state is not (BGMapState.BGMapS_None or BGMapState.BGMapS_Dungeon or BGMapState.BGMapS_Guild_Chaos)
        && (state != BGMapState.BGMapS_Guild_House || !GuildManager.Instance.IsEquipableGuildAgitID);

    void Continue()
    {
        if (scrolling is not { IsRunning: true })
            scrolling = Run(Scroll());
    }

    void Stop()
    {
        scrolling?.Stop();
        Strip.Owner.ActiveSelf = false;
    }

    IEnumerable<Wait> Scroll()
    {
        var label = Strip.Owner.FirstBelow<Label>()!;
        while ((IsFeud ? Notices.GetString_ChaosNotice() : Notices.GetString_ScrollNotice()) is { } text)
        {
            label.Text = text;
            var edge = Strip.Width / 2;
            for (var x = edge; x > -edge - label.Width; x -= Strip.Owner.ActiveSelf ? Speed : 0)
            {
                // During a script the notice is hidden and waits, because the player reads what characters say.
                Strip.Owner.ActiveSelf = !CSPlayer.Instance.IsESSOpened;
                label.Owner.LocalPosition = label.Owner.LocalPosition with { X = x };
                yield return Wait.Frame;
            }
            Strip.Owner.ActiveSelf = false;
            yield return Wait.Seconds(IsFeud ? PauseInFeud : Pause);
        }
    }
}
