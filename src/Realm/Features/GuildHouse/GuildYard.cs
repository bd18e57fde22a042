using System.Numerics;
using Larkon.Shared;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The yard of a guild's house, with members and raiders. It exists as long as players are there.</summary>
sealed partial class GuildYard(World world, Guild guild) : Aim(world, Yard)
{
    /// <summary>The row id in the table "Dungeon".</summary>
    const long Yard = 301;

    const long Gate = (long)GUILD_AGITBLDG.GUILDAGIT_GATE_BLDG + 1;
    const int Abreast = 4;

    /// <summary>The distance from which clients attack here, with some tolerance.</summary>
    const float AttackDistance = 220;

    /// <summary>The upper end of the area in which troops can walk, below the hills.</summary>
    const float Horizon = 480;

    static readonly Vector2 Inside = new(-150, -455);
    static readonly Vector2 AtGate = new(-125, -215);
    static readonly Vector2 Step = new(70, 28);

    public Guild Guild => guild;

    public override Place Place => Place.GuildHouse;

    public override Ground Ground { get; } = new(Ground.Walls(world.Options.Content, "Mesh/DunCollision/ShieldBG_GAgit")) { Ends = Ground.Screens(2, Horizon) };

    /// <summary>A player who was disconnected is at home when he comes back.</summary>
    public override Absence WhenCutOff => Absence.Leaves;

    /// <summary>The player's own guild if he is in the yard of its house; otherwise null.</summary>
    public static Guild? HouseOf(Player lord) => lord.Field?.Aim is GuildYard yard && yard.Guild == lord.Guild ? yard.Guild : null;

    /// <summary>Members start in front of the keep, raiders at the gate.</summary>
    public override Vector2 Start(long team, int number)
    {
        var gate = new Vector2(World.Cell("GaBldgList", "GA_BLD_BASE_XPOS", Gate), World.Cell("GaBldgList", "GA_BLD_BASE_YPOS", Gate));
        return gate + (team == Field.Left ? Inside : AtGate) + new Vector2(number % Abreast, number / Abreast % Abreast) * Step;
    }

    /// <summary>An enemy who was called by the bell is seen only by the guild that has called him.</summary>
    public override long CircleOf(Player lord) => Raids.GuildOf(lord);

    public override void Strike(Player lord, FieldTroop thing) => RaidBell.Attack(lord, thing);

    public override bool Allows(Occasion occasion) => base.Allows(occasion) || occasion is CellarBattle or BellBattle;

    /// <summary>Tells raiders the levels of the buildings, and the points that are left in them. Shows an enemy whom the bell has called earlier.</summary>
    public override void Build()
    {
        Field.Audience.Keep(RecordKind.Guild, guild.Info);
        var buildings = Field.Audience.Keep(new Records(RecordKind.HouseBuilding, new VarDataPair(ENUMLIST._FIN_GLD_ID, guild.Id)));
        foreach (var (building, record) in guild.House)
            buildings.Add(building, record);
        RaidBell.Build(guild, Field);
    }

    /// <summary>An enemy who was called by the bell stands in a crowd, and is attacked from its edge.</summary>
    public override float Reach(FieldTroop target) => target.Kind == TroopKind.Boss ? 2.5f * AttackDistance : AttackDistance;

    public override void Announce(Player lord) => lord.Command(PCOMMANDID_GC_ENTER_OTHERGUILDAGIT_PAR1, guild.Id);

    /// <summary>Sends the buildings of a guild's house to a player. Members already have them.</summary>
    public static void Describe(Player lord, Guild guild)
    {
        if (lord.Guild == guild)
            return;
        foreach (var building in guild.House.Values)
            lord.Client?.Record(guild.House.Whole(building));
    }

    public override void Close()
    {
        RaidBell.Close(guild, Field);
        guild.Yard = null;
    }
}

sealed partial class Guild
{
    /// <summary>The field with the players in its yard; null while there is nobody.</summary>
    [System.Text.Json.Serialization.JsonIgnore]
    public Field? Yard
    {
        get;
        set
        {
            var before = field;
            Attempt.IfItFails(() => field = before);
            field = value;
        }
    }
}
