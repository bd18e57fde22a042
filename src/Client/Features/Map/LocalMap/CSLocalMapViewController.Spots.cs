using ZPGUIManager;
using static Larkon.Client.WorldAssetType;

namespace Larkon.Client;

/// <summary>The maps of a province, with ten castles, fields or mines each, and their owners.</summary>
public sealed partial class CSLocalMapViewController
{
    const string Grounds = "SecondBundles/Img/Background/";

    static readonly Color OwnSpot = new(0, 255, 220);
    static readonly Color OthersSpot = new(255, 235, 4);

    /// <summary>For each kind of spot: the map, the table with its columns, and the kind of object for clicks.</summary>
    static readonly Dictionary<WorldAssetType, (BGMapState Map, string Table, string Column, string Sprite, SpriteObjectType Kind)> Lands = new()
    {
        [WorldAssetType_City] = (BGMapState.BGMapS_City, "LocalEstate", "LOCAL_ESTATE", "LOCAL_ESTATE_USER_SPR", SpriteObjectType.SPOT_LocalOtherUser),
        [WorldAssetType_Farm] =
            (BGMapState.BGMapS_Farm, "LocalEstate_Farm", "LOCAL_ESTATE_FARM", "LOCAL_ESTATE_FARM_SPR", SpriteObjectType.SPOT_LocalFarm),
        [WorldAssetType_Silver] =
            (BGMapState.BGMapS_Silver, "LocalEstate_Silver", "LOCAL_ESTATE_SILVER", "LOCAL_ESTATE_SILVER_SPR", SpriteObjectType.SPOT_LocalSilver),
        [WorldAssetType_Iron] =
            (BGMapState.BGMapS_Iron, "LocalEstate_Iron", "LOCAL_ESTATE_IRON", "LOCAL_ESTATE_IRON_SPR", SpriteObjectType.SPOT_LocalIron),
    };

    /// <summary>Adds the town of a province to the world map.</summary>
    public CSObjectSprite? MakeTown(TableRow province) =>
        MakeSpriteObject(province.Text("WP_SPR") ?? "", province.ID, province.Number("WP_POS_X"), province.Number("WP_POS_Y"));

    /// <summary>The field or mine at a spot of the present map, if it belongs to nobody; otherwise null.</summary>
    public static CSObjectSprite? FindFreePlot(long spot) =>
        Lands.Values.FirstOrDefault(one => one.Map == CSPlayer.Instance.CurBGMapState) is { Table: not null } land
        && Find(Tables.GetCSVData(land.Table, land.Sprite, spot), spot) is { Par1: 0 } plot
            ? plot
            : null;

    /// <summary>The castle at a spot of the present map; null if there is none.</summary>
    public static CSObjectSprite? FindCastle(long spot) =>
        Find(Tables.GetCSVData("LocalEstate", "LOCAL_ESTATE_USER_SPR", spot), spot);

    /// <summary>Adds the spots of the present map after the server has sent their owners.</summary>
    public void MakeLocalObjectSprite(WorldAssetType land)
    {
        if (!Lands.TryGetValue(land, out var spots) || CSPlayer.Instance.CurBGMapState != spots.Map)
            return;
        DeleteAllLocalMapViewObject();
        foreach (var row in Tables.Rows(spots.Table))
        {
            var owner = CSCurLocalMapInfo.Instance.GetLocalResources(row.ID)?.Owner ?? 0;
            if ((land == WorldAssetType_City && owner < 1)
                || MakeSpriteObject(row.Text(spots.Sprite) ?? "", row.ID, row.Number(spots.Column + "_X"), row.Number(spots.Column + "_Y"))
                    is not { } made)
                continue;
            (made.SPType, made.Par1, made.Par2) = (spots.Kind, owner, row.ID);
            if (owner > 0)
                NameOwner(made, owner, isCastle: land == WorldAssetType_City);
            else
                NameGuards(made);
            if (land == WorldAssetType_Silver && owner > 0)
                made.Rest = "Active";
            if (land == WorldAssetType_City)
                RelicMarks.Hang(made, owner, row.ID);
        }
    }

    /// <summary>Adds the spots again when the player's level, the leader of his army or his guild changes.</summary>
    [OnVarChanged(ENUMLIST._FIN_PC_GUILD_ID)]
    [OnVarChanged(ENUMLIST._FIN_PC_LEVEL)]
    [OnVarChanged(ENUMLIST._FIN_PC_LEADER_ORI_CMDID)]
    void RenameOwners() => MakeLocalObjectSprite((WorldAssetType)CSCurLocalMapInfo.Instance.LastReqResourceType);

    [OpensMap(BGMapState.BGMapS_City)]
    void OpenArea() => OpenMap(Grounds + "ForeignMap");

