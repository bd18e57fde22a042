/*
 * Checks that each listed deed is counted at the place in the realm where it is done. The test
 * copies the game's tables to a temporary folder, adds one mission for each deed and one with an
 * unknown goal, and opens a realm on that folder. It then begins the missions one by one, performs
 * the matching action and expects the flag to go from 1 to 2.
 */
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

/// <summary>Goals that the game's own missions don't use. The test adds a mission for each of them.</summary>
public sealed class MissionGoalTests : IDisposable
{
    /// <summary>
    /// A goal's number is added to this to get the mission's id, both when the table is written and
    /// when the mission is looked up. The unknown goal 13,999 becomes mission 103,999.
    /// </summary>
    const long FirstMission = 90_000;
    /// <summary>
    /// No Deed may have this number, or the realm would have nothing to report.
    /// </summary>
    const int Unknown = 13_999;

    /// <summary>
    /// An action gets the guest for deeds that begin with a request and the lord for what must be
    /// prepared or fought. It has to reach its goal on its own, since the flag is checked right
    /// after it.
    /// </summary>
    static readonly Dictionary<Deed, Action<Guest, Player>> Goals = new()
    {
        [Deed.InviteGuests] = (guest, _) => guest.Ask(PCCOMMAND_CG_REQ_FORCE_VISITTAVERN),
        [Deed.TakeIronMine] = (_, lord) => Win(lord, new PlotBattle(lord, new MapInView(lord[_FIN_PC_PROVINCEID], Land.IronMine, 0), spot: 1, holder: null)),
        [Deed.TakeCastle] = (_, lord) =>
        {
            var neighbour = lord.World.FindPlayer("Arden")!;
            neighbour[_FIN_PC_PROVINCEID] = lord[_FIN_PC_PROVINCEID];
            Win(lord, new Uprising(lord, neighbour));
        },
        [Deed.EndWork] = (guest, lord) =>
        {
            // There has to be a wait before the client can ask to end it.
            lord.Rest(GameConstants.COMMAND_ID_TAVERN, lord.World.Now.AddHours(1));
            guest.Ask(PCCOMMAND_CG_REQ_INIT_USERCOMMAND_PAR1, GameConstants.COMMAND_ID_TAVERN);
        },
        [Deed.EndTraining] = (guest, lord) =>
        {
            var (place, pupil) = (GameConstants.Training_TimeLine_UNIQUEID + 1, lord.Commanders.Keys.First());
            DrillYard.Teach(lord.World, lord, pupil, place, lord.World.Now.AddHours(1));
            guest.Ask(PCCOMMAND_CG_FINISH_TRAINING_PAR2, place, pupil);
        },
        [Deed.BuyBeds] = (guest, _) => guest.Ask(PCCOMMAND_CG_REQ_ADD_CMDSLOT),
        [Deed.BuySeat] = (guest, _) => guest.Ask(PCCOMMAND_CG_REQ_ADD_TARVERNSLOT),
        [Deed.BuyTrainingPlace] = (guest, _) => guest.Ask(PCCOMMAND_CG_REQ_ADD_TRAINING_SLOT),
        [Deed.EnlargeBag] = (guest, _) => guest.Ask(PCCOMMAND_CG_REQ_EXPENDITEMSLOT),
        [Deed.RefillBarracks] = (guest, lord) =>
        {
            // Without missing troops there would be nothing to refill.
            lord[_FIN_PC_TROOPS] = 0;
            guest.Ask(PCCOMMAND_CG_REQUSET_REFILL_SOLDIER);
        },
        [Deed.SeeGuildWar] = (guest, _) => guest.Ask(PCCOMMAND_CG_REQ_UPDATE_QUESTCOMPLETE_PAR1, MissionFor(Deed.SeeGuildWar)),
    };

    readonly string content = Directory.CreateTempSubdirectory("larkon-").FullName;

    /// <summary>
    /// The realm is disposed when the test method ends, before xUnit calls this, so it no longer
    /// uses the folder.
    /// </summary>
    public void Dispose() => Directory.Delete(content, recursive: true);

    static long MissionFor(Deed deed) => FirstMission + (long)deed;

    [Fact]
    public void Every_goal_is_reached_where_its_deed_is_done_and_one_that_there_is_not_is_reported()
    {
        WriteMissions([.. Goals.Keys.Select(deed => (long)deed), Unknown]);
        using var realm = new TestRealm(content);
        Assert.Contains($"{Unknown}", Assert.Single(realm.Reports, report => report.StartsWith("Mission ", StringComparison.Ordinal)));

        var (guest, lord) = (realm.Enter("corunne"), realm.Lord("Corunne"));
        lord[_FIN_PC_GOLD] = 100_000;
        foreach (var (deed, act) in Goals)
        {
            Missions.Begin(lord.World, lord, MissionFor(deed));
            // The deed stands on both sides so that a failure names it.
            Assert.Equal((deed, 1), (deed, lord.Quests[MissionFor(deed)][_FIN_QUESTING_FLAG]));
            act(guest, lord);
            Assert.Equal((deed, 2), (deed, lord.Quests[MissionFor(deed)][_FIN_QUESTING_FLAG]));
        }
    }

    static void Win(Player lord, Occasion occasion)
    {
        var battle = occasion.Prepare(lord.World.Book, new Random(1));
        // The right side gives up so that the lord wins. End then passes the result on to the
        // realm.
        battle.GiveUp(BattleSide.Right);
        occasion.End(battle);
    }

    void WriteMissions(long[] goals)
    {
        var tables = Directory.CreateDirectory(Path.Combine(content, TableFiles.Folder)).FullName;
        foreach (var file in Directory.EnumerateFiles(Path.Combine(TestRealm.Content, TableFiles.Folder)))
            File.Copy(file, Path.Combine(tables, Path.GetFileName(file)));
        // The header comes from the game's own table, so the new rows have its columns in its
        // order. Columns that aren't named below get 0.
        var header = File.ReadLines(Path.Combine(tables, "Quest.txt")).First();
        var missions = goals.Select(goal => string.Join('\t', header.Split('\t').Select(column => column switch
        {
            "QUSET_ID" => FirstMission + goal,
            "QUEST_COM_SORT1" => goal,
            "QUEST_COM_VALUE1" => 1,
            _ => 0,
        })));
        File.WriteAllLines(Path.Combine(tables, "Quest.more.txt"), [header, .. missions]);
    }
}
