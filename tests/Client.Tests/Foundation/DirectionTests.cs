using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Larkon.Engine;

namespace Larkon.Client.Tests;

/// <summary>
/// The state and the other lower folders mustn't use features, windows and battles. If this test fails, report the event with <see cref="News"/>, or move code
/// that belongs to a feature there.
/// </summary>
public sealed partial class DirectionTests
{
    static readonly string[] Lower = ["Foundation", "GameData", "Net", "Gui", "State"];

    [Fact]
    public void Lower_folders_name_nothing_of_the_upper_ones()
    {
        var files = (from file in ShippedGame.Sources
                     let path = Path.GetRelativePath(ContentFolders.Content, file).Split(Path.DirectorySeparatorChar)
                     where path is ["..", "src", "Client", _, _, ..]
                     select (Name: path[^1], IsLower: Lower.Contains(path[3]), Code: Aside().Replace(File.ReadAllText(file), ""))).ToList();
        var upper = files.Where(file => !file.IsLower).SelectMany(file => Declared().Matches(file.Code)).Select(found => found.Value.Split(' ')[^1]).ToHashSet();
        upper.Add(nameof(ZPGUIManager));
        upper.UnionWith(from type in typeof(CSPlayer).Assembly.GetTypes()
                        where upper.Contains(type.Name) && type.Namespace != nameof(ZPGUIManager) && type.IsDefined(typeof(ExtensionAttribute))
                        from method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                        select "." + method.Name.Replace("get_", ""));
        Assert.Empty(from file in files
                     where file.IsLower
                     from name in Used().Matches(file.Code).Select(found => found.Value).Distinct()
                     where upper.Contains(name)
                     select $"{file.Name} names {name}");
    }

    /// <summary>Comments, texts, and the namespace that lower and upper folders share, in front of a name.</summary>
    [GeneratedRegex(@"//.*|""(\\.|[^""\\\n])*""|\bLarkon\.Client\.")]
    private static partial Regex Aside();

    /// <summary>Types that aren't nested.</summary>
    [GeneratedRegex(@"^(\w+ )*(class|struct|interface|enum|record|delegate \S+) \w+", RegexOptions.Multiline)]
    private static partial Regex Declared();

    /// <summary>Types, also in "using static", and members with the dot in front of them.</summary>
    [GeneratedRegex(@"(?<![.\w])[A-Z]\w*(?=[.<(?\[]| \w)|(?<=[<(])[A-Z]\w*(?=[>,)])|(?<=using .*)[A-Z]\w*(?=;)|\.[A-Z]\w*")]
    private static partial Regex Used();
}
