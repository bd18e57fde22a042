namespace Larkon.Shared;

/// <summary>Prices for changing commanders, and properties of their kinds. Most prices depend on the grade, from 1 to 10.</summary>
public class CommanderRules
{
    // The gold for new troops. The rows are the grades up to 4, 5, 6, 7, 8, and from 9 on; the columns are the number of earlier changes.
    static readonly int[,] GoldForTroops =
    {
        { 5, 5, 3, 3, 2, 2 },
        { 20, 18, 16, 14, 12, 10 },
        { 50, 45, 40, 35, 30, 25 },
        { 100, 90, 80, 70, 60, 50 },
        { 300, 270, 240, 210, 180, 150 },
        { 500, 450, 400, 350, 300, 250 },
    };

    /// <summary>The item that can pay for new troops.</summary>
    public const long TicketForTroops = 60241;

    /// <summary>The item that can pay for new values.</summary>
    public const long CertificateForValues = 60242;

    /// <summary>The tavern's level from which on commanders can be changed.</summary>
    const long TavernForChanges = 21;

    /// <summary>The power of a troop, the number by which armies are compared.</summary>
    /// <param name="attack">The higher of its two attack values.</param>
    public static long Power(long force, long attack, long defence, long speed) => force * (attack + defence) * speed / (200 * 100);

    /// <summary>Whether troops attack from afar.</summary>
    public static bool Shoots(GameTables tables, long troops) => tables.GetCSVIntData("Mos", "MOS_MIN_DIST", troops) > 0;

    /// <summary>Whether troops attack by ruse, and not by arms.</summary>
    public static bool UsesRuses(GameTables tables, long troops) =>
        tables.GetCSVIntData("Skill_Active", "ASK_TYPE", tables.GetCSVIntData("Mos", "MOS_TASK_BS", troops)) == BattleSkill.ForRuse;

    /// <summary>The row id that all versions of the same person share.</summary>
    public static long PersonOf(GameTables tables, long origin) => tables.GetCSVIntData("Commander", "CMD_FORM_ID", origin);

    /// <summary>Whether a commander is a tutor: he can only teach others, and can't be changed himself.</summary>
    public static bool IsTutor(GameTables tables, long origin) => tables.GetCSVIntData("Commander", "CMD_REQ_MIX_1", origin) == 1;

    /// <summary>Whether a commander is lent or a gift. Such commanders can't be traded, merged or retired.</summary>
    public static bool IsLocked(GameTables tables, long origin) =>
        tables.GetCSVIntData("Commander", "CMD_REQ_PLV", origin) > 0 || tables.GetCSVIntData("Commander", "CMD_REQ_MIX_1", origin) != 0;

    /// <summary>Whether a commander can get new troops, skills or values.</summary>
    public static bool CanChange(GameTables tables, long origin, long tavern) => tavern >= TavernForChanges && !IsTutor(tables, origin);

    /// <summary>The gold for new troops. It falls with each change.</summary>
    /// <param name="isDiscount">Halves the price for grades above 6.</param>
    public long GetReqGoldOfInitCMDMOS_Kor(long grade, long changedCount, bool isDiscount)
    {
        var price = GoldForTroops[Math.Clamp(grade - 4, 0, 5), Math.Clamp(changedCount, 0, 5)];
        return isDiscount && grade > 6 ? price / 2 : price;
    }

    /// <summary>The number of tickets for new troops.</summary>
    public long GetReqTicketOfInitCMDMOS(long grade) => grade switch
    {
        >= 1 and <= 4 => 1,
        5 => 4,
        6 => 10,
        7 => 20,
        8 => 60,
        9 or 10 => 99,
        _ => 100,
    };

    /// <summary>The vouchers for resetting all skills.</summary>
    public long GetReqSilverCheck_InitCmdSkill(long grade, bool isDiscount) =>
        grade switch { < 5 => 5, 5 => 20, 6 => 50, 7 => 100, 8 => 300, _ => 500 } / (isDiscount ? 2 : 1);

    /// <summary>The gold for resetting all skills.</summary>
    public long GetReqGold_InitCmdSkill(long grade, bool isDiscount) =>
        grade switch { < 5 => 5, 5 => 10, 6 => 35, 7 => 75, 8 => 250, _ => 350 } / (isDiscount ? 2 : 1);

    /// <summary>The gold for taking back all growth points.</summary>
    public long GetReqGoldOfInitSkillPoint(long grade) => grade switch { >= 1 and <= 4 => 10, 5 or 6 => 20, _ => 30 };

    /// <summary>The number of certificates for new values.</summary>
    public long GetReqItemCountOfChangeStatus(long grade) => grade switch { <= 5 => 1, 6 => 2, 7 => 3, 8 => 4, _ => 5 };

    /// <summary>The factor for a commander's price in the tavern.</summary>
    public long GetReqSeedOnTavern(long grade) =>
        grade switch { 2 => 3, 3 => 5, 4 => 8, 5 => 12, 6 => 15, 7 => 20, 8 => 30, 9 => 50, _ => 1 };

    /// <summary>The gold for replacing one skill.</summary>
    public static long GoldForSkill(long grade) => grade is >= 1 and <= 8 ? 200 * grade + 200 : 2000;
}
