/*
 * Shows hints for one position, whose id is handed over when the window opens. The tables turn
 * columns of the game data into one state or skill per place, and the picture and label methods
 * then turn each of these values into what is seen. Main and support places share the same filling
 * and drawing code and differ in their range of columns and in how joining commanders are treated.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.CommanderPictures;

namespace ZPGUIManager;

/// <summary>Advice for a difficult battle: which places the player's commanders can take, who joins them, and which skills are barred.</summary>
sealed class BattleHintWindow : WindowCode<BattleHintWindow>
{
    static string Path => GUIPath("GUI/CompulsoryGUI/PVPUI/5323_WIN_BattleHint");

    public static void Open_5323_WIN_BattleHint(long troopsID)
    {
        // The group of barred skills is hidden when the position refers to no row of BanSkill.
        if (AddGUIObject(Path, _FIN_TROOPOBJ_TPOSID, troopsID) is { } window)
            window.SetHidableControl<PnxGroup>("5323_GRP_BanSkill", Data.GetCSVIntData("TroopsPosition", "TPOS_BATTLE_BANSKILL", troopsID) > 0);
    }

    public static void Delete_5323_WIN_BattleHint() => DeleteGUIObject(Path);

    static string? Onxxx_5323_LBL_Advice(long position) => Data.GetKoreanName("TroopsPosition", "TPOS_ADVICE", position);

    static void Rows_5323_TXT_PositionList(PnxTextureTable table, long position) => FillPlaces(table, position, first: 1, count: 9);

    /// <summary>
    /// The support places follow the nine main ones in the same row, as columns VP_MAIN_POS10 to
    /// VP_MAIN_POS15.
    /// </summary>
    static void Rows_5323_TXT_PositionSupportList(PnxTextureTable table, long position) => FillPlaces(table, position, first: 10, count: 6);

    public static void Rows_5323_TXT_BanSkillList(PnxTextureTable table, long position)
    {
        table.InitDataWithoutDelete();
        var barred = Data.GetCSVIntData("TroopsPosition", "TPOS_BATTLE_BANSKILL", position);
        // Without a row of barred skills the loop doesn't run and the table stays empty. Empty
        // columns are skipped but keep their number: skills in BS_1 and BS_3 get the keys 0 and 2.
        for (var place = 0; place < 15 && barred > 0; place++)
        {
            if (Data.GetCSVIntData("BanSkill", $"BS_{place + 1}", barred) is > 0 and var skill)
                table.AddData(place, null, skill);
        }
        table.ReMakeTable();
    }

    static ControlContent Onxxx_5323_PIC_PositionCommander(long state, int place) => Standing(state, place);

    /// <summary>
    /// The state is capped at 1, so a support place with a joining commander's id is drawn like one
    /// of the player's own. The index is shifted because support places come after the main ones in
    /// the formation.
    /// </summary>
    static ControlContent Onxxx_5323_PIC_PositionSupportCommander(long state, int place) => Standing(Math.Min(state, 1), place + FormationPos.Main);

    static ControlContent Onxxx_5323_BOX_InNPC(long state) => state > 1 ? "NPC" : ControlContent.Nothing;

    [Serves("5912_LBL_BanSkill")]
    static ControlContent Onxxx_5323_LBL_BanSkill(long skill) =>
        skill > 0 ? SkillTexts.NameOfActive(skill) : ControlContent.Nothing;

    /// <summary>The state of each place: 1 for the player's own commanders, 0 for nobody, otherwise the id of a commander who joins them.</summary>
    static void FillPlaces(PnxTextureTable table, long position, int first, int count)
    {
        table.InitDataWithoutDelete();
        var places = Data.GetCSVIntData("TroopsPosition", "TPOS_VALIDPOSITON", position);
        // Without a row of valid positions each place gets 1 and is open to the player. Negative
        // values become 0, which is drawn as locked.
        for (var place = 0; place < count; place++)
            table.AddData(place, null, places < 1 ? 1 : Math.Max(0, Data.GetCSVIntData("ValidPosition", $"VP_MAIN_POS{first + place}", places)));
        table.ReMakeTable();
    }

    /// <summary>
    /// Places are zero-based here but the formation counts from 1, so place 0 asks for commander 1.
    /// An open place where nobody stands gets no picture, while a state above 1 is itself the id
    /// for the portrait.
    /// </summary>
    static ControlContent Standing(long state, int place) => state switch
    {
        < 1 => ControlContent.Picture("CompulsoryImg/UI/Box_Lock_01"),
        1 when Player.GetMatchingTroopsCommander(place + 1) is > 0 and var commander =>
            Portrait("CMD_PORTRAIT_MR", Player.GetOriginCMDID(commander)),
        1 => ControlContent.Picture(ControlContent.NoPicture),
        _ => Portrait("CMD_PORTRAIT_MR", state),
    };
}
