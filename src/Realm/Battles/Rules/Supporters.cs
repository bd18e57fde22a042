using System.Collections.Frozen;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Supporters, who stand behind the main positions and give bonuses to all fighters. The bonus depends on their position.</summary>
static class Supporters
{
    static readonly FrozenDictionary<long, AE_Field> Fields =
        Enum.GetValues<AE_Field>().Where(field => field != AE_Field.CAE_END).ToFrozenDictionary(field => GameVarOf(field));

    /// <summary>Adds the bonuses of a side's supporters to its fighters.</summary>
    /// <param name="people">The commanders of the side, by their positions.</param>
    public static void Help(BattleBook book, IEnumerable<KeyValuePair<long, Record>> people, IReadOnlyCollection<Fighter> side)
    {
        foreach (var (place, commander) in people.Where(one => one.Key >= BattlePlaces.FirstHelper))
        {
            var help = SupportBuff.Of(place, commander);
            if (book.Effect(help.ID) is not { } kind)
                continue;
            var values = new Values { [Fields[help.Type1]] = help.Value1 };
            if (help.Type2 != 0)
                values[Fields[help.Type2]] = help.Value2;
            foreach (var fighter in side)
            {
                fighter.Help.Add(new EffectKind(kind, values));
                fighter.Most += values[AE_Field.CAE_MAX_FORCE];
                fighter.Men += values[AE_Field.CAE_MAX_FORCE];
            }
        }
    }

    /// <summary>The var id of a field.</summary>
    static long GameVarOf(AE_Field field) => (long)typeof(ENUMLIST).GetField("_" + field)!.GetRawConstantValue()!;
}
