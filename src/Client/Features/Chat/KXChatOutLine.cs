using ZPGUIManager;

namespace Larkon.Client;

/// <summary>The strip with the newest line while the chat is folded away, in front of everything else. It disappears after some seconds.</summary>
public sealed class KXChatOutLine : Behaviour
{
    const double Seconds = 15;

    static readonly (float X, float Y) AtFoot = (64, 692), AboveChat = (0, 562), BelowWindows = (450, 686), BelowScore = (336, 78), AboveEnemy = (12, 522);

    double end;

    /// <summary>Shows the newest line in the strip, or hides it.</summary>
    public void Update_OUtlineText(bool flag)
    {
        Owner.ActiveSelf = flag;
        if (!flag || Owner.FirstBelow<PnxLabel>() is not { } label)
            return;
        label.Text = CSChatManager.Instance.GetOutLineText(label);
        Set_FormDepth_MostTop();
        end = Game.Current.Time.Now + Seconds;
    }

    /// <summary>Moves the strip to the front again, because other windows may have been opened before it.</summary>
    void Set_FormDepth_MostTop() => Owner.Get<PnxForm>()?.FormDepth = GUIDepth.MostTop;

    protected override void OnFrame()
    {
        if (Owner.Get<PnxForm>()?.SingleWindow is not { } strip)
            return;
        PlaceStrip(strip);
        strip.Visible = !Overlays.HidesTalk(strip.Rect);
        if (!strip.Visible)
            end = Game.Current.Time.Now + Seconds; // While a dialog hides the strip, its time doesn't run.
        else if (Game.Current.Time.Now >= end)
            Owner.ActiveSelf = false;
    }

    /// <summary>Puts the strip where it covers no buttons that the player needs.</summary>
    static void PlaceStrip(PnxWindow strip)
    {
        Put(PlaceOfStrip(CSPlayer.Instance.CurBGMapState));
        if (GlobalConfig.Instance.IsMobile && PnxFormsManager.Instance.IsCovering(strip))
            Put(BelowWindows);

        void Put((float X, float Y) place) =>
            strip.ForceSetPosition(MainScreenController.Instance.GetXLength(place.X), MainScreenController.Instance.GetYLength(place.Y));
    }

    static (float X, float Y) PlaceOfStrip(BGMapState map) => map switch
    {
        _ when GlobalConfig.Instance.IsMobile && PnxFormsManager.Instance.HasLargeWindow() => BelowWindows,
        BGMapState.BGMapS_None => (320, 344),
        _ when !GlobalConfig.Instance.IsMobile => AboveEnemy,
        BGMapState.BGMapS_Dungeon => DungeonManager.Instance.GetDefaultDungeonType() switch
        {
            DUNGEON_TYPE.DUNGEON_TYPE_NORMAL or DUNGEON_TYPE.DUNGEON_TYPE_PRIVATE => AtFoot,
            DUNGEON_TYPE.DUNGEON_TYPE_GWAR => BelowScore,
            _ => AboveChat,
        },
        BGMapState.BGMapS_Guild_House when GuildManager.Instance.IsEquipableGuildAgitID => AtFoot,
        _ => AboveChat,
    };
}
