/*
 * Tests how tab-separated text becomes a table, and what a set of tables does with bad or missing
 * text. The first tests build a CSVStream from a literal and read cells back by row key and column
 * name. The later ones load a GameTables through a function from table name to text, which may
 * return null or throw. Faults go to a callback: some tests gather them in a list to compare the
 * exact wording, others fail at the first one.
 */
using System.Text;
using Larkon.Shared;

namespace Larkon.Client.Tests;

public class TableReadingTests
{
    [Fact]
    public void A_cell_is_found_by_key_and_column()
    {
        // The text has a byte order mark, Windows line ends, a blank line and a last row without
        // its COST cell. None of these may add a row or spoil the name of the first column.
        var table = new CSVStream("T", "\uFEFFID\tNAME\tCOST\r\n7\tAxe\t12\r\n\r\n-3\tBow\t-1\r\n010\tPike\tmuch\r\n9\tClub");

        Assert.Equal(["7", "-3", "010", "9"], table.tablekeyList);
        Assert.Equal("Axe", table.GetStringData(7, "NAME"));
        Assert.Equal(12, table.GetIntData("7", "COST"));
        Assert.Equal(-1, table.GetIntData(-3, "COST"));
        // A key is compared as text: the row is found as "010", while the number 10 below finds
        // nothing. The cell "much" is there but is no number, so it gives 0 and not the -1 of a
        // missing cell.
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
        // Empty cells are dropped before columns are matched: the header counts as A, B, C and the
        // first row as 1, x, y. In the second row the key is still the empty text before the first
        // tab, though its column A reads v.
        var table = new CSVStream("T", "A\tB\t\tC\n1\t\tx\ty\n\tv\tw\n");

        Assert.Equal("x", table.GetStringData(1, "B"));
        Assert.Equal("y", table.GetStringData(1, "C"));
        Assert.Equal("v", table.GetStringData("", "A"));
    }

