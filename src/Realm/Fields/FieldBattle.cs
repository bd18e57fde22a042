using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>
/// A fight on a field, of lords or others on either side. Whoever has joined the field loses soldiers and learns, also while his client is
/// gone; a neighbour comes with all his men and loses none; the wounds of the others stay with them. What else it costs and brings is up to the
/// <see cref="Aim"/>, which may take a class of its own for it.
/// </summary>
class FieldBattle : Occasion
{
    public FieldBattle(Field field, FieldTroop left, FieldTroop right)
    {
        (Field, World, LeftTroop, RightTroop) = (field, field.Aim.World, left, right);
        (Left, Right) = (PartyOf(left), PartyOf(right));
        Position = (right.Army is null ? left : right).Record[_FIN_TROOPOBJ_TPOSID];
        Setting = Position > 0 ? At(World, Position) : Meeting(World);
    }

    public override BattleDetailType Kind => LeftTroop.Lord is null || RightTroop.Lord is null
        ? BattleDetailType.BattleDetailType_Dungeon : BattleDetailType.BattleDetailType_DungeonPVP;

    /// <summary>That of the side without a lord.</summary>
    public override long Position { get; }

    public override BattleSetting Setting { get; }

    public override Party Left { get; }

    public override Party Right { get; }

    public FieldTroop LeftTroop { get; }

    public FieldTroop RightTroop { get; }

    public bool IsOf(FieldTroop troop) => troop == LeftTroop || troop == RightTroop;

    protected Field Field { get; }

    protected World World { get; }

    public override bool TakesItsTime => true;

    /// <summary>The others can't go on before everybody is beaten, and nobody else can attack the same enemy meanwhile.</summary>
    public override bool HoldsOthersUp => IsBetweenPlayers || Field.Audience.Members.Count > 1;

    public override void Begin() => Field.BeginFight(this);

    public override void BreakOff() => Field.BreakOff(this);

    public sealed override void End(Battle battle)
    {
        foreach (var (side, party, troop) in ((BattleSide, Party, FieldTroop)[])[(BattleSide.Left, Left, LeftTroop), (BattleSide.Right, Right, RightTroop)])
        {
            var lost = party is { Lord: { } lord, IsRested: false } ? Losses.Take(lord, battle, side, MostLosses(lord)) : 0;
            if (party.Lord is null)
                KeepWounds(party, battle);
            else if (!party.IsRested)
                Pay(party.Lord, battle, side, lost);
            troop.Count(battle, side);
        }
        Field.EndFight(LeftTroop, RightTroop, battle.Winner == BattleSide.Left);
    }

    /// <summary>So many soldiers it can take from a lord who has fought himself. The others get up again.</summary>
    protected virtual long MostLosses(Player lord) => long.MaxValue;

    /// <summary>A lord who has joined the field learns what it brings and what it has cost him.</summary>
    protected virtual void Pay(Player lord, Battle battle, BattleSide side, long lost)
    {
        if (side == BattleSide.Left && Position > 0)
            Lessons.Give(lord, Left, battle, World.Cell("TroopsPosition", "TPOS_DROP_EXP", Position));
        if (IsBetweenPlayers)
            ShowResult(lord, PCCOMMAND_GC_PVP_BATTLE_RESULT_PAR6, (long)battle.For(side), lost, battle.Fallen(Battle.Against(side)), 0, 0, 0);
        else
            ShowResult(lord, PCCOMMAND_GC_PVE_BATTLE_RESULT_PAR7, (long)battle.For(side), lost, battle.Fallen(Battle.Against(side)), 0, 0, 0, 0);
    }

    Party PartyOf(FieldTroop troop)
    {
        if (troop.Lord is not { } lord)
            return troop.Army! with { People = new(troop.Army.People.Where(one => one.Value[_FIN_CUR_FORCE] > 0).ToDictionary()) };
        var isNeighbours = !Field.IsPlayers(troop);
        return new OwnTroops(World.Book).Of(lord, isRested: isNeighbours) with { PlaysItself = isNeighbours };
    }

    static void KeepWounds(Party party, Battle battle)
    {
        foreach (var one in party.People.Values)
            one[_FIN_CUR_FORCE] = battle.Fighters.Find(fighter => fighter.Id == one[_FIN_CMD_ID])!.Men;
    }
}
