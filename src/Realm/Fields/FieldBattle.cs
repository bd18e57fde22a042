using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>
/// A battle on a field. Players who have joined have losses and get experience, even while they are disconnected. Neighbours fight with complete troops and
/// lose nothing. The losses of other enemies last. The <see cref="Aim"/> can use a subclass with more rules.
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

    /// <summary>The position of the side without a player.</summary>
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

    /// <summary>Whether other players have to wait: they can't finish the field or attack the same enemy before the battle is over.</summary>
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

    /// <summary>The most soldiers that a player can lose. Any further ones return.</summary>
    protected virtual long MostLosses(Player lord) => long.MaxValue;

    /// <summary>Gives experience to a player who has joined, and shows him the result.</summary>
    protected virtual void Pay(Player lord, Battle battle, BattleSide side, long lost)
    {
        if (side == BattleSide.Left && Position > 0)
            Lessons.Give(lord, Left, battle, World.Cell("TroopsPosition", "TPOS_DROP_EXP", Position));
        if (IsBetweenPlayers)
            ShowResult(lord, PCCOMMAND_GC_PVP_BATTLE_RESULT_PAR6, (long)battle.ResultFor(side), lost, battle.Fallen(Battle.Against(side)), 0, 0, 0);
        else
            ShowResult(lord, PCCOMMAND_GC_PVE_BATTLE_RESULT_PAR7, (long)battle.ResultFor(side), lost, battle.Fallen(Battle.Against(side)), 0, 0, 0, 0);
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
