using Larkon.Shared;

namespace Larkon.Client.Tests;

public class TableReadingTests
{
    [Fact]
    public void A_cell_is_found_by_key_and_column()
    {
        var table = new CSVStream("T", "\uFEFFID\tNAME\tCOST\r\n7\tAxe\t12\r\n\r\n-3\tBow\t-1\r\n010\tPike\tmuch\r\n9\tClub");

        Assert.Equal(["7", "-3", "010", "9"], table.tablekeyList);
        Assert.Equal("Axe", table.GetStringData(7, "NAME"));
        Assert.Equal(12, table.GetIntData("7", "COST"));
        Assert.Equal(-1, table.GetIntData(-3, "COST"));
        Assert.Equal(0, table.GetIntData("010", "COST"));
        Assert.Equal("Club", table.GetStringData(9, "NAME"));
        Assert.Null(table.GetStringData(9, "COST"));
        Assert.Equal(-1, table.GetIntData(9, "COST"));
        Assert.Equal(-1, table.GetIntData(10, "COST"));
        Assert.Equal(-1, table.GetIntData(7, "WEIGHT"));
    }

    [Fact]
    public void Empty_cells_move_the_rest_to_the_left()
    {
        var table = new CSVStream("T", "A\tB\t\tC\n1\t\tx\ty\n\tv\tw\n");

        Assert.Equal("x", table.GetStringData(1, "B"));
        Assert.Equal("y", table.GetStringData(1, "C"));
        Assert.Equal("v", table.GetStringData("", "A"));
    }

    [Fact]
    public void Faults_are_told_once_with_table_and_row_and_cost_only_what_they_touch()
    {
        var told = new List<string>();
        var table = new CSVStream("T", "ID\tNAME\tNAME\n1\tA\tA\n1\tB\tB\n2\tC\n3\tD\n4\tE\tE\n1\tF\tF\n", told.Add);

        Assert.Equal("A", table.GetStringData(1, "NAME"));
        Assert.Equal("E", table.GetStringData(4, "NAME"));
        Assert.Equal(
        [
            "Table T: the column NAME is there twice, the first one counts.",
            "Table T, row 1 and 1 more: the key is taken, the first row with it counts.",
            "Table T, row 2 and 1 more: 2 cells in place of 3.",
        ], told);
    }

    [Fact]
    public void A_table_saved_in_another_encoding_still_loads()
    {
        var told = new List<string>();
        var wide = System.Text.Encoding.UTF8.GetString(System.Text.Encoding.Unicode.GetBytes("ID\tCOST\n1\t5\n"));

        Assert.Equal(5, new CSVStream("T", wide, told.Add).GetIntData(1, "COST"));
        Assert.Single(told);
    }

    [Theory]
    [InlineData(" +12\r", 12)]
    [InlineData("-7", -7)]
    [InlineData("1,000", 0)]
    [InlineData("3.5", 0)]
    [InlineData("9223372036854775808", 0)]
    [InlineData(null, 0)]
    public void Numbers(string? text, long number) => Assert.Equal(number, CSVStream.GetInt(text));

    [Fact]
    public void The_names_of_the_vars_come_without_a_file()
    {
        var names = new GameTables(_ => null)["EnumList"]!;

        Assert.Equal(ENUMLIST._FIN_PC_SILVER, names.GetIntData("_FIN_PC_SILVER", "ENUM_CID"));
        Assert.Equal(31021, names.GetIntData("_FIN_PC_SILVER_OLD", "ENUM_CID"));
    }
}
