namespace Larkon.Shared;

/// <summary>What it costs to teach, change and promote commanders. Most prices rise with the grade, 1 to 10.</summary>
public class CommanderRules
{
    // For the grades 4 and below, 5, 6, 7, 8, 9 and above; each by how often the troops were rolled before.
    static readonly int[,] Mos =
    {
        { 5, 5, 3, 3, 2, 2 },
        { 20, 18, 16, 14, 12, 10 },
        { 50, 45, 40, 35, 30, 25 },
        { 100, 90, 80, 70, 60, 50 },
        { 300, 270, 240, 210, 180, 150 },
        { 500, 450, 400, 350, 300, 250 },
    };

    /// <summary>The ticket that pays for other troops.</summary>
    public const long TicketForTroops = 60241;

    /// <summary>The certificate that pays for other values.</summary>
    public const long CertificateForValues = 60242;

    /// <summary>The tavern's level from which on people can be found who make another commander of one.</summary>
    const long TavernForChanges = 21;

    /// <summary>How strong a troop is, in the one number that lords compare.</summary>
    /// <param name="attack">The better of its two.</param>
    public static long Power(long force, long attack, long defence, long speed) => force * (attack + defence) * speed / (200 * 100);

    /// <summary>Whether troops shoot, by their row in "Mos". All others have to go near.</summary>
    public static bool Shoots(GameTables tables, long troops) => tables.GetCSVIntData("Mos", "MOS_MIN_DIST", troops) > 0;

    /// <summary>The main row of somebody in "Commander". People may have several there, one for each time they have changed.</summary>
    public static long PersonOf(GameTables tables, long origin) => tables.GetCSVIntData("Commander", "CMD_FORM_ID", origin);

    /// <summary>Whether somebody only teaches. Such people neither learn nor change.</summary>
    public static bool IsTutor(GameTables tables, long origin) => tables.GetCSVIntData("Commander", "CMD_REQ_MIX_1", origin) == 1;

    /// <summary>Whether somebody is lent or given for good: such people are neither sold nor merged, and don't retire.</summary>
    public static bool IsLocked(GameTables tables, long origin) =>
        tables.GetCSVIntData("Commander", "CMD_REQ_PLV", origin) > 0 || tables.GetCSVIntData("Commander", "CMD_REQ_MIX_1", origin) != 0;

    /// <summary>Whether a commander can get other troops, skills or values.</summary>
    public static bool CanChange(GameTables tables, long origin, long tavern) => tavern >= TavernForChanges && !IsTutor(tables, origin);

    /// <summary>Gold for rolling a commander's troops anew. It gets cheaper with every time.</summary>
    /// <param name="isDiscount">While the discount runs, grades above 6 pay half.</param>
    public long GetReqGoldOfInitCMDMOS_Kor(long grade, long changedCount, bool isDiscount)
    {
        var price = Mos[Math.Clamp(grade - 4, 0, 5), Math.Clamp(changedCount, 0, 5)];
        return isDiscount && grade > 6 ? price / 2 : price;
    }

    /// <summary>Tickets for the same.</summary>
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

    /// <summary>Silver checks for learning all skills anew.</summary>
    public long GetReqSilverCheck_InitCmdSkill(long grade, bool isDiscount) =>
        grade switch { < 5 => 5, 5 => 20, 6 => 50, 7 => 100, 8 => 300, _ => 500 } / (isDiscount ? 2 : 1);

    /// <summary>Gold for the same.</summary>
    public long GetReqGold_InitCmdSkill(long grade, bool isDiscount) =>
        grade switch { < 5 => 5, 5 => 10, 6 => 35, 7 => 75, 8 => 250, _ => 350 } / (isDiscount ? 2 : 1);

    /// <summary>Gold for taking back all skill points.</summary>
    public long GetReqGoldOfInitSkillPoint(long grade) => grade switch { >= 1 and <= 4 => 10, 5 or 6 => 20, _ => 30 };

    /// <summary>Items for changing a commander's abilities.</summary>
    public long GetReqItemCountOfChangeStatus(long grade) => grade switch { <= 5 => 1, 6 => 2, 7 => 3, 8 => 4, _ => 5 };

    /// <summary>How many times the base price a commander costs in the tavern.</summary>
    public long GetReqSeedOnTavern(long grade) =>
        grade switch { 2 => 3, 3 => 5, 4 => 8, 5 => 12, 6 => 15, 7 => 20, 8 => 30, 9 => 50, _ => 1 };

    /// <summary>Gold for another skill in the place of one.</summary>
    public static long GoldForSkill(long grade) => grade is >= 1 and <= 8 ? 200 * grade + 200 : 2000;
}
