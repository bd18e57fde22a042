/*
 * Checks the search for items and commanders by name and the filters for names and chat. Both work
 * on tables that a new TestPlayer brings in, so it is created before the singletons are asked. The
 * search joins a row with its text in the String table, then keeps what the type of search allows.
 */
namespace Larkon.Client.Tests;

public class NameSearchTests
{
    [Fact]
    public void Names_are_found_by_a_part_in_capitals_or_not()
    {
        _ = new TestPlayer(
            """
            String
            STR_ID STR_STRING_KR
            1 Longsword
            2 Two_Swords
            3 Sworda
            """,
            """
            Item
            ITEM_ID ITEM_NAME ITEM_TRADE_AVAILABLE ITEM_MNF_REQ_MINELV ITEM_MNF_VIEW ITEM_UNIQUE_USER ITEM_TYPE
            10 1 0 1 1 0 10
            11 2 1 1 1 5 10
            12 2 0 0 0 0 10
            """,
            """
            Commander
            CMD_ID CMD_STRING CMD_REQ_TRADE CMD_REQ_PLV CMD_REQ_MIX_1
            5 3 0 0 0
            6 3 0 1 0
            7 9 0 0 0
            """);
        var search = CSVDataSearch.Instance;

        // Item 11 has a matching name but isn't offered: ITEM_TRADE_AVAILABLE is 0 for what can be
        // traded.
        Assert.Equal([10, 12], search.GetList_SearchName(SearchType.TRADE_ITEM, "sword")!);
        // Commander 6 bears the same name but has a required level; the name of 7 is missing from
        // the String table.
        Assert.Equal([5], search.GetList_SearchName(SearchType.TRADE_CMD, "Sword")!);
        Assert.Equal([10, 11], search.GetList_SearchName(SearchType.MAKE_ITEM, "Sword")!);
        Assert.Equal([12], search.GetList_SearchName(SearchType.TRADE_ITEM, "two_sw")!);
        // An empty search gives null, not the whole table.
        Assert.Null(search.GetList_SearchName(SearchType.TRADE_ITEM, ""));
    }

    /// <summary>
    /// A banned word counts inside a longer name too. A missing name isn't refused here.
    /// </summary>
    [Theory]
    [InlineData("Hero", false)]
    [InlineData("MyDarnName", true)]
    [InlineData("He r o", true)]
    [InlineData(null, false)]
    [InlineData("Hero", false, "[a-z")] // if the pattern is invalid, letters and digits are allowed
    [InlineData("He r o", true, "[a-z")]
    public void Names_are_refused_for_words_and_characters(string? name, bool isRefused, string pattern = "^[a-z0-9]+$")
    {
        _ = Chatter(pattern);
        Assert.Equal(isRefused, CSBanString.Instance.IsContainingBanName(name));
    }

    /// <summary>
    /// The mark and the name in brackets at the start belong to the sender and stay. After them the
    /// whole word is masked, so DARNED becomes ??? without a remaining ED.
    /// </summary>
    [Theory]
    [InlineData("{AID 7}[Darn] oh DARNED thing, darn", "{AID 7}[Darn] oh ??? thing, ???")]
    [InlineData("darn", "???")]
    public void Bad_words_are_masked_but_not_the_sender(string message, string masked)
    {
        _ = Chatter();
        Assert.Equal(masked, CSBanString.Instance.GetFiltedContainingBanChat(message));
    }

    /// <summary>
    /// String 3900307 holds the pattern that allowed names must match, so a test can replace it
    /// with an invalid one.
    /// </summary>
    static TestPlayer Chatter(string names = "^[a-z0-9]+$") => new(
        "BanID\nBANID_ID BANID_NAME\n1 darn",
        "BanChat\nBANCHAT_ID BANCHAT_NAME\n1 darn",
        $"String\nSTR_ID STR_STRING_KR\n3900307 {names}");
}
