using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

/// <summary>For tests in which Corunne and Oruna fight a raid boss together.</summary>
public abstract class RaidStory : RealmStory
{
    /// <summary>The results of an attack on a boss: he has lost soldiers, or the last of them.</summary>
    protected const long Struck = (long)BattleWinType.WinType_RAID_LOST, Felled = (long)BattleWinType.WinType_RAID_WIN;

    private protected readonly Guest corunne;
    private protected readonly Guest oruna;

    protected RaidStory() : base(hasNeighbours: true) => (corunne, oruna) = (realm.Enter("corunne"), realm.Enter("oruna"));

    private protected static Player Lord(World world, string name) => world.FindPlayer(name)!;

    private protected static Raid TheRaidIn(World world) => world.State.Raids.Values.Last();

    private protected Raid TheRaid => Look(TheRaidIn);

    /// <summary>What a raid can pay to both players: their silver, vouchers and items.</summary>
    private protected static List<long> Belongings(World world) =>
    [
        .. from name in (string[])["Corunne", "Oruna"]
           let lord = Lord(world, name)
           from count in (long[])[lord[_FIN_PC_SILVER], lord[_FIN_PC_SILVERCHECK], world.Rows("Item").Sum(lord.CountOf)]
           select count,
    ];

    private protected Captain Attack(Guest lord, string name) => Attack(lord, name, troop => troop.Kind == TroopKind.Boss);

    private protected Captain Attack(Guest lord, string name, Predicate<FieldTroop> whom)
    {
        var enemy = Look(world =>
        {
            var field = Lord(world, name).Field!;
            var enemy = field.Troops.First(troop => whom(troop));
            field.TroopOf(Lord(world, name))!.Put(enemy.PlaceAt(world.Now));
            return enemy.Id;
        });
        lord.Ask(PCCOMMAND_CG_REQ_ATTACK_PAR6, enemy, 0, 0, 0, 0, 0);
        return new Captain(realm, lord);
    }
}
