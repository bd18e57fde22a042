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
    ];

    public const string Help =
        "Raise your castle first: it sets the limit for every other building. Fame comes from battles, silver from taxes.";

    static object Notice(string first, string second = "-") =>
        new { notice_01 = first, notice_02 = second, notice_03 = "-", notice_04 = "-", notice_05 = "-" };
}
