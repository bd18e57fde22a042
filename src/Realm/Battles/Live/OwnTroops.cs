using Larkon.Shared;
using static Larkon.Shared.AE_Field;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>Creates the army of a player: the commanders in his formation, with the bonuses of the player, the formation and its circles.</summary>
sealed class OwnTroops(BattleBook book)
{
    const long Open = 1;

    /// <summary>The player's own vars that raise values of his commanders.</summary>
    static readonly (long Var, AE_Field[] Fields)[] OfLord =
    [
        (_FIN_PC_ATK_PRO, [CAE_PER_PATK, CAE_PER_TATK]), (_FIN_PC_PATK_PRO, [CAE_PER_PATK]), (_FIN_PC_TATK_PRO, [CAE_PER_TATK]),
        (_FIN_PC_PDEF_PRO, [CAE_PER_PDEF]), (_FIN_PC_TDEF_PRO, [CAE_PER_TDEF]), (_FIN_PC_CRI_ALL, [CAE_CRI]), (_FIN_PC_PDOD_PRO, [CAE_PDOD]),
        (_FIN_PC_TDOD_PRO, [CAE_TDOD]), (_FIN_PC_SPD_ALL, [CAE_SPD]), (_FIN_PC_GRD_ALL, [CAE_GRD]), (_FIN_PC_DMGCOR_ALL, [CAE_PDMG_COR, CAE_TDMG_COR]),
        (_FIN_PC_HIT_ALL, [CAE_HIT]), (_FIN_PC_CATK_ALL, [CAE_CATK]),
    ];

    readonly GameTables tables = book.Tables;
    readonly Muster muster = new(book);

    /// <param name="places">The row id in the table "ValidPosition", which closes positions or lends commanders for them; 0 for none.</param>
    /// <param name="isRested">Whether all troops are complete, as in battles without lasting losses.</param>
    /// <param name="isAtHome">Whether the player uses his defending formation.</param>
    public Party Of(Player lord, long places = 0, long level = 1, bool isRested = false, bool isAtHome = false)
    {
        var family = FormationRules.FamilyOf(lord[isAtHome ? _FIN_PC_DEFPOS_UNIQID : _FIN_PC_POS_UNIQID]);
        var formation = lord.Formations.GetValueOrDefault(family);
        var people = new SortedDictionary<long, Record>();
        var last = lord[_FIN_PC_LEVEL] >= SupporterPlaces.FirstLevel ? BattlePlaces.LastHelper : BattlePlaces.Last;
        if (!isRested)
            Losses.FillRanks(lord, formation);
        for (var place = 1; place <= last; place++)
        {
            var rule = places > 0 ? tables.GetCSVIntData("ValidPosition", $"VP_MAIN_POS{place}", places) : Open;
            if (rule > Open)
                people[place] = muster.Stranger(lord.World.State.NextId(), rule, level, GameConstants.CONST_PLAYERNATIONID);
            else if (rule == Open && lord.Commanders.TryGetValue(formation?[_FIN_POS_CMD_ID1 + place - 1] ?? 0, out var own)
                     && (isRested || own[_FIN_CUR_FORCE] > 0))
                people[place] = own;
        }
        return new Party(lord, people)
        {
            IsRested = isRested,
            Values = Added(lord, family),
            Effects = formation is null ? [] : [tables.GetCSVIntData("Formation", "FORM_ADD_AE_1", formation[_FIN_POS_ID])],
        };
    }

    Values Added(Player lord, long formation)
    {
        var added = new Values();
        foreach (var (var, fields) in OfLord)
        {
            foreach (var field in fields)
                added[field] += Math.Max(0, lord[var]);
        }
        foreach (var effect in lord.CirclesIn(formation).SelectMany(book.OfCircle))
            added.Add(effect.Values);
        return added;
    }
}
