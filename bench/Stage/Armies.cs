using Larkon.Client;
using Larkon.Engine;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Stage;

/// <summary>Creates a battle without a server: the commanders and results that the server would send.</summary>
static class Armies
{
    const long Enemy = 1001;

    /// <summary>Creates the battlefield.</summary>
    public static void Meet(long place = 1, long leftCountry = 1, long rightCountry = 3)
    {
        _ = GlobalConfig.Instance;
        _ = CSVDataParser.Instance;
        CSPlayer.Instance.PlayerSpecialState = SPECIALSTATE.TBattle;
        if (Game.Current.Scene.Find("Main Camera") is null)
            Game.Current.Templates.TryBuild("Scenes/SCN_MAP");
        Battle.Battledata.UpdateDataPair([new(_FIN_BTL_LEFT_AID, 11), new(_FIN_BTL_RIGHT_AID, 12), new(_FIN_BTL_BASE_ID, place)]);
        CSPlayer.Instance.GetPlayerInfo(11).NormalData.UpdateDataPair([new(_FIN_PC_COUNTRY, leftCountry)]);
        CSPlayer.Instance.GetPlayerInfo(12).NormalData.UpdateDataPair([new(_FIN_PC_COUNTRY, rightCountry)]);
        Battle.MakeBattleBackGround(0);
    }

    public static CSBattleObjectMgr Battle => CSBattleObjectMgr.Instance;

    /// <summary>Adds a commander with soldiers. They are hidden at first.</summary>
    /// <param name="troops">The row id in the table "Mos".</param>
    public static long Muster(long id, long troops, bool isLeft, bool onHorse = false, long men = 2400)
    {
        var tables = CSVDataParser.Instance;
        var origin = Enumerable.Range(1, 800).First(row => tables.GetCSVData("Commander2", "CMD_SPR", row)?.EndsWith(onHorse ? "90000" : "92000") == true);
        var commander = CSPlayer.Instance.GetPlayerInfo(0).AddNewNation(isLeft ? GlobalVar.CONST_PLAYERNATIONID : Enemy).Commanders.FindOrAdd(id, out _);
        commander.Update(_FIN_CMD_ID, id);
        commander.UpdateDataPair([new(_FIN_ORIGIN_ID, origin), new(_FIN_CUR_TMOS, troops), new(_FIN_MAX_FORCE, men), new(_FIN_CUR_FORCE, men)]);
        Battle.Battledata.AddNewBattleObject(id);
        BattleViewForDesign.Instance.LoadBattleSrpiteAll(id, isLeft);
        return id;
    }

    /// <summary>Starts a commander's turn: he moves onto the stage, and the camera turns to him.</summary>
    public static void Turn(long commander)
    {
        Battle.MakeOtherSprites(commander, CSBattleObjectMgr.EnterBattleObjectType.Side);
        BattleViewForDesign.Instance.ProcessBattleCameraOnNewTurn(Battle.IsLeftCommander(commander), commander);
    }

    /// <summary>Shows the result of a skill, after changing the target's soldiers.</summary>
    public static void Use(long attacker, long target, long skill, long amount,
        CSBattleObjectMgr.USESKILL_RESULT_TYPE result = CSBattleObjectMgr.USESKILL_RESULT_TYPE.SUCCEED,
        bool again = false, bool next = false)
    {
        var hit = CSPlayer.Instance.GetCommander(target)!;
        hit.UpdateDataPair([new(_FIN_CUR_FORCE, Math.Clamp(hit.GetVarValue(_FIN_CUR_FORCE) + amount, 0, hit.GetVarValue(_FIN_MAX_FORCE)))]);
        Battle.OnResultAttack(attacker, target, skill, (long)result, next ? 1 : 0, again ? 1 : 0, amount);
    }

    /// <summary>The first skill with this shape and these effects.</summary>
    public static long Skill(long shape, string launch = "", string hit = "") => CSVDataParser.Instance.Tables.Rows("Skill_Active").First(row =>
        row.Number("ASK_RANGETYPE") == shape && row.Text("ASK_EFT_LAUNCH")?.Contains(launch) == true && row.Text("ASK_EFT_HIT")?.Contains(hit) == true).ID;
}