    [Fact]
    public void Faults_are_told_once_with_table_and_row_and_cost_only_what_they_touch()
    {
        var told = new List<string>();
        // Key 1 comes three times, so two rows are surplus and are told as "row 1 and 1 more".
        // Rows 2 and 3 are too short and share one message in the same way. Row 4 stays readable.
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
    public void What_is_read_as_a_number_and_is_none_is_told()
    {
        var told = new List<string>();
        var table = new CSVStream("T", "ID\tNAME\tCOST\n1\t300\t5\n2\tAxe\t-\n3\tBow\t1,000\n4\tPike\t7\n", told.Add);

        // A lone "-" gives 0 without a message, while "1,000" gives 0 and is told. The NAME column
        // holds text too, but nobody reads it as a number, so nothing is told about it.
        Assert.Equal([5, 0, 0, 7], table.Rows.Select(row => row.Number("COST")));
        Assert.Equal(["Table T, row 3: 1,000 in the column COST is no whole number, and counts as 0."], told);
        // This search is stricter than the messages: it stops at the "-" in row 2, which was not
        // told above.
        Assert.Equal("2", table.FindOtherThanNumber("COST")?.Row);
    }

    [Fact]
    public void Text_in_another_encoding_costs_only_what_it_spoils()
    {
        var told = new List<string>();
        // UTF-16 bytes read as UTF-8 leave a zero character after each of these letters, so
        // dropping the zeros restores the text. The Latin-1 bytes of the accented letters can't be
        // restored, and spoil row 2 alone.
        var wide = Encoding.UTF8.GetString(Encoding.Unicode.GetBytes("ID\tCOST\n1\t5\n"));
        var latin = Encoding.UTF8.GetString(Encoding.Latin1.GetBytes("ID\tNAME\n1\tAxe\n2\tÉpée\n3\tBow\n"));

        Assert.Equal(5, new CSVStream("Wide", wide, told.Add).GetIntData(1, "COST"));
        Assert.Equal("Bow", new CSVStream("Latin", latin, told.Add).GetStringData(3, "NAME"));
        Assert.Equal(["Table Wide: the text is not UTF-8, read without its zero bytes.", "Table Latin, row 2: some characters can't be read."], told);
    }

    /// <summary>
    /// Blanks, a sign and a trailing carriage return are accepted. Separators, fractions and null
    /// give 0, and so does 9223372036854775808, which is one more than a long can hold.
    /// </summary>
    [Theory]
    [InlineData(" +12\r", 12)]
    [InlineData("-7", -7)]
    [InlineData("1,000", 0)]
    [InlineData("3.5", 0)]
    [InlineData("9223372036854775808", 0)]
    [InlineData(null, 0)]
    public void Numbers(string? text, long number) => Assert.Equal(number, CSVStream.GetInt(text));

    [Fact]
    public void Tables_in_several_files_are_one()
    {
        var table = new CSVStream("T", "ID\tNAME\n1\tAxe\nID\tNAME\n2\tBow\n", fault => Assert.Fail(fault));

        Assert.Equal("Bow", table.GetStringData(2, "NAME"));
        Assert.Equal(["1", "2"], table.tablekeyList);
        // A repeated header is skipped only if its columns stand in the same order. Here A and B
        // are swapped, and the fault names row 2, the first one below the second header.
        Assert.Equal(("2", "a part that begins here has the column B in another place"), new CSVStream("T", "ID\tA\tB\n1\t5\t7\nID\tB\tA\n2\t7\t5\n").Fault);
    }

    [Fact]
    public void The_games_own_tables_have_no_faults()
    {
        var root = new DirectoryInfo(AppContext.BaseDirectory);
        // Climbs from the build output to the folder with the solution, so the test has to run
        // from somewhere below it.
        while (!File.Exists(Path.Combine(root.FullName, "Larkon.slnx")))
            root = root.Parent!;
        var files = Directory.EnumerateFiles(Path.Combine(root.FullName, "content", TableFiles.Folder));

        new GameTables().Load(new TableFiles(files).Text, fault => Assert.Fail(fault));
    }

    [Fact]
    public void A_reload_keeps_what_it_cannot_read()
    {
        var told = new List<string>();
        var texts = new Dictionary<string, string> { ["Sun"] = "SUN_TYPE\tSUN_LEN\n1\t10\n", ["Exp"] = "EXP_ID\n1\n", ["Mos"] = "MOS_ID\n1\n" };
        var tables = new GameTables();
        tables.Load(texts.GetValueOrDefault);

        texts["Sun"] = "SUN_TYPE\tSUN_LEN\n1\t20\n";
        texts["Exp"] = "<html>Not found</html>";
        texts.Remove("Mos");
        // One reload meets three cases: Sun has good new text, Exp has text without the expected
        // key column, and Mos gives null. Only Sun may change.
        tables.Load(texts.GetValueOrDefault, told.Add);

        Assert.Equal(20, tables.GetCSVIntData("Sun", "SUN_LEN", 1));
        Assert.Equal(1, tables["Exp"]!.RowCount);
        Assert.Equal(1, tables["Mos"]!.RowCount);
        Assert.Contains("Table Exp: the new text has no rows keyed by EXP_ID, the table stays as it was.", told);

        texts["Exp"] = "EXP_ID\n1\n2\n";
        // A loader that throws costs just the table it was asked for: Sun keeps 20, and Exp still
        // grows to two rows.
        tables.Load(name => name == "Sun" ? throw new IOException("An editor holds it.") : texts.GetValueOrDefault(name), told.Add);

        Assert.Equal(20, tables.GetCSVIntData("Sun", "SUN_LEN", 1));
        Assert.Equal(2, tables["Exp"]!.RowCount);
        Assert.Contains("Table Sun: An editor holds it.", told);
    }

    [Fact]
    public void Missing_tables_rows_and_columns_are_answers_and_reported_once()
    {
        var told = new List<string>();
        var tables = new GameTables();
        tables.Load(name => name == "Sun" ? "SUN_TYPE\tSUN_LEN\n1\t10\n" : null, told.Add);
        // Drops what the load itself told, so that the list holds just the messages of the lookups
        // below.
        told.Clear();

        // The second round repeats each lookup and must add no message. A missing row, such as 2
        // in Sun, is not told at all.
        for (var i = 0; i < 2; i++)
        {
            Assert.Equal(Sentinel.NoCell, tables.GetCSVIntData("Moon", "SUN_LEN", 1));
            Assert.Equal(-1, tables.GetCSVIntData("Sun", "SUN_LEN", 2));
            Assert.Null(tables.GetCSVData("Sun", "SUN_RAIN", 1));
            Assert.Equal(-1, tables.Rows("Sun").Sum(row => row.Number("SUN_SNOW")));
        }
        Assert.Equal(["There is no table Moon.", "Table Sun has no column SUN_RAIN.", "Table Sun has no column SUN_SNOW."], told);
    }

    [Fact]
    public void The_names_of_the_vars_come_without_a_file()
    {
        var tables = new GameTables();
        tables.Load(_ => null);

        // No text was loaded, yet EnumList has rows, keyed by the name of the constant.
        Assert.Equal(ENUMLIST._FIN_PC_SILVER, tables.GetCSVIntData("EnumList", "ENUM_CID", "_FIN_PC_SILVER"));
        Assert.Equal(31021, tables.GetCSVIntData("EnumList", "ENUM_CID", "_FIN_PC_SILVER_OLD"));
    }
}
