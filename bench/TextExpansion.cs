/*
 * Measures how StringManager fills in one text, with a small source in memory instead of the real
 * tables, so that no file access counts.
 */
using BenchmarkDotNet.Attributes;
using Larkon.Client;
using Larkon.Shared;

namespace Larkon.Bench;

/// <summary>Fills in a text with five placeholders. This happens for each control of an open window when something changes.</summary>
[MemoryDiagnoser]
public class TextExpansion
{
    /// <summary>
    /// With COST 25 and GLO 500, the sum is 25*100/(0-5)+500 = 0, so a negative divisor is covered
    /// too.
    /// </summary>
    const string Template =
        "@STR[Item:NAME:xxx]@ {C F0DCBE}Lv.@xxx@{C} costs @VAL[Item:COST:7]*100/(0-5)+GLO[SILVER]@ of @GLO[SILVER]@{N}@STR[Item:NAME:Item:NEXT:7]@";

    readonly StringManager texts = new() { Source = new World() };

    [Benchmark]
    public string? FiveSegments() => texts.MakeString(Template, [7, 12]);

    sealed class World : ITextSource
    {
        /// <summary>
        /// The last segment needs a chain of rows: item 7 has NEXT 8, item 8 has NAME 2, and string
        /// 2 is "Long bow".
        /// </summary>
        readonly Dictionary<string, CSVStream> tables = new()
        {
            ["String"] = new CSVStream("String", "ID\tSTR_STRING_KR\n1\tBattle axe\n2\tLong bow\n"),
            ["Item"] = new CSVStream("Item", "ID\tNAME\tCOST\tNEXT\n7\t1\t25\t8\n8\t2\t30\t7\n"),
        };

        public CSVStream? GetCSVTable(string tableName) => tables.GetValueOrDefault(tableName);

        public string? GetCSVData(string tableName, string fieldName, long key) => GetCSVTable(tableName)?.GetStringData(key, fieldName);

        public long GetEnum(string name) => 21021;

        public long GetPlayerData(long var, long key) => 500;
    }
}
