using ZPGUIManager;

namespace Larkon.Client;

/// <summary>The newest line of a folded chat, on phones, in front of everything else. It goes when nothing has been said for a while.</summary>
public sealed class KXChatOutLine : Behaviour
{
    const double Seconds = 15;

    double end;

    /// <summary>Shows the newest line, or hides it.</summary>
    public void Update_OUtlineText(bool flag)
    {
        Owner.ActiveSelf = flag;
        if (!flag || Owner.FirstBelow<PnxLabel>() is not { } label)
            return;
        label.Text = CSChatManager.Instance.GetOutLineText(label);
        Set_FormDepth_MostTop();
        end = Game.Current.Time.Now + Seconds;
    }

    /// <summary>Brings the line back to the front, after something else has pushed it behind the windows.</summary>
    public void Set_FormDepth_MostTop() => Owner.Get<PnxForm>()?.FormDepth = GUIDepth.MostTop;

    protected override void OnFrame()
    {
        if (Game.Current.Time.Now >= end)
            Owner.ActiveSelf = false;
        else if (Owner.Get<PnxForm>()?.SingleWindow is { } strip)
            ChatOutput.PlaceStrip(strip);
    }
}
