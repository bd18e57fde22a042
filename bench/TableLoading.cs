/*
 * Compares loading the game's tables with a plain walk through the same files, which serves as the
 * baseline.
 */
using BenchmarkDotNet.Attributes;
using Larkon.Shared;
using nietras.SeparatedValues;

namespace Larkon.Bench;

/// <summary>Reads all tables from their files, compared with a reader that only walks through the same cells.</summary>
[MemoryDiagnoser]
public class TableLoading
{
    readonly string[] files = Directory.GetFiles(Content.Folder(TableFiles.Folder), "*.txt");

    [Benchmark(Baseline = true)]
    public int Sep()
    {
        var length = 0;
        foreach (var file in files)
        {
            // The full name is needed because the method is also called Sep. Without the column
            // check, rows of unequal length don't throw.
            using var reader = nietras.SeparatedValues.Sep.New('\t').Reader(o => o with { DisableColCountCheck = true, DisableQuotesParsing = true }).FromFile(file);
            foreach (var row in reader)
            {
                for (var column = 0; column < row.ColCount; column++)
                    length += row[column].Span.Length;
            }
        }
        // Returning the sum keeps the reading of the cells from being optimized away.
        return length;
    }

    [Benchmark]
    public GameTables Tables()
    {
        var tables = new GameTables();
        tables.Load(new TableFiles(files).Text);
        return tables;
    }
}
