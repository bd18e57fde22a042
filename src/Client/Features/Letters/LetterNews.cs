using Larkon.Client;

namespace ZPGUIManager;

/// <summary>How the player hears of letters: by the light on their button, and by a list that is fetched without being asked for.</summary>
sealed class LetterNews : WindowCode<LetterNews>
{
    /// <summary>Something has come. The light stays on while anything is unread.</summary>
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

    /// <summary>Fetches the list once, as soon as the player looks at a map and not at a fight.</summary>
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
