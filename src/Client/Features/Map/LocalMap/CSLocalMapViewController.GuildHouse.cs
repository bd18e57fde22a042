using ZPGUIManager;
using static Larkon.Shared.GUILD_AGITBLDG;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client;

/// <summary>The yard of a guild's house, two screens wide and high. The player's troop walks among its buildings.</summary>
public sealed partial class CSLocalMapViewController
{
    /// <summary>The distance from which the player can see what is in a building of another guild, in world units.</summary>
    const int AtDoor = 50;

    static readonly Color ClosedColour = new(120, 126, 140);

    /// <summary>The places of the animals beside the stables.</summary>
    static readonly (int X, int Y)[] AnimalPlaces = [(1620, 700), (1700, 752), (2010, 690), (1960, 742), (1820, 792)];

    /// <summary>The windows about the buildings of another guild's house.</summary>
    static readonly Dictionary<GUILD_AGITBLDG, string> OtherGuildsBuildings = new()
    {
        [GUILDAGIT_MAIN_BLDG] = "GUI/UIGuildAgitWar/5907_WIN_AWarCastle", [GUILDAGIT_MINE_BLDG] = "GUI/UIGuildAgitWar/5908_WIN_AWarMine",
        [GUILDAGIT_CRAFT_BLDG] = "GUI/UIGuildAgitWar/5909_WIN_AWarWorkshop", [GUILDAGIT_DUNGEON_BLDG] = "GUI/UIGuildAgitWar/5910_WIN_AWarDungeon",
        [GUILDAGIT_BOARD_BLDG] = "GUI/UIGuildAgit/5515_WIN_AgitBoard",
    };

    /// <summary>The path of the window about a building of another guild's house; empty for one that has none.</summary>
    public static string GetOtherGuildAgitBuildingInfo(GUILD_AGITBLDG building) =>
        OtherGuildsBuildings.TryGetValue(building, out var path) ? UIPathInfo.GetGUIPath(path) : "";

    [OpensMap(BGMapState.BGMapS_Guild_House)]
    void OpenGuildHouse()
    {
        OpenMap(Grounds + "GuildAgt_MAP_01");
        for (var part = 1; part < 4; part++)
        {
            ResourceMgr.AllocImage(
                background?.Owner, $"{Grounds}GuildAgt_MAP_0{part + 1}",
                part % 2 * MainScreenController.DefaultXResolution, part / 2 * MainScreenController.DefaultYResolution,
                BackgroundDepth, MainScreenController.DefaultXResolution, MainScreenController.DefaultYResolution);
        }
        LayWalkableGround("Mesh/DunCollision/ShieldBG_GAgit");
        MakeGuildAgitObject();
        MakeGuildAgitRanchObject();
        MakeAllDungeonObject();
        if (!GuildManager.Instance.IsEquipableGuildAgitID)
            CSPlayer.Instance.CheckSpecialQuestComplete(Deed.SeeGuildHouse);
    }

    [ClosesMap(BGMapState.BGMapS_Guild_House)]
    void CloseGuildHouse()
    {
        LeaveWalkableGround();
        HouseYard.DeleteAllGuildAgitBldUI();
    }

    void MakeGuildAgitObject()
    {
        foreach (var row in Tables.Rows("GaBldgList").Where(row => row.Number("GA_BLD_SPR_REQ_1") != 0))
            AddHouseBuilding(row);
    }

    /// <summary>Called when a building has been built or has grown. Other buildings may be open now.</summary>
    [OnRecordChanged(ENUMLIST._FIN_GCBLD_ID)]
    void UpdateGuildAgitObject()
    {
        if (CSPlayer.Instance.CurBGMapState != BGMapState.BGMapS_Guild_House)
            return;
        foreach (var row in Tables.Rows("GaBldgList"))
        {
            var key = GetSpriteKeyName(row.Text("GA_BLD_SPR_1"), row.ID);
            if (CSCharacterObjectInfoManager.Instance.FindObjectInfo(key) is not { } shown || shown.Par2 == StateOf((GUILD_AGITBLDG)shown.Par1))
                continue;
            CSCharacterObjectInfoManager.Instance.DeleteSpriteObject(key);
            AddHouseBuilding(row);
        }
    }

    void AddHouseBuilding(TableRow row)
    {
        var building = (GUILD_AGITBLDG)(row.ID - 1);
        if (MakeSpriteObject(row.Text("GA_BLD_SPR_1") ?? "", row.ID, row.Number("GA_BLD_BASE_XPOS"), row.Number("GA_BLD_BASE_YPOS")) is not { } made)
            return;
        (made.SPType, made.Par1, made.Par2) = (SpriteObjectType.SPOT_GuildAgitBld, (long)building, StateOf(building));
        var isOpen = made.Par2 != 0;
        var touch = made.Owner.Get<BoxCollider>()!;
        touch.IsOn = isOpen && building != GUILDAGIT_GATE_BLDG;
        touch.Pointer += (_, e) => DungeonGround.Hear(e, isWay: !GuildManager.Instance.IsInMyGuildAgit && !IsAtDoor(building));
        if (building == GUILDAGIT_GATE_BLDG)
            return;
        if (!isOpen)
            made.Sprite!.Color = ClosedColour;
        CWorldMapViewController.MakeObjectName(made, NameOfHouse(building), isOnHover: building == GUILDAGIT_BOARD_BLDG,
            colour: isOpen ? null : ClosedColour, isAmongTroops: true);
    }

