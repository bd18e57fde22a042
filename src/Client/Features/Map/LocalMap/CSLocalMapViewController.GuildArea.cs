/*
 * Draws the houses of one part of the guilds' quarter and answers clicks on them and on the gate.
 * The packet handler stores the guild ids by spot, and AddGuildHouses draws from that stored list,
 * so it can run again without a new packet. The sign above the gate is independent of this and is
 * renewed when one of the values it depends on changes.
 */
using System.Buffers.Binary;
using System.Numerics;
using System.Runtime.InteropServices;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>The guilds' quarter, with ten houses on each map, and the gate beside the castle that leads there.</summary>
public sealed partial class CSLocalMapViewController
{
    const int BestInFeuds = 3;
    /// <summary>
    /// In percent. The sign needs more than this: 100 shows none, 101 does.
    /// </summary>
    const long PlunderAsAlways = 100;
    const string Gate = "CompulsorySprite/NPC/Npc_03";
    const string WarSign = "Utils/gawaralarm_01";

    static readonly Vector3 OverGate = new(0, 20, -2);
    static readonly Vector3 OverHouse = new(0, 27, -2);

    /// <summary>The guild at each spot of the part of the quarter that was shown last.</summary>
    long[] guildsInQuarter = [];

    [OpensMap(BGMapState.BGMapS_Guild_City)]
    void OpenGuildArea() => OpenMap("SecondBundles/Img/Scenario/Map_Forest_01");

    /// <summary>Adds the houses of a part of the quarter.</summary>
    /// <param name="inputBuf">The data of the packet that <see cref="CSBackGroundViewController"/> receives.</param>
    public void MakeGuildAreaObjectSprite(ReadOnlySpan<byte> inputBuf)
    {
        // The packet begins with two little-endian 32-bit numbers, layer and then layers, followed
        // by 64-bit guild ids. One of 88 bytes thus holds (88 - 8) / 8 = 10 guilds. ToArray copies
        // them because a span can't be kept in a field.
        var (layer, layers) = (BinaryPrimitives.ReadInt32LittleEndian(inputBuf), BinaryPrimitives.ReadInt32LittleEndian(inputBuf[sizeof(int)..]));
        CSCurLocalMapInfo.Instance.LastRequestGuildCityLayer = layer;
        HouseWays.Open_5291_WIN_GuildAreaMovement(layers, layer);
        guildsInQuarter = MemoryMarshal.Cast<byte, long>(inputBuf[(2 * sizeof(int))..]).ToArray();
        AddGuildHouses();
    }

    internal void AddGuildHouses()
    {
        // On another map, the deletion below would remove that map's objects.
        if (CSPlayer.Instance.CurBGMapState != BGMapState.BGMapS_Guild_City)
            return;
        DeleteAllLocalMapViewObject();
        foreach (var (spot, guild) in guildsInQuarter.Index())
            AddGuildHouse(guild, spot);
    }

    void AddGuildHouse(long guild, long spot)
    {
        GuildManager.Instance.NameOf(guild); // Requests the guild if it is unknown.
        // A guild that isn't found leaves its spot empty until AddGuildHouses runs again. The spot
        // counts from 0 and is also the row in LocalEstate that gives the position.
        if (GuildManager.Instance.FindGuild(guild) is not { } found || MakeSpriteObject(
            $"LocalMap/GuildArea/GuildArea_Bld_0{PlayerValues.CountryRow(found.GetVarValue(_FIN_GLD_NATION))}", spot,
            Tables.GetCSVIntData("LocalEstate", "LOCAL_ESTATE_X", spot), Tables.GetCSVIntData("LocalEstate", "LOCAL_ESTATE_Y", spot)) is not { } made)
            return;
        (made.SPType, made.Par1, made.Par2) = (SpriteObjectType.SPOT_GuildArea, guild, spot);
        CWorldMapViewController.MakeGuildAreaObjectName(made, guild, guild == GuildManager.Instance.GetMyGuildID() ? OwnSpot : OthersSpot);
        for (var place = 0; place < BestInFeuds; place++)
        {
            // Places count from 0 but the pictures from 1, so place 0 gets picture 1.
            if (GuildManager.Instance.GetGuildChaosGuildRank(place) == guild)
                CSCharacterObjectInfoManager.Instance.AttatchSprite(made, $"LocalMap/GuildArea/GuildArea_Chaos_Mark_new/{place + 1}",
                    OverHouse, isSign: true);
        }
    }

    [OnSpriteClicked(SpriteObjectType.SPOT_GuildArea)]
    static void OnGuildAreaClicked(long guild) => HouseWays.Open_5599_WIN_GuildAreaInfo(guild);

    [OnSpriteClicked(SpriteObjectType.SPOT_EnterGuild)]
    static void OnEnterGuildClicked()
    {
        // This can be false although the lookup by id below finds a guild. A negative area index
        // then leads to the message about authority, any other index to the one for players
        // without a guild.
        var isMember = GuildManager.Instance.GetMyGuild() != null;
        if (GuildManager.Instance.FindGuild(GuildManager.Instance.GetMyGuildID()) is not { } guild)
            MsgSystem.OnMsg("GASYS_NOTJOINED_GUILD");
        else if (guild.GetVarValue(_FIN_GLD_AREA_INDEX) < 0)
            MsgSystem.OnMsg(isMember ? "GASYS_BUILDGA_CONFIRM" : "GASYS_BUILDGA_NOAUTHORITY");
        else if (isMember)
            HouseWays.Open_5598_WIN_EnterGuild();
        else
            MsgSystem.OnMsg("GASYS_NOTJOINED_GUILD");
    }

    /// <summary>Shows members of a guild a sign above the gate while plundering brings more than usual.</summary>
    [OnVarChanged(_FIN_GLOVAR_FLAGWAR_STEALPERCENT), OnVarChanged(_FIN_PC_GUILD_ID), OnVarChanged(_FIN_GMEM_DUTY)]
    static void UpdateEnterGuildSprite()
    {
        // Deleting first also removes the sign when a condition no longer holds. On a map without
        // the gate, nothing is found below and no sign is added.
        CSCharacterObjectInfoManager.Instance.DeleteSpriteObject(WarSign);
        if (GuildManager.Instance.GetMyGuild() != null && GlobalInfo.Instance.GetVarValue(_FIN_GLOVAR_FLAGWAR_STEALPERCENT) > PlunderAsAlways
            && CSCharacterObjectInfoManager.Instance.FindObjectInfo(GetSpriteKeyName(Gate, 0)) is { } gate)
            CSCharacterObjectInfoManager.Instance.AttatchSprite(gate, WarSign, OverGate, isSign: true);
    }
}
