/*
 * Benchmarks a bag window over a nation filled with 2,000 items. Open creates, draws and deletes
 * the window in each call, while Sort needs it to be open already and so has its own setup,
 * FillAndOpen, which builds on Fill. Both work on the one nation and game that Fill stores in
 * fields.
 */
using BenchmarkDotNet.Attributes;
using Larkon.Client;
using Larkon.Engine;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Bench;

/// <summary>A bag with 2,000 items: opening it, and showing it after the server has sorted it.</summary>
[MemoryDiagnoser]
public class LargeBag
{
    const int Things = 2_000;

    readonly Canvas canvas = new();
    readonly Random chance = new(1);
    Game game = null!;
    Nation nation = null!;

    [GlobalSetup]
    public void Fill()
    {
        game = new Game(assets: ContentFolders.Open());
        nation = CSPlayer.Instance.GetPlayerInfo(0).AddNewNation(GlobalVar.CONST_PLAYERNATIONID);
        var kinds = CSVDataParser.Instance.Tables.Rows("Item").Select(row => row.ID).ToArray();
        // Item kinds repeat when the table has fewer than 2,000 rows, but the index and the EID
        // differ for each item. EIDs start at 1.
        for (var thing = 0; thing < Things; thing++)
        {
            var kind = kinds[thing % kinds.Length];
            nation.AddNewItem(kind, thing, thing + 1, out _).UpdateDataPair(
                [new(_FIN_ITEM_ID, kind), new(_FIN_ITEM_INDEX, thing), new(_FIN_ITEM_EID, thing + 1), new(_FIN_ITEM_VAL, 1)]);
        }
        game.Step();
    }

    [Benchmark]
    public int Open()
    {
        BagWindow.Open_5202_WIN_Gear();
        game.Step();
        game.Draw(canvas);
        var drawn = canvas.Commands.Length;
        BagWindow.Delete_5202_WIN_Gear();
        return drawn;
    }

    [GlobalSetup(Target = nameof(Sort))]
    public void FillAndOpen()
    {
        Fill();
        BagWindow.Open_5202_WIN_Gear();
        game.Step();
    }

    /// <summary>Gives all items new places and updates the bag.</summary>
    [Benchmark]
    public int Sort()
    {
        // A shuffled permutation of 0 to 1,999 gives each item a place of its own, so no two
        // collide.
        var places = Enumerable.Range(0, Things).ToArray();
        chance.Shuffle(places);
        foreach (var (thing, place) in places.Index())
            nation.Items[thing].Update(_FIN_ITEM_INDEX, place);
        GUIManager.Instance.UpdateContents(GUIManager.Instance.FindGUIWindow(BagWindow.Path));
        game.Step();
        game.Draw(canvas);
        return canvas.Commands.Length;
    }
}
