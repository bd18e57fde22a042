/*
 * Benchmarks reads, sorted lists, windows and the login stream of a large account. Enter builds
 * the account the way a server would: Add encodes records into stream, and TakeIn decodes them and
 * passes them to the router. The nation is fetched only afterwards, because the records must have
 * been taken in first. WholeStream replays the same stored packets, so the encoding isn't part of
 * its time.
 */
using System.Runtime.InteropServices;
using BenchmarkDotNet.Attributes;
using Larkon.Client;
using Larkon.Engine;
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Bench;

/// <summary>A player with 300 commanders and 2,000 items: reading values, creating the lists of windows, and receiving all data at the login.</summary>
[MemoryDiagnoser]
public class PlayerState
{
    const int CommanderCount = 300;
    const int ItemCount = 2_000;
    const int RecordCount = 5_000;
    /// <summary>
    /// Has to lie within the commander keys 1 to CommanderCount. Commander 150 has level 150 % 90 =
    /// 60 and grade 150 % 10 + 1 = 1.
    /// </summary>
    const long Someone = 150;

    readonly List<byte[]> stream = [];
    readonly List<VarDataPair> pairs = [];
    readonly byte[] buffer = new byte[VarParser.MAX_PACKETSIZE];
    readonly Canvas canvas = new();
    Game game = null!;
    Nation nation = null!;
    int notches;

    [GlobalSetup]
    public void Enter()
    {
        game = new Game(assets: ContentFolders.Open());
        var tables = CSVDataParser.Instance.Tables;
        long[] commanders = [.. tables.Rows("Commander").Select(row => row.ID)];
        long[] items = [.. tables.Rows("Item").Select(row => row.ID)];

        Add(_FIN_PC_ID, _FIN_PC_START, _FIN_PC_END, 0);
        for (var i = 1; i <= CommanderCount; i++)
        {
            Add(_FIN_CMD_ID, _FIN_CMD_START, _FIN_CMD_END, i,
                (_FIN_CMD_ID, i), (_FIN_ORIGIN_ID, commanders[i % commanders.Length]), (_FIN_LV, i % 90), (_FIN_CMD_GRADE, i % 10 + 1), (_FIN_CMD_USESTATE, 0));
        }
        // The record key is the item's row id, so it comes up again once i passes the number of
        // rows. The EID and the index are different for each record.
        for (var i = 1; i <= ItemCount; i++)
        {
            var item = items[i % items.Length];
            Add(_FIN_ITEM_ID, _FIN_ITEM_START, _FIN_ITEM_END, item, (_FIN_ITEM_ID, item), (_FIN_ITEM_EID, i), (_FIN_ITEM_INDEX, i));
        }
        // Puts commanders 1 to 8 into positions: i = 3 gives the key 30, the position id 31 and
        // commander 3.
        for (var i = 1; i <= 8; i++)
            Add(_FIN_POS_UNIQID, _FIN_POS_START, _FIN_POS_END, i * 10, (_FIN_POS_ID, i * 10 + 1), (_FIN_POS_CMD_ID1, i));
        // Pads the stream to 5,000 records. There are 1 + 300 + 2,000 + 8 = 2,309 by now, so this
        // adds 2,691.
        for (var i = 1; stream.Count < RecordCount; i++)
            Add(_FIN_QUESTCOM_ID, _FIN_QUESTCOM_START, _FIN_QUESTCOM_END, i);
        TakeIn();
        nation = CSPlayer.Instance.MyNation!;
    }

    [Benchmark]
    public long ValueOfAccount() => CSPlayer.Instance.GetPlayerData(0, _FIN_PC_SILVER);

    [Benchmark]
    public long ValueOfCommander() => CSPlayer.Instance.GetPlayerData(Someone, _FIN_LV);

    /// <summary>
    /// Starts from the nation that Enter stored, whereas ValueOfCommander reads the same value
    /// through CSPlayer.
    /// </summary>
    [Benchmark]
    public long ValueOfRecord() => nation.GetCommander(Someone)!.GetVarValue(_FIN_LV);

