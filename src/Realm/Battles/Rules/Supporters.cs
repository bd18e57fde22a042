using System.Collections.Frozen;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Who stands behind the nine places helps everybody in front of him, each place in its own way.</summary>
static class Supporters
{
    static readonly FrozenDictionary<long, AE_Field> Fields =
        Enum.GetValues<AE_Field>().Where(field => field != AE_Field.CAE_END).ToFrozenDictionary(field => GameVarOf(field));

    /// <summary>Gives the help of a side's supporters to all of them.</summary>
    /// <param name="people">The records of the side by their places.</param>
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
            foreach (var one in side)
            {
                one.Help.Add(new EffectKind(kind, values));
                one.Most += values[AE_Field.CAE_MAX_FORCE];
                one.Men += values[AE_Field.CAE_MAX_FORCE];
            }
        }
    }

    /// <summary>The number under which the protocol knows the field.</summary>
    static long GameVarOf(AE_Field field) => (long)typeof(ENUMLIST).GetField("_" + field)!.GetRawConstantValue()!;
}
