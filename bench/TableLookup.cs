using BenchmarkDotNet.Attributes;
using Larkon.Shared;

namespace Larkon.Bench;

/// <summary>Reads a cell by table, column and key, as rules and windows do all the time.</summary>
[MemoryDiagnoser]
public class TableLookup
{
    readonly GameTables tables = new();
    readonly long key;

    public TableLookup()
    {
        tables.Load(new TableFiles(Directory.GetFiles(Content.Folder(TableFiles.Folder), "*.txt")).Text);
        key = CSVStream.GetInt(tables["Item"]!.tablekeyList[^1]);
    }

    [Benchmark]
    public long Number() => tables.GetCSVIntData("Item", "ITEM_GRADE", key);

    [Benchmark]
    public string? Text() => tables.GetCSVData("Item", "ITEM_ICON", key);
}
