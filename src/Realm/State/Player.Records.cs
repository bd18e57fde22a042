using System.Collections.Immutable;
using System.Reflection;
using System.Text.Json.Serialization;
using Larkon.Shared;

namespace Larkon.Realm;

// All records of a player. A new kind needs a property here, or in the file of its feature, and a RecordKind.
sealed partial class Player
{
    static readonly VarDataPair Own = new(ENUMLIST._FIN_NAT_ID, GameConstants.CONST_PLAYERNATIONID);

    /// <summary>The properties whose records the player's client knows.</summary>
    static readonly ImmutableArray<PropertyInfo> Owned =
        [.. typeof(Player).GetProperties().Where(one => one.PropertyType == typeof(Records) || one.PropertyType == typeof(RecordGroups))];

    /// <summary>The player's own nation, and the fronts of the campaign.</summary>
    public Records Nations { get; } = new(RecordKind.Nation);

    public RecordGroups TroopPositions { get; } = new(RecordKind.TroopPosition, ENUMLIST._FIN_NAT_ID);

    public Records Buildings { get; } = new(RecordKind.Building, Own);

    public Records Commanders { get; } = new(RecordKind.Commander, Own);

    public Records Bag { get; } = new(RecordKind.Item, Own);

    /// <summary>The gear of each commander.</summary>
    public RecordGroups Gear { get; } = new(RecordKind.Item, ENUMLIST._FIN_CMD_ID);

    public Records Formations { get; } = new(RecordKind.Formation, Own);

    public Records TimeLines { get; } = new(RecordKind.TimeLine, Own);

    public Records Quests { get; } = new(RecordKind.Quest, Own);

    public Records FinishedQuests { get; } = new(RecordKind.FinishedQuest, Own);

    public Records Buffs { get; } = new(RecordKind.Buff, Own);

    public Records Halidoms { get; } = new(RecordKind.Halidom, Own);

    public Records Reputations { get; } = new(RecordKind.Reputation, Own);

    [JsonIgnore]
    public List<Audience> Audiences { get; } = [];

    /// <summary>Adds the player to the world. From now on his client is told of every change.</summary>
    public void Enter(World world)
    {
        World = world;
        var own = new Audience(world.Changes);
        own.Keep(RecordKind.Lord, Lord, Id);
        foreach (var property in Owned)
        {
            if (property.GetValue(this) is RecordGroups groups)
                groups.Open(own, Id);
            else
                own.Keep((Records)property.GetValue(this)!, Id);
        }
        own.Join(this);
    }
}
