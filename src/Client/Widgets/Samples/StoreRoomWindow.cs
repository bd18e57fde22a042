using System.Numerics;

namespace Larkon.Client;

/// <summary>
/// More of widgets: a grid that is sorted, looked into and added to, lamps that hang beside the window, short effects by their numbers, and
/// the speed of time.
/// </summary>
public sealed class StoreRoomWindow : UIManager2
{
    const string Lamp = "Widgets/Samples/Lamp", Grid = "Things";
    const int MostThings = 8, MostLamps = 5, FirstEffect = 201, Effects = 8;
    const float BetweenLamps = 72;
    const double Dark = 1.5;

    static readonly float[] Speeds = [0.25f, 1, 3];

    /// <summary>What lies in each chest, which has the name before the stroke. Keys count from 1.</summary>
    static readonly (string Picture, string Name, int Silver)[][] Chests =
    [
        [("icons/lantern", "Lamps/Lantern, a little bent", 40), ("icons/bell", "Lamps/Bell for the lamp man", 65), ("icons/pot", "Lamps/Oil, half a pot", 12)],
        [
            ("icons/ring", "Lost things/Ring", 300), ("icons/boot", "Lost things/Boot, left", 3), ("icons/key", "Lost things/Key to another mine", 8),
            ("icons/jewel", "Lost things/Stone, nobody's", 520),
        ],
        [("icons/iron", "Iron/Two bars", 90), ("icons/key", "Iron/Hinges, one pair", 22)],
    ];

    /// <summary>The chest that stands open, from 1 on; 0 while all are shut.</summary>
    int open;

    WdgGridBuilder Things => GetGameObject(Grid)!.Get<WdgGridBuilder>()!;

    protected override void InitUIManager()
    {
        AddValue("ThingPicture", (_, thing, _) => ControlContent.Picture(Thing(thing).Picture));
        AddValue("ThingName", (_, thing, _) => Thing(thing).Name);
        AddValue("ThingSilver", (_, thing, _) => $"{Thing(thing).Silver:N0}");
        AddValue("Sum", (_, _, _) => Things.Cells.Count(IsChosen) is > 0 and var chosen ? $"{chosen} of {Things.Cells.Count} chosen" : "Nothing is chosen");
        AddValue("LookText", (_, _, _) => open == 0 ? "Look inside" : "Shut it");
        EventButtonAdder("Close", OnBackButton);
        EventButtonAdder("ByName", () => Things.SortData(0, SortType.StringType));
        EventButtonAdder("AsTheyCame", () => Things.SortData(0, SortType.INTType));
        EventButtonAdder("Look", Look);
        EventButtonAdder("More", Add);
        EventToggleAdder("All", isOn => Things.SetAll_Toggle(isOn));
        EventPopupListAdder("Speed", speed =>
        {
            Release();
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

    /// <summary>Time goes on as everybody knows it.</summary>
    protected override void OnDestroyed()
    {
        CSUtilManager.OnGameBaseSpeed();
        CS2DAssetManager.Instance.DestroyClones(Lamp);
    }

    protected override void UpdateGridControls(WdgGridBuilder grid, long keyValue)
    {
        open = (int)keyValue;
        grid.SetAll_Toggle(false);
        grid.ClearData();
        for (var thing = 1; thing <= (open == 0 ? Chests.Length : Chests[open - 1].Length); thing++)
            grid.AddData(new SortingData2 { KeyValue = thing, Text = Thing(thing).Name });
        grid.ReMakeTable2();
        Tell("LookText");
    }

    protected internal override void ToggleEventHandlerOnlyGrid(Toggle toggle) => Tell("Sum");

    static bool IsChosen(SceneObject cell) => cell.FirstBelow<Toggle>() is { Value: true };

    /// <summary>A chest, or something out of the one that is open. Of what there is, more can come.</summary>
    (string Picture, string Name, int Silver) Thing(long key)
    {
        if (key < 1)
            return ("", "", 0);
        if (open == 0)
            return ("icons/chest", CSUtilManager.FirstPrevSTR(Chests[key - 1][0].Name, "/"), Chests[key - 1].Sum(thing => thing.Silver));
        var (picture, name, silver) = Chests[open - 1][(key - 1) % Chests[open - 1].Length];
        return (picture, CSUtilManager.LastNextSTR(name, "/"), silver);
    }

    /// <summary>Lets time go on.</summary>
    void Release() => GetGameObject("Hold")!.Get<Toggle>()!.Value = false;

    void Tell(string part) => UpdateControl(GetGameObject(part)!, 0, 0, []);

    /// <summary>Opens the chest that was chosen, or the first one.</summary>
    void Look()
    {
        if (open == 0)
            UpdateGridByIndex(Grid, Things.Cells.Index().FirstOrDefault(cell => IsChosen(cell.Item)).Index);
        else
            UpdateGridByKeyValue(Grid, 0);
    }

    /// <summary>One more of what lies there comes in, and is chosen.</summary>
    void Add()
    {
        var next = Things.Cells.Count + 1;
        if (open == 0 || next > MostThings)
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

    /// <summary>Lamps and windows are gone for a moment. Only this window knows where the matches are.</summary>
    void BlowOut()
    {
        var name = Owner.Name;
        UIPrefabManager.Instance.UICloseAll();
        CS2DAssetManager.Instance.CloseClones(Lamp);
        Release();
        Game.Current.Calls.Book(Dark, "Matches", () =>
        {
            UIPrefabManager.Instance.UIActivate(name);
            foreach (var lamp in CS2DAssetManager.Instance.GetClones(Lamp))
                lamp.ActiveSelf = true;
        });
    }
}
