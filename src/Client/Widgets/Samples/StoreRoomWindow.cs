using System.Numerics;

namespace Larkon.Client;

/// <summary>A sample window of widgets: a grid that can be sorted and extended, clones beside it, the numbered effects, and the game's speed.</summary>
public sealed class StoreRoomWindow : UIManager2
{
    const string Lamp = "Widgets/Samples/Lamp", Grid = "Things";
    const int MostThings = 8, MostLamps = 5, FirstEffect = 201, Effects = 8;
    const float BetweenLamps = 72;
    const double DarkSeconds = 1.5;

    static readonly float[] Speeds = [0.25f, 1, 3];

    /// <summary>The content of each chest. The text before the slash is the chest's name. Keys begin with 1.</summary>
    static readonly (string Picture, string Name, int Silver)[][] Chests =
    [
        [("icons/lantern", "Lamps/Lantern, a little bent", 40), ("icons/bell", "Lamps/Bell for the lamp man", 65), ("icons/pot", "Lamps/Oil, half a pot", 12)],
        [
            ("icons/ring", "Lost things/Ring", 300), ("icons/boot", "Lost things/Boot, left", 3), ("icons/key", "Lost things/Key to another mine", 8),
            ("icons/jewel", "Lost things/Stone, nobody's", 520),
        ],
        [("icons/iron", "Iron/Two bars", 90), ("icons/key", "Iron/Hinges, one pair", 22)],
    ];

    /// <summary>The number of the open chest, from 1; 0 if none is open.</summary>
    int openChest;

    WdgGridBuilder Things => GetGameObject(Grid)!.Get<WdgGridBuilder>()!;

    protected override void InitUIManager()
    {
        AddValue("ThingPicture", (_, thing, _) => ControlContent.Picture(Thing(thing).Picture));
        AddValue("ThingName", (_, thing, _) => Thing(thing).Name);
        AddValue("ThingSilver", (_, thing, _) => $"{Thing(thing).Silver:N0}");
        AddValue("Sum", (_, _, _) => Things.Cells.Count(IsChosen) is > 0 and var chosen ? $"{chosen} of {Things.Cells.Count} chosen" : "Nothing is chosen");
        AddValue("LookText", (_, _, _) => openChest == 0 ? "Look inside" : "Shut it");
        EventButtonAdder("Close", OnBackButton);
        EventButtonAdder("ByName", () => Things.SortData(0, SortType.StringType));
        EventButtonAdder("AsTheyCame", () => Things.SortData(0, SortType.INTType));
        EventButtonAdder("Look", Look);
        EventButtonAdder("More", Add);
        EventToggleAdder("All", isOn => Things.SetAll_Toggle(isOn));
        EventPopupListAdder("Speed", speed =>
        {
            EndPause();
            CSUtilManager.SetGameSpeed(Speeds[speed]);
        });
        EventToggleAdder("Hold", isOn => (isOn ? (Action)CSUtilManager.OnGamePause : CSUtilManager.OnGameResume)());
        EventButtonAdder("HangUp", HangUp);
        EventButtonAdder("TakeDown", () => CS2DAssetManager.Instance.DestroyClone(Lamp, $"{CS2DAssetManager.Instance.GetClones(Lamp).Count}"));
        EventButtonAdder("BlowOut", BlowOut);
        for (var effect = FirstEffect; effect < FirstEffect + Effects; effect++)
        {
            var number = effect;
            EventButtonAdder_ParamGameObject($"Effect{number}", button => CSEffectManager.OnPlay(number, Vector3.Zero, button)?.Destroy(2));
        }
    }

    protected override void OnStarted() => UpdateGridByKeyValue(Grid, 0);

    /// <summary>Restores the normal speed of the game.</summary>
    protected override void OnDestroyed()
    {
        CSUtilManager.OnGameBaseSpeed();
        CS2DAssetManager.Instance.DestroyClones(Lamp);
    }

    protected override void UpdateGridControls(WdgGridBuilder grid, long keyValue)
    {
        openChest = (int)keyValue;
        grid.SetAll_Toggle(false);
        grid.ClearData();
        for (var thing = 1; thing <= (openChest == 0 ? Chests.Length : Chests[openChest - 1].Length); thing++)
            grid.AddData(new SortingData2 { KeyValue = thing, Text = Thing(thing).Name });
        grid.ReMakeTable2();
        UpdatePart("LookText");
    }

    protected internal override void ToggleEventHandlerOnlyGrid(Toggle toggle) => UpdatePart("Sum");

    static bool IsChosen(SceneObject cell) => cell.FirstBelow<Toggle>() is { Value: true };

    /// <summary>A chest, or a thing in the open one. Keys above the number of things repeat them.</summary>
    (string Picture, string Name, int Silver) Thing(long key)
    {
        if (key < 1)
            return ("", "", 0);
        if (openChest == 0)
            return ("icons/chest", CSUtilManager.FirstPrevSTR(Chests[key - 1][0].Name, "/"), Chests[key - 1].Sum(thing => thing.Silver));
        var (picture, name, silver) = Chests[openChest - 1][(key - 1) % Chests[openChest - 1].Length];
        return (picture, CSUtilManager.LastNextSTR(name, "/"), silver);
    }

    /// <summary>Ends the pause of the game.</summary>
    void EndPause() => GetGameObject("Hold")!.Get<Toggle>()!.Value = false;

    void UpdatePart(string part) => UpdateControl(GetGameObject(part)!, 0, 0, []);

    /// <summary>Opens the selected chest, or the first one if none is selected. Closes an open one.</summary>
    void Look()
    {
        if (openChest == 0)
            UpdateGridByIndex(Grid, Things.Cells.Index().FirstOrDefault(cell => IsChosen(cell.Item)).Index);
        else
            UpdateGridByKeyValue(Grid, 0);
    }

    /// <summary>Adds another thing to the open chest and selects it.</summary>
    void Add()
    {
        var next = Things.Cells.Count + 1;
        if (openChest == 0 || next > MostThings)
            return;
        Things.PlusDataAndMakeChild(new SortingData2 { KeyValue = next, Text = Thing(next).Name });
        Things.SelectToggleByKeyValue(next);
    }

    void HangUp()
    {
        var number = CS2DAssetManager.Instance.GetClones(Lamp).Count;
        if (number < MostLamps)
            CS2DAssetManager.Instance.OpenClone(Lamp, $"{number + 1}")?.LocalPosition += new Vector3(0, -number * BetweenLamps, 0);
    }

    /// <summary>Hides all windows and lamps for a moment.</summary>
    void BlowOut()
    {
        var name = Owner.Name;
        UIPrefabManager.Instance.UICloseAll();
        CS2DAssetManager.Instance.CloseClones(Lamp);
        EndPause();
        Game.Current.Calls.Book(DarkSeconds, "Matches", () =>
        {
            UIPrefabManager.Instance.UIActivate(name);
            foreach (var lamp in CS2DAssetManager.Instance.GetClones(Lamp))
                lamp.ActiveSelf = true;
        });
    }
}
