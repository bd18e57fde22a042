namespace Larkon.Client;

/// <summary>
/// A realm of an account, and everything in it: commanders, items, buildings, missions. The player's own is nation 1; enemies'
/// realms and scenario maps are others.
/// </summary>
public sealed partial class Nation(long id) : InventoryBase(ENUMLIST._FIN_NAT_START, ENUMLIST._FIN_NAT_END)
{
    public long NationID => id;

    public RecordMap<Commander> Commanders { get; } = new();

    /// <summary>The enemy camps, where the realm is a scenario map.</summary>
    public RecordMap<TroopsPos> TroopsPositions { get; } = new();

    /// <summary>What takes its time, by time line.</summary>
    public RecordMap<UserCommand> UserCommands { get; } = new();

    public RecordMap<UserBuilding> Buildings { get; } = new();

    public RecordMap<FormationPos> Formations { get; } = new();

    /// <summary>The missions under way.</summary>
    public RecordMap<QuestIng> QuestIngs { get; } = new();

    /// <summary>The missions that were finished before.</summary>
    public RecordMap<QuestCom> QuestComs { get; } = new();

    public RecordMap<PlayerBuf> PlayerBufs { get; } = new();

    public RecordMap<Halidom> Halidoms { get; } = new();

    public RecordMap<CSReputation> Reputations { get; } = new();

    /// <summary>The id of the first enemy camp, 0 when there is none.</summary>
    public long FirstTroopsPosID => TroopsPositions.Count > 0 ? TroopsPositions.Keys[0] : 0;

    /// <summary>Whether a special ability of troops is switched on.</summary>
    public bool IsOnMosSpecial(long reputationID) => Reputations[reputationID]?.GetVarValue(ENUMLIST._FIN_REPUTE_PAR1) > 0;

    /// <summary>The lessons that are under way in the drill yard.</summary>
    public IEnumerable<UserCommand> Trainings
    {
        get
        {
            const long places = 9;
            for (var place = 1; place <= places; place++)
            {
                if (UserCommands[GlobalVar.Training_TimeLine_UNIQUEID + place] is { IsLeftTime: true } training)
                    yield return training;
            }
        }
    }

    /// <summary>Whether a commander is in training.</summary>
    public bool IsTraingingCMD(long cmdID) => Trainings.Any(training => training.GetVarValue(ENUMLIST._FIN_COMMAND_COUNT) == cmdID);

    /// <summary>Forgets all commanders and items.</summary>
    public void Reset_ItemAndCmd()
    {
        Commanders.Clear();
        items.Clear();
    }
}
