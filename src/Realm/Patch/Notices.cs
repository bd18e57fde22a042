namespace Larkon.Realm;

/// <summary>What runs over the top of the screen now and then, and the help page.</summary>
static class Notices
{
    /// <summary>A notice has up to five parts that follow each other. "-" ends it.</summary>
    public static readonly object[] All =
    [
        Notice("The lamp at Ternholm is lit again.", "Boats may come in until midnight."),
        Notice("Taxes rest for half an hour after each round. So do the people who pay them."),
        Notice("The Weir Company reminds everybody that there is nothing to see at the Weir."),
        Notice("Bows and catapults shoot over everybody. Their place is at the back."),
        Notice("Lost on Ropewalk: one stamp, green. It is missed on every boat."),
        Notice("Gear in the bag helps nobody. Gear on a commander does."),
        Notice("Kiln says that the island is seven days across.", "Everybody else has walked it."),
        Notice("Wars stop for the harvest. Bring your own sickle."),
    ];

    public const string Help =
        "Raise your castle first: it sets the limit for every other building. Fame comes from battles, silver from taxes.";

    static object Notice(string first, string second = "-") =>
        new { notice_01 = first, notice_02 = second, notice_03 = "-", notice_04 = "-", notice_05 = "-" };
}