    /// <summary>The name of a building. If it is closed, also the level of the keep that opens it.</summary>
    static string NameOfHouse(GUILD_AGITBLDG building)
    {
        return Name(building)
            + (GuildManager.Instance.isActiveGuildAgitBldByProgramID(building)
                ? ""
                : $"  ({Name(GUILDAGIT_MAIN_BLDG)} {HouseJobRules.OpensAt(Tables, building)})");

        static string? Name(GUILD_AGITBLDG building) => CSVDataParser.Instance.GetKoreanName("GaBldgList", "GA_BLD_BASE_NAME", (long)building + 1);
    }

    /// <summary>1 if a building is open, otherwise 0. In another guild's house, it doesn't matter whether the building has functions for members.</summary>
    static long StateOf(GUILD_AGITBLDG building) =>
        GuildManager.Instance.isActiveGuildAgitBldByProgramID(building)
        && (GuildManager.Instance.IsEquipableGuildAgitID || HouseDoors.IsServed(building)) ? 1 : 0;

    /// <summary>Adds the animals beside the stables.</summary>
    void MakeGuildAgitRanchObject()
    {
        for (var animal = 0; animal < AnimalPlaces.Length; animal++)
        {
            if (SpriteFactory.Instance.AllocSprite($"GuildAgitBld/GAgitBld_Animal_0{animal + 1}") is not { } made)
                continue;
            var (x, y) = AnimalPlaces[animal];
            made.SetParent(background?.Owner, keepPlace: false);
            CSCameraManager.Instance.SetGOPixelToWorldPos(made, x, MainScreenController.DefaultYResolution - y, DepthAt(y));
        }
    }

    [OnSpriteClicked(SpriteObjectType.SPOT_GuildAgitBld)]
    static void OnGuildAgitBldClicked(GUILD_AGITBLDG building)
    {
        if (GuildManager.Instance.IsInMyGuildAgit)
            HouseDoors.Open(building);
        else
            ToggleOtherGuildAgitBuildingInfo(building);
    }

    [OpensHouseBuilding(GUILDAGIT_PORTAL_BLDG)]
    static void LookAtPortal() => MsgSystem.OnMsg("GAWSYS_PORTAL_NOEXIT");

    [OpensHouseBuilding(GUILDAGIT_BOARD_BLDG)]
    public static void RequestBoard() => CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_FLAGWARLOGLIST_PAR0);

    /// <summary>Shows what is in a building of another guild, if the player's troop is at its door. The portal is the way out.</summary>
    static void ToggleOtherGuildAgitBuildingInfo(GUILD_AGITBLDG building)
    {
        var info = building == GUILDAGIT_BOARD_BLDG ? "" : GetOtherGuildAgitBuildingInfo(building);
        if (info.Length == 0 && building != GUILDAGIT_PORTAL_BLDG)
            MsgSystem.OnMsg("TEXTBOX_Plunder_Nothing");
        else if (!IsAtDoor(building))
            MsgSystem.OnMsg("TEXTBOX_NoAttack_Distance");
        else if (building != GUILDAGIT_PORTAL_BLDG)
            ToggleInfo(info, building);
        else if (GuildManager.Instance.IsStealResourceAtFlagWar)
            CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_RUNAWAY_GUILDAGIT_PAR1, 0);
        else
            MsgSystem.OnMsg("GAWSYS_NOPILLAGE_EXIT");
    }

    static void ToggleInfo(string path, GUILD_AGITBLDG building)
    {
        var wasOpen = GUIManager.Instance.IsOpened(path);
        CloseOtherGuildAgitBuildingInfo();
        if (!wasOpen && path.Length > 0)
            GUIManager.Instance.AddGUIObject(path, 0, (long)building);
    }

    public static void CloseOtherGuildAgitBuildingInfo()
    {
        foreach (var path in OtherGuildsBuildings.Values)
            GUIManager.Instance.DeleteGUIObject(UIPathInfo.GetGUIPath(path));
    }

    [On<PlunderStopped>]
    static void UpdateOtherGuildAgitBuildingInfoIfOpend()
    {
        foreach (var building in OtherGuildsBuildings.Keys.Where(one => one != GUILDAGIT_BOARD_BLDG))
            GUIManager.Instance.UpdateContents(UIPathInfo.GetGUIPath(OtherGuildsBuildings[building]), 0, (long)building);
    }

    /// <summary>Whether the player's troop is at the door of a building.</summary>
    public static bool IsAtDoor(GUILD_AGITBLDG building)
    {
        return DungeonManager.Instance.IsPlayerInRangeInDungeonInScreenPosition(Cell("GA_BLD_BASE_XPOS"), Cell("GA_BLD_BASE_YPOS"), AtDoor);

        long Cell(string column) => Tables.GetCSVIntData("GaBldgList", column, (long)building + 1);
    }
}
