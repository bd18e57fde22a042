using System.Numerics;
using ZPGUIManager;

namespace Larkon.Client;

/// <summary>The map of a dungeon: its ground, its walls, and the troops on it.</summary>
public sealed partial class CSLocalMapViewController
{
    SceneObject? m_DunCollision;

    [OpensMap(BGMapState.BGMapS_Dungeon)]
    void OpenDungeon()
    {
        var manager = DungeonManager.Instance;
        OpenMap(Tables.GetCSVData("Dungeon", "DG_MAP_PATH", manager.GetDefaultDungeonOID()));
        LayWalkableGround(manager.GetDefaultDungeonType() switch
        {
            DUNGEON_TYPE.DUNGEON_TYPE_NORMAL => "Mesh/DunCollision/ShieldBrg_Col",
            DUNGEON_TYPE.DUNGEON_TYPE_GWAR => "Mesh/DunCollision/ShieldBG_GWar",
            _ => null,
        });
        DungeonHud.WakeUpDungeonHUD();
        MakeAllDungeonObject();
        CSSoundController.Instance.AddAudioSource(null, "Effect/UI2/UI_CitySelect_Fortress_01");
        if (GlobalConfig.Instance.IsMobile || manager.GetDefaultDungeon() is not { IsWayExplained: false } dungeon)
            return;
        MsgSystem.OnMsg("TEXTBOX_LeftAttack_RightMove");
        dungeon.IsWayExplained = true;
    }

    [ClosesMap(BGMapState.BGMapS_Dungeon)]
    void CloseDungeon()
    {
        LeaveWalkableGround();
        DungeonHud.SleepDungeonHUD();
        MissionOffers.Instance.ClearQuestDialog();
    }

    /// <summary>Creates the ground on which the player's troop can walk, and its walls.</summary>
    void LayWalkableGround(string? walls)
    {
        if (walls != null)
            m_DunCollision = Game.Current.Templates.TryBuild(walls);
        // Behind all objects, so that they receive clicks first.
        var ground = new SceneObject("Ground", background?.Owner) { WorldPosition = new Vector3(0, 0, BackgroundDepth) };
        ground.Add<DungeonGround>();
    }

    void LeaveWalkableGround()
    {
        FreeSelectObject();
        if (m_DunCollision.Exists())
            m_DunCollision.Destroy();
        m_DunCollision = null;
    }

    void MakeAllDungeonObject()
    {
        foreach (var troop in DungeonManager.Instance.GetDefaultDungeon()?.GetListDunTroopsObject() ?? [])
            MakeDungeonObject(troop);
        ShowRecovery();
    }

    /// <summary>If the player's own troop is defeated, opens the window with the time until it recovers.</summary>
    public static void ShowRecovery()
    {
        // A defeated raider has to leave the house and doesn't recover.
        var isRaider = DungeonManager.Instance.GetDefaultDungeonType() == DUNGEON_TYPE.DUNGEON_TYPE_GUILDAGIT
            && GuildManager.Instance.IsEquipableGuildAgitID;
        if (IsInMine || isRaider
            || DungeonManager.Instance.GetPlayerDunTroopsObject() is not { PreBatlleState: DunTObjBattleState.DunTObjBattleState_Dead })
            return;
        if (!IsGuildWar)
            CSUtils.Instance.IsDisalbeDisPlay = true;
        RegenTimeWindow.Instance.Add_5169_WIN_RegenTime(GuildManager.Instance.IsCanBuwhalState() ? 1 : 2);
    }

    /// <summary>Updates what the server doesn't announce: troops that have arrived, and fights.</summary>
    public void UpdateDungeonObjects()
    {
        foreach (var troop in DungeonManager.Instance.GetDefaultDungeon()?.GetListDunTroopsObject() ?? [])
            UpdateDungeonObjectSprite(troop);
        if (IsGuildWar)
            GuildWarHud.UpdateGWarMainUI();
        else if (CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_Guild_House)
            Plunder.UdpateGuildAgitFlagWarUI();
    }

