using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>
/// A realm of an account, and everything in it: commanders, items, buildings, missions. The player's own is nation 1; enemies'
/// realms and fronts of the campaign are others.
/// </summary>
public sealed partial class Nation(long id) : InventoryBase(_FIN_NAT_START, _FIN_NAT_END)
{
    public long NationID => id;

    public RecordMap<Commander> Commanders { get; } = new(_FIN_CMD_ID);

    /// <summary>The enemy camps, where the realm is a front of the campaign.</summary>
    public RecordMap<TroopsPos> TroopsPositions { get; } = new(_FIN_TROOPS_POS_ID);

    /// <summary>What takes its time, by time line.</summary>
    public RecordMap<UserCommand> UserCommands { get; } = new(_FIN_COMMAND_ID);

    public RecordMap<UserBuilding> Buildings { get; } = new(_FIN_PC_BLD_ID);

    public RecordMap<FormationPos> Formations { get; } = new(_FIN_POS_UNIQID);

    /// <summary>The missions under way.</summary>
    public RecordMap<QuestIng> QuestIngs { get; } = new(_FIN_QUESTING_ID);

    /// <summary>The missions that were finished before.</summary>
    public RecordMap<QuestCom> QuestComs { get; } = new(_FIN_QUESTCOM_ID);

    public RecordMap<PlayerBuf> PlayerBufs { get; } = new(_FIN_PBUF_ID);

    public RecordMap<Halidom> Halidoms { get; } = new(_FIN_HALIDOM_ID);

    public RecordMap<CSReputation> Reputations { get; } = new(_FIN_REPUTE_ID);

    /// <summary>
    /// The records that are found by their id alone. A new kind needs a property above and a place here: records that come in and
    /// values that are asked for find their way by themselves.
    /// </summary>
    public IReadOnlyList<IRecordMap> Records => field ??=
    [
        Commanders, TroopsPositions, UserCommands, Buildings, Formations, QuestIngs, QuestComs, PlayerBufs, Halidoms, Reputations,
    ];

    /// <summary>Whether a special ability of troops is switched on.</summary>
    public bool IsOnMosSpecial(long reputationID) => Reputations[reputationID]?.GetVarValue(_FIN_REPUTE_PAR1) > 0;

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
    public bool IsTraingingCMD(long cmdID) => Trainings.Any(training => training.GetVarValue(_FIN_COMMAND_COUNT) == cmdID);

    /// <summary>Forgets all commanders and items.</summary>
    public void Reset_ItemAndCmd()
    {
        foreach (var (_, commander) in Commanders)
            commander.Clear_EquipedItem();
        Commanders.Clear();
        DeleteAllItem();
    }
}