    [OpensMap(BGMapState.BGMapS_Farm)]
    void OpenFarmland()
    {
        CSSoundController.Instance.AddAudioSource(null, "Effect/UI2/UI_CitySelect_Field_01");
        OpenMap(Grounds + "FarmMap");
    }

    [OpensMap(BGMapState.BGMapS_Silver)]
    void OpenSilverMine() => OpenMap(Grounds + "SilverMap");

    [OpensMap(BGMapState.BGMapS_Iron)]
    void OpenIronMine() => OpenMap(Grounds + "IronMap");

    /// <summary>Shows the name of the owner. A castle also shows his level, his leader and his guild.</summary>
    static void NameOwner(CSObjectSprite spot, long owner, bool isCastle)
    {
        CWorldMapViewController.MakeObjectName(
            spot, CSUsersInfo.Instance.GetPlayerName(owner) ?? "", isCastle ? CSUsersInfo.Instance.GetPlayerLevel(owner) : 0,
            colour: CSPlayer.Instance.IsMe(owner) ? OwnSpot : OthersSpot);
        if (!isCastle)
            return;
        CWorldMapViewController.MakePortrait(spot, CSPlayer.Instance.GetPlayerInfo(owner).NormalData.GetVarValue(ENUMLIST._FIN_PC_LEADER_ORI_CMDID));
        CWorldMapViewController.MakeCityObjectGuildName(spot, owner);
    }

    /// <summary>Shows who guards a free spot while the pointer is on it.</summary>
    static void NameGuards(CSObjectSprite spot)
    {
        var guards = PlotRules.Guards(Tables, CSPlayer.Instance.Amount(ENUMLIST._FIN_PC_PROVINCEID));
        CWorldMapViewController.MakeObjectName(
            spot, CSVDataParser.Instance.GetKoreanName("TroopsPosition", "TPOS_STRING", guards) ?? "",
            Tables.GetCSVIntData("TroopsPosition", "TPOS_LV", guards), isOnHover: true);
    }

    [OnSpriteClicked(SpriteObjectType.SPOT_LocalOtherUser)]
    static void OnLocalOtherUserClicked(long owner, long spot)
    {
        if (!CSPlayer.Instance.IsMe(owner))
        {
            CSPlayer.Instance.Seek(owner);
            return;
        }
        LordWindows.OpenAssetUI_5289_WIN_AreaMyCastel(owner);
        CSPlayer.Instance.SeekNobody();
    }

    [OnSpriteClicked(SpriteObjectType.SPOT_LocalFarm)]
    static void OnLocalFarmClicked(long owner, long spot) => OnLocalAssetClicked(owner, spot, WorldAssetType_Farm);

    [OnSpriteClicked(SpriteObjectType.SPOT_LocalSilver)]
    static void OnLocalSilverClicked(long owner, long spot) => OnLocalAssetClicked(owner, spot, WorldAssetType_Silver);

    [OnSpriteClicked(SpriteObjectType.SPOT_LocalIron)]
    static void OnLocalIronClicked(long owner, long spot) => OnLocalAssetClicked(owner, spot, WorldAssetType_Iron);

    /// <summary>Requests the data of another owner. An earlier request is cancelled, so its answer can't cover the window of this spot.</summary>
    static void OnLocalAssetClicked(long owner, long spot, WorldAssetType land)
    {
        if (owner > 0 && !CSPlayer.Instance.IsMe(owner))
        {
            CSPlayer.Instance.Seek(owner);
            return;
        }
        CSPlayer.Instance.SeekNobody();
        PlotWindow.OpenAssetUI_5220_WIN_NaturalResources(land, owner, spot);
    }

    /// <summary>Opens the window about the owner of the clicked spot, when his data has arrived.</summary>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_ACK_OTHERPLAYERINFO_INLOCAL_PAR1)]
    static void ShowLocalOtherUserInfo(long account)
    {
        if (!CSPlayer.Instance.HasFound(account) || GUIManager.HasTurnedAway)
            return;
        if (CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_Guild_Chaos)
        {
            FeudLordWindow.Open_5601_WIN_GuildChaosUserInfo(account);
            return;
        }
        var shown = (WorldAssetType)CSCurLocalMapInfo.Instance.LastReqResourceType;
        if (!Lands.TryGetValue(shown, out var land) || CSPlayer.Instance.CurBGMapState != land.Map)
            return;
        var spot = CSCurLocalMapInfo.Instance.GetLocalResourcesIndex(account);
        if (shown == WorldAssetType_City)
            LordWindows.OpenAssetUI_5290_WIN_AreaAlly(account, spot);
        else
            PlotWindow.OpenAssetUI_5220_WIN_NaturalResources(shown, account, spot);
    }
}