    void UpdateDungeonObjectSprite(DunTroopsObject troop)
    {
        if (troop.IsClear)
            return;
        if (GetInDunObject(troop) is not { } shown)
        {
            // The player must see a boss who was called with the bell, wherever he is in the yard.
            if (MakeDungeonObject(troop) is { } added && IsCalledByBell(troop))
                CSCameraManager.Instance.MCam?.UpdateMainCamearaPosition(added.Owner.WorldPosition);
            return;
        }
        troop.Update_Position();
        CheckDunTObjectTransform(troop.GetID());
        ShowBattleSign(troop);
        if (IsGuildWar)
            AddGWarItemBuffSprite(shown, troop);
    }

    /// <summary>The object of a troop on the map; null if there is none.</summary>
    public static CSObjectSprite? GetInDunObject(DunTroopsObject? troop) =>
        troop is null ? null : CSCharacterObjectInfoManager.Instance.FindObjectInfo(troop.SpriteKeyName);

    /// <summary>Plays an animation of a troop. A troop that begins to work stops walking.</summary>
    public static void PlayInDunObjAni(long troop, string animation)
    {
        const double pause = 0.5;
        var shown = GetInDunObject(DungeonManager.Instance.GetDunTroopsObject(troop));
        if (animation == "Work_01")
            shown?.StopMove();
        shown?.Sprite?.Play(animation, pause);
    }

    /// <summary>The position of a troop's object in the world.</summary>
    public static Vector3 GetTObjectPosition(DunTroopsObject? troop) => GetInDunObject(troop)?.Owner.WorldPosition ?? default;

    public void DeleteInDunObject(DunTroopsObject troop)
    {
        if (SelectObectID == troop.GetID())
            FreeSelectObject();
        CSCharacterObjectInfoManager.Instance.DeleteSpriteObject(troop.SpriteKeyName);
    }
}

/// <summary>The ground of a dungeon. Handles clicks that send the player's troop somewhere, and updates the dungeon every second.</summary>
public sealed class DungeonGround : Behaviour
{
    protected override void OnCreated()
    {
        Owner.Add(new BoxCollider { Size = new Vector2(2000) }).Pointer += (_, e) =>
        {
            CSCameraManager.Instance.MCam?.OnPointer(e);
            Hear(e, isWay: true);
            // The panel in the mine has no button that closes it.
            if (CSLocalMapViewController.IsInMine && e is { Act: PointerAct.Click, Button: PointerButton.Left }
                && CSCameraManager.Instance.MCam?.IsDragged != true)
                CSLocalMapViewController.Instance.FreeSelectObject();
        };
        Run(EverySecond());
    }

    protected override void OnLateFrame()
    {
        var troops = DungeonManager.Instance.GetDefaultDungeon()?.GetListDunTroopsObject() ?? [];
        TroopName.KeepApart(troops
            .Select(static troop => CSLocalMapViewController.GetInDunObject(troop)?.Owner.Child("Name")?.Get<TroopName>()).OfType<TroopName>());
    }

    /// <summary>Sends the troop to a place that was right-clicked. On phones, a tap does that, unless it has moved the map or belongs to an object.</summary>
    /// <param name="isWay">Whether a tap can only mean the place, and not an object.</param>
    public static void Hear(in PointerEvent e, bool isWay = false)
    {
        // A player who clicks the map again has read the result of his last battle.
        if (e.Act == PointerAct.Click)
            ResultWindow.CloseBattleResultWindows();
        if (e.Act == PointerAct.Click && (e.Button == PointerButton.Right
            || isWay && GlobalConfig.Instance.IsMobile && !ChatInput.IsPhoneTalking && CSCameraManager.Instance.MCam?.IsDragged != true))
            CSCameraManager.Instance.MCam?.OnMouseRightClickedInDungeon(e.Position);
    }

    static IEnumerable<Wait> EverySecond()
    {
        while (true)
        {
            yield return Wait.Seconds(1);
            CSLocalMapViewController.Instance.UpdateDungeonObjects();
        }
    }
}
