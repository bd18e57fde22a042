using System.Collections.Frozen;
using System.Globalization;
using System.Reflection;

namespace Larkon.Shared;

public static partial class PacketCommandID
{
    /// <summary>Every command by its number, for reports and for the list of those that nobody handles.</summary>
    public static FrozenDictionary<int, string> Names { get; } =
        typeof(PacketCommandID).GetFields(BindingFlags.Public | BindingFlags.Static)
            .Where(field => field.IsLiteral)
            .GroupBy(field => (int)field.GetRawConstantValue()!, field => field.Name)
            .ToFrozenDictionary(command => command.Key, command => command.Count() == 1
                ? command.First() : throw new InvalidOperationException($"The number {command.Key} is that of {string.Join(" and ", command)}."));

    /// <summary>The command's name, or its number when it has none.</summary>
    public static string NameOf(int id) => Names.GetValueOrDefault(id) ?? id.ToString(CultureInfo.InvariantCulture);
}