    [Benchmark]
    public object CommandersByGrade() => nation.GetCommanderIDList(CommanderSortingType.CST_GradeLevel, CommanderFilterType.CST_All);

    [Benchmark]
    public object CommandersInFormations() => nation.GetCommanderIDList(CommanderSortingType.CST_GradeLevel, CommanderFilterType.CST_Disposition);

    [Benchmark]
    public object CommandersToMerge() => nation.GetMixableCommanderIDList(CommanderFilterType.CST_All, 5);

    [Benchmark]
    public object SkillBooks() => nation.GetSBookAndExchangeItemList();

    /// <summary>Opens the window of all commanders and draws it. It should take less than 50 ms.</summary>
    [Benchmark]
    public int OpenCommanders()
    {
        TroopsWindow.Add_5554_WIN_Troops("5554_TAB_General");
        game.Step();
        game.Draw(canvas);
        GUIManager.Instance.DeleteGUIObject("GUI/CompulsoryGUI/CommanderUI/5554_WIN_Troops");
        return canvas.Commands.Length;
    }

    /// <summary>
    /// Scrolling needs the window to be open already. The 60 steps let it settle before anything is
    /// measured.
    /// </summary>
    [GlobalSetup(Target = nameof(ScrollCommanders))]
    public void OpenList()
    {
        Enter();
        TroopsWindow.Add_5554_WIN_Troops("5554_TAB_General");
        for (var i = 0; i < 60; i++)
            game.Step();
    }

    /// <summary>Scrolls the list of commanders by a notch of the wheel and draws it. At 60 frames per second there are 16 ms for this.</summary>
    [Benchmark]
    public int ScrollCommanders()
    {
        // The direction flips at each multiple of 100: calls 1 to 99 scroll by -1, 100 to 199 by
        // 1, 200 to 299 by -1 again. This keeps the list moving instead of resting at one end.
        var notch = ++notches / 100 % 2 == 0 ? -1 : 1;
        ((HeadlessHost)game.Host).Put(new InputEvent(InputKind.Wheel) { Position = new(240, 400), Wheel = notch });
        game.Step();
        game.Draw(canvas);
        return canvas.Commands.Length;
    }

    /// <summary>Receives everything that the server sends at the login.</summary>
    [Benchmark]
    public void WholeStream()
    {
        // Clears the account first, so that a pass doesn't build on the records of the last one.
        AccountState.Clear();
        TakeIn();
    }

    void TakeIn()
    {
        foreach (var packet in stream)
        {
            pairs.Clear();
            new Packet(packet).ReadPairs(pairs);
            // The span looks directly into the list, so it is valid only until pairs changes in
            // the next round. The first pair is the category, the second the record's kind and
            // key, and the rest are values, so a packet needs at least two pairs.
            var all = CollectionsMarshal.AsSpan(pairs);
            PacketRouter.Instance.OnRecord(new CategoryRecord(all[0], all[1], all[2..], 0));
        }
    }

    /// <summary>Adds a record with all values of its kind.</summary>
    void Add(long kind, long first, long last, long key, params ReadOnlySpan<(long Var, long Value)> values)
    {
        // The player's own record is its own category; the other kinds go under nation 1.
        var category = kind == _FIN_PC_ID ? kind : _FIN_NAT_ID;
        var fields = new SortedDictionary<long, long>();
        // Both bounds are left out. Fields between them start at 0, and the given values then
        // replace them or add fields from outside the range. The dictionary keeps the fields in
        // ascending order.
        for (var var = first + 1; var < last; var++)
            fields[var] = 0;
        foreach (var (var, value) in values)
            fields[var] = value;
        VarDataPair[] packet = [new((int)category, 1), new((int)kind, key), .. fields.Select(field => new VarDataPair((int)field.Key, field.Value))];
        // The buffer is used again for each record, so the encoded part is copied out. A record
        // has to fit into MAX_PACKETSIZE.
        stream.Add(buffer.AsSpan(0, VarParser.MakeDataPacket(buffer, packet, VarOwnerType.CatagorieDataSet, 0)).ToArray());
    }
}
