using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Larkon.Client.Tests;

/// <summary>What a static field keeps goes over from one account to the next, and from one test to another.</summary>
public sealed partial class StaticFieldTests
{
    /// <summary>Whether a run reports what nobody handles is a matter of the whole program.</summary>
    const string OfProgram = $"<{nameof(Unhandled.IsTold)}>k__BackingField";

    [Fact]
    public void Static_fields_of_the_client_keep_nothing()
    {
        var changing = from type in typeof(CSPlayer).Assembly.GetTypes()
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
