using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Larkon.Client.Tests;

/// <summary>Values of static fields would stay when another account logs in, or another test begins.</summary>
public sealed partial class StaticFieldTests
{
    /// <summary>The field that switches on reports about missing code. It belongs to the program, not to an account.</summary>
    const string OfProgram = $"<{nameof(Unhandled.IsTold)}>k__BackingField";

    [Fact]
    public void Static_fields_of_the_client_keep_nothing()
    {
        var changing = from type in typeof(CSPlayer).Assembly.GetTypes().Concat(typeof(GameClient).Assembly.GetTypes())
                       where !type.IsDefined(typeof(CompilerGeneratedAttribute))
                       from field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                       where !field.IsLiteral && !field.IsInitOnly && field.Name != OfProgram
                       select $"{type}.{field.Name}";
        var filled = ShippedGame.Sources.SelectMany(file => EmptyAtFirst().Matches(File.ReadAllText(file))).Select(found => found.Value);
        Assert.Empty(changing.Concat(filled));
    }

    [GeneratedRegex(@"static readonly (List|Dictionary|HashSet|Queue|Stack|Sorted\w+|Ordered\w+)<.*> \w+ = (\[\]|new( \w+<.*>)?\([\w.]*\));")]
    private static partial Regex EmptyAtFirst();
}
