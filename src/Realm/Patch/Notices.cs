using System.Text.Json;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>The notices that run across the top of the screen, and the help page. Both files can be changed at any time.</summary>
sealed class Notices(string content)
{
    /// <summary>The number of parts in a notice, which are shown one after another. The first unused part ends it.</summary>
    const int Parts = 5;

    const string Unused = "-";

    /// <summary>The notices for clients. Each paragraph of the file is a notice, and each line a part of it.</summary>
    public byte[] All()
    {
        var notices = new List<List<string>> { new() };
        foreach (var line in Read("Notices.txt"))
        {
            if (line.Length == 0 || notices[^1].Count == Parts)
                notices.Add([]);
            if (line.Length > 0)
                notices[^1].Add(line);
        }
        return JsonSerializer.SerializeToUtf8Bytes(new
        {
            par_01 = 0,
            par_02 = 0,
            par_03 = 0,
            notices = notices.Where(parts => parts.Count > 0).Select(parts =>
                Enumerable.Range(0, Parts).ToDictionary(part => $"notice_0{part + 1}", part => parts.ElementAtOrDefault(part) ?? Unused)),
        });
    }

    /// <summary>The text of the help page. A line with a web address becomes the link of the page.</summary>
    public byte[] Help()
    {
        var lines = Read("Help.txt").ToLookup(line => Uri.TryCreate(line, UriKind.Absolute, out var address) && address.Scheme is "http" or "https");
        return JsonSerializer.SerializeToUtf8Bytes(new { Notice = string.Join('\n', lines[false]).Trim(), Link = lines[true].FirstOrDefault("") });
    }

    /// <summary>The lines of a file; none if it doesn't exist.</summary>
    IEnumerable<string> Read(string name)
    {
        var file = Path.Combine(content, "Realm", name);
        if (!File.Exists(file))
            return [];
        return EditedText.Read(file).ReplaceLineEndings("\n").Split('\n').Select(line => line.Trim());
    }
}
