namespace Larkon.Client;

/// <summary>The horn stone, where the player calls out the foreman of the gallery.</summary>
public sealed class CSG46_8 : MineWindow
{
    /// <summary>The floor whose foreman all players of the realm can fight, not only one guild.</summary>
    const long FirstFloorOfBottom = 25001;

    protected override void InitUIManager()
    {
        AddValue("g46_8_1_1_0_Label", (_, _, _) => Gallery < 1 ? "" : Local("CSG46_8__1", NameIn("NationGroup", "NATG_NAME", Gallery)));
        AddText("g46_8_1_2_3_0_Label", "CSG46_7__17");
        AddValue("g46_8_1_2_0_Label", (_, _, _) => Local(Floor == FirstFloorOfBottom ? "CSG46_8__2_1" : "CSG46_8__2"));
        AddText("g46_8_1_2_2_0_Label", "CSG46_8__3");
        AddOwn("g46_8_1_2_2_SummonBtn", (button, _) => button.Get<Button>()!.IsEnabled = HasFullTrust(Gallery));
        EventButtonAdder("g46_8_1_1_1_CloseBtn", OnBackButton);
        EventButtonAdder("g46_8_1_2_2_SummonBtn", () => Summon(this));
        EventButtonAdder("g46_8_1_2_3_RewardBtn", () =>
        {
            if (DungeonManager.GetJewelRaidBossTposID(Gallery) is > 0 and var boss)
                CSG46_10.Open(boss);
        });
    }

    /// <summary>Calls out the foreman, if the player has full reputation in the gallery.</summary>
    internal static void Summon(UIManager2 window)
    {
        if (!HasFullTrust(Gallery))
            return;
        DungeonManager.RequestSummonRaid(Gallery);
        UIPrefabManager.Instance.UIDelete(window.Owner.Name);
    }
}
