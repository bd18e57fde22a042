using ZPGUIManager;

namespace Larkon.Client;

/// <summary>Updates the times of the guild's skills every second while the player sees them.</summary>
public sealed class GUIGuildSkillTimer : Behaviour
{
    const float Frequency = 1;

    double next;

    protected override void OnFrame()
    {
        if (Game.Current.Time.Now < next)
            return;
        next = Game.Current.Time.Now + Frequency;
        if (GuildManager.Instance.IsGuildJoin()
            && GUIManager.CurrentTab(Owner.Get<PnxWindow>(), "5540_GRP_TAB") is { Name: "5540_TAB_Establishment" })
            GuildSkills.Instance.Update_5540_TXT_EstablishmentUse();
    }
}
