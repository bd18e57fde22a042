using System.Numerics;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>The gate beside the castle that leads to the shared server of all realms. From there, a button in the lower bar leads back.</summary>
static class SeaGate
{
    const string Sprite = "CompulsorySprite/Building/ShareServer_01";
    const string Light = "EnergyEffects/Prefab/eff_serverpvp_icon";
    const long Name = 4000006;
    const long OnlyToBeSeen = 7000866;

    static readonly string Key = CSLocalMapViewController.GetSpriteKeyName(Sprite, 0);

    static readonly Vector3 OverGate = new(0, 8, -0.5f);
    static readonly Vector2 AboveCastle = new(576, -215);

    /// <summary>Shows the gate while it is open, and removes it when it closes.</summary>
    [OnVarChanged(_FIN_GLOVAR_SHARE_SERVER_OPENSTATE)]
    public static void Update()
    {
        if (CSPlayer.Instance.CurBGMapState != BGMapState.BGMapS_MYCity)
            return;
        if (GlobalInfo.Instance.GetVarValue(_FIN_GLOVAR_SHARE_SERVER_OPENSTATE) < 1
            || CSGlobalGameServerInfo.Instance.IsOnShareServer || CSSceneController.Instance.IsFirstGame)
        {
            CSCharacterObjectInfoManager.Instance.DeleteSpriteObject(Key);
            return;
        }
        if (CSCharacterObjectInfoManager.Instance.FindObjectInfo(Key) != null
            || CSLocalMapViewController.Instance.MakeSpriteObject(Sprite, 0, 972, 236) is not { } gate)
            return;
        gate.SPType = SpriteObjectType.SPOT_ShareServerGate;
        CWorldMapViewController.MakeObjectName(gate, StringManager.Instance.GetString_KR(Name) ?? "");
        CSParticleEffectMgr.Instance.AttatchEffectToTObject(gate.Owner, Light, "ShareServerEffect", OverGate);
    }

    /// <summary>Whether clicks on an object are refused. On the shared server, players can't use what belongs to their castles.</summary>
    public static bool IsClosed(SpriteObjectType kind) => CSGlobalGameServerInfo.Instance.IsOnShareServer
        && kind is not (SpriteObjectType.SPOT_DungeonTObj or SpriteObjectType.SPOT_HallofFame or SpriteObjectType.SPOT_ShareServerGate);

    public static void SayClosed() => CSTextBoardManager.Instance.OnTextBoard(StringManager.Instance.GetString_KR(OnlyToBeSeen) ?? "", AboveCastle);

    [OnSpriteClicked(SpriteObjectType.SPOT_ShareServerGate)]
    static void Ask() => MsgSystem.OnMsg("NSYS_SEA_GATE");

    [DialogAnswer("NSYS_SEA_GATE")]
    static void Leave() => CSPlayer.Instance.ReqChangeGameServer();
}
