using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Tells the player about new letters: a mark on their button, and a list that is requested automatically.</summary>
sealed class LetterNews : WindowCode<LetterNews>
{
    /// <summary>Whether there are new letters. Stays true while any letter is unread.</summary>
    public bool IsMailAlarmState
    {
        get;
        set
        {
            field = value || CSMailManager.Instance.HasUnread;
            UpdateControlSpecial(TopBar.Path, "5133_BOX_LetterMark");
            CSG46_5.UpdateAlarm(field);
        }
    }

    void Onxxx_5133_BOX_LetterMark(PnxAniBox sign) =>
        WindowLook.PlayWhile(sign, IsMailAlarmState && HudLevels.IsOpenAt("5133_BTN_Letter", Player.Level));

    [OnCommand(PacketCommandID.PCCOMMAND_GC_NEW_MAIL_ARRIVED_PAR0)]
    void TellOfNewMail()
    {
        IsMailAlarmState = true;
        Game.Current.AtEndOfStep(RefreshBox);
    }

    static void RefreshBox() => LetterChoice.Emptier?.WhenFree(CSMailManager.Instance.RefreshMailList);

    /// <summary>Requests the list once, when the player is on the map and not in a battle.</summary>
    [OnMapBegun(3)]
    static void FetchLetters()
    {
        const double longestWait = 40, pause = 1.4;
        CSSceneManager.Instance.CurrentScene?.Run(WhenThereIsTime());

        static IEnumerable<Wait> WhenThereIsTime()
        {
            var end = Game.Current.Time.Now + longestWait;
            yield return Wait.Until(() => Player.PlayerSpecialState == SPECIALSTATE.None || Game.Current.Time.Now >= end);
            if (Player.PlayerSpecialState != SPECIALSTATE.None || CSUtils.Instance.IsDisalbeDisPlay)
                yield break;
            yield return Wait.Seconds(pause);
            if (!CSMailManager.Instance.HasAskedForList && Player.Level >= Limits.LevelForLetters)
                CSMailManager.Instance.RefreshMailList();
        }
    }

    [DelayedCall("CheckRequestMailList")]
    static void CheckRequestMailBoxList()
    {
        if (Player.PlayerSpecialState is SPECIALSTATE.None or SPECIALSTATE.GuildAgit && !IsOpened(LetterBox.Path))
            CSMailManager.Instance.RefreshMailList();
    }
}
