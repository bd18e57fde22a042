using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>
/// A nation of an account, with all its records: commanders, items, buildings, missions. Nation 1 is the player's own. Others are enemies and the
/// fronts of the campaign.
/// </summary>
public sealed partial class Nation(long id) : InventoryBase(_FIN_NAT_START, _FIN_NAT_END)
{
    public long NationID => id;

    public RecordMap<Commander> Commanders { get; } = new(_FIN_CMD_ID);

    /// <summary>The enemy camps, if the nation is a front of the campaign.</summary>
    public RecordMap<TroopsPos> TroopsPositions { get; } = new(_FIN_TROOPS_POS_ID);

    /// <summary>Activities that take time, such as construction, by time line.</summary>
    public RecordMap<UserCommand> UserCommands { get; } = new(_FIN_COMMAND_ID);

    public RecordMap<UserBuilding> Buildings { get; } = new(_FIN_PC_BLD_ID);

    public RecordMap<FormationPos> Formations { get; } = new(_FIN_POS_UNIQID);

    /// <summary>The active missions.</summary>
    public RecordMap<QuestIng> QuestIngs { get; } = new(_FIN_QUESTING_ID);

    /// <summary>The finished missions.</summary>
    public RecordMap<QuestCom> QuestComs { get; } = new(_FIN_QUESTCOM_ID);

    public RecordMap<PlayerBuf> PlayerBufs { get; } = new(_FIN_PBUF_ID);

    public RecordMap<Halidom> Halidoms { get; } = new(_FIN_HALIDOM_ID);

    public RecordMap<CSReputation> Reputations { get; } = new(_FIN_REPUTE_ID);

    /// <summary>
    /// All maps of records that are found by their id alone. After adding a property for a new kind, add it here too: then its records are stored,
    /// and its values found.
    /// </summary>
    public IReadOnlyList<IRecordMap> Records => field ??=
    [
        Commanders, TroopsPositions, UserCommands, Buildings, Formations, QuestIngs, QuestComs, PlayerBufs, Halidoms, Reputations,
    ];

    /// <summary>Whether a troop or formation drill is active.</summary>
    public bool IsOnMosSpecial(long reputationID) => Reputations[reputationID]?.GetVarValue(_FIN_REPUTE_PAR1) > 0;

    /// <summary>The training sessions that are running.</summary>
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

    public bool IsTraingingCMD(long cmdID) => Trainings.Any(training => training.GetVarValue(_FIN_COMMAND_COUNT) == cmdID);

    /// <summary>Removes all commanders and items.</summary>
    public void Reset_ItemAndCmd()
    {
        foreach (var (_, commander) in Commanders)
            commander.Clear_EquipedItem();
        Commanders.Clear();
        DeleteAllItem();
    }
}
