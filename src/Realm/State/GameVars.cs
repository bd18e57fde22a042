using System.Collections.Frozen;
using System.Collections.Immutable;
using System.Reflection;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>The names of all vars.</summary>
static class GameVars
{
    const long First = ENUMLIST._FIN_GLOBAL_START;
    const long End = 30_000;

    public static FrozenDictionary<long, string> Names { get; } =
        typeof(ENUMLIST).GetFields(BindingFlags.Public | BindingFlags.Static)
            .Select(field => (Number: (long)field.GetRawConstantValue()!, field.Name))
            .Where(one => one.Number is >= First and <= End)
            .ToFrozenDictionary(one => one.Number, one => one.Name);

    public static FrozenDictionary<string, long> Numbers { get; } = Names.ToFrozenDictionary(one => one.Value, one => one.Key);

    /// <summary>The vars of a family: those after its start, up to the next name that ends in _END.</summary>
    public static ImmutableArray<long> Family(long start) =>
    [
        .. Names.Keys.Where(number => number > start).Order()
            .TakeWhile(number => !Names[number].EndsWith("_END", StringComparison.Ordinal)),
    ];
}
