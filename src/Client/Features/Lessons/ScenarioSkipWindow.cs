using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Lets players who know the game skip its first battles.</summary>
sealed class ScenarioSkipWindow : WindowCode<ScenarioSkipWindow>
{
    /// <summary>Whether the introduction was told, so that the battles can be skipped.</summary>
    bool isSkipOffered;

    public static string Path => GUIPath("GUI/CompulsoryGUI/TutorialUI/5462_WIN_ScenarioSkip");

    /// <summary>Whether the player can skip the first battles now. The offer stays between all of them.</summary>
    public bool MaySkipBattles => CSSceneController.Instance.IsFirstGame && (isSkipOffered || FirstBattles.HasWon);

    [ScriptStep("OfferToSkip")]
    public void Open_5462_WIN_ScenarioSkip()
    {
        isSkipOffered = true;
        if (!IsOpened(Path))
            AddGUIObject(Path);
    }

    /// <summary>Asks whether to skip the battles. They can't be fought later, so the question tells what they would bring.</summary>
    static void ButtonClicked_5462_BTN_Skip()
    {
        var (lord, front) = (Player.GetPlayerInfo(0), CSLocalMapViewController.PlayedFront);
        var prizes = Data.Tables.Rows("TroopsPosition")
            .Where(position => position.Number("TPOS_NAT") == front && !lord.IsClearTroopsPos(front, position.ID))
            .Aggregate(Goods.None, (sum, position) => sum + CampaignRules.Prize(Data.Tables, position.ID, isFirst: true));
        MsgSystem.OnMsgWithString("NSYS_SKIP_BATTLES", prizes.InWords());
    }

    [DialogAnswer("NSYS_SKIP_BATTLES")]
    static void SkipBattles()
    {
        FirstBattles.LeaveOut();
        CSGameConnector.Instance.SendCommandOne(PacketCommandID.PCCOMMAND_CG_SKIP_DEPUTY_PAR0, VarOwnerType.CommandOwnerType, Player.AID);
    }

    /// <summary>Called when the next front has opened, so that nothing is left to skip.</summary>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_NEWNATION_ADDEDED_PAR1)]
    static void BattlesWon() => DeleteGUIObject(Path);

    [OnCommand(PacketCommandID.PCCOMMAND_GC_COMPLETE_SKIP_DEPUTY_PAR0)]
    static void ScenarioSkipped()
    {
        DeleteGUIObject(Path);
        CSQuestUpdate.Instance.UpdateQuestList();
    }
}
