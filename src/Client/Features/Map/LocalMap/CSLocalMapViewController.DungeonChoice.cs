/*
 * Keeps the id of one selected troop, together with its ring and its window. Clicks, the tab key
 * and automatic attacks all select through OnDunObjectLeftClicked, which first undoes the old
 * selection with FreeSelectObject. Leaving the dungeon or deleting the selected troop's object
 * also ends in FreeSelectObject.
 */
using System.Numerics;
using ZPGUIManager;

namespace Larkon.Client;

/// <summary>Selects a troop in a dungeon: puts a ring around it and opens a window about it.</summary>
public sealed partial class CSLocalMapViewController
{
    const string Ring = "Utils/SELECT_02/";

    /// <summary>
    /// A greater Z is farther away, so 0.01 puts the ring just behind the troop.
    /// </summary>
    static readonly Vector3 RingBelowFeet = new(0, 0.5f, 0.01f);

    /// <summary>The id of the selected troop; 0 for none.</summary>
    public long SelectObectID { get; private set; }

    [OnSpriteClicked(SpriteObjectType.SPOT_DungeonTObj)]
    void OnDunObjectLeftClicked(long id)
    {
        // Must come before the new id is stored, because it resets SelectObectID to 0.
        FreeSelectObject();
        SelectObectID = id;
        // The id is already stored here, so the player's own troop, a shield or a cleared troop
        // stays selected, but without ring or window.
        if (DungeonManager.Instance.GetDunTroopsObject(id) is not { IsClear: false } troop
            || troop.IsMyPlayer() || troop.IsShield() || GetInDunObject(troop) is not { } shown)
            return;
        // In the mine no troop counts as the player's own, so the ring there is Select_02 even for
        // the same team.
        var isOwn = !IsInMine && DungeonManager.Instance.IsSameTeamObject(id);
        if (!IsCalledByBell(troop))
            CSCharacterObjectInfoManager.Instance.AttatchSprite(shown, Ring + (isOwn ? "Select_01" : "Select_02"), RingBelowFeet);
        if (IsInMine)
            ShowChosenInMine(troop);
        else if (CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_Guild_House)
            ShowChosenInYard(troop);
        else if (DungeonManager.Instance.GetDefaultDungeonType() == DUNGEON_TYPE.DUNGEON_TYPE_GWAR)
            GuildWarTroops.OpenGWarSelectInfo(troop);
        else if (isOwn)
            TroopWindows.Open_5537_WIN_DunCmdInfo(id);
        else
            TroopWindows.Open5538_WIN_DunEnemyInfo(id);
    }

    static void ShowChosenInYard(DunTroopsObject troop)
    {
        if (troop.IsRaidBoss())
            YardTroops.Open_5912_WIN_RaidBossInfo(troop.GetID());
        else
            YardTroops.Open_5905_WIN_AWarSelectInfo(troop.GetID());
    }

    /// <summary>Shows a ring around the troop under the pointer if it can be attacked.</summary>
    static void OnDunObejctMouseEnter(DunTroopsObject troop, CSObjectSprite shown, bool isOn)
    {
        // With a key of its own, this ring can come and go without touching the ring of the
        // selected troop, which may use the same picture.
        const string pointed = "Pointed";
        CSCharacterObjectInfoManager.Instance.DeleteSpriteObject(pointed);
        if (isOn && !troop.IsClear && !troop.IsMyPlayer() && (IsInMine || !DungeonManager.Instance.IsSameTeamObject(troop.GetID())))
            CSCharacterObjectInfoManager.Instance.AttatchSprite(shown, Ring + "Select_02", RingBelowFeet, pointed);
    }

    public void FreeSelectObject()
    {
        if (SelectObectID > 0)
        {
            // Which window was opened isn't remembered, so each kind is closed.
            TroopWindows.DeleteNormalDunInfoUI();
            YardTroops.Delete_5905_WIN_AWarSelectInfo();
            YardTroops.Delete_5912_WIN_RaidBossInfo();
            ForgetChosenInMine();
            GuildWarTroops.DeleteGWarInfoUI();
            // These rings have no key of their own and are deleted by path, both of them, because
            // the one in use isn't stored.
            foreach (var ring in (string[])["Select_01", "Select_02"])
                CSCharacterObjectInfoManager.Instance.DeleteSpriteObject(Ring + ring);
        }
        SelectObectID = 0;
    }

    /// <summary>The tab key selects the next enemy.</summary>
    [On<MapFrame>]
    void CheckKeyOfChoice()
    {
        if (Game.Current.Input.WasPressed(Key.Tab) && Game.Current.Router.Typing is null
            && DungeonManager.Instance.GetDefaultDungeon() != null)
            SelectOtherNPC();
    }

    /// <summary>Selects the nearest enemy in reach. If there is none, selects the same troop again.</summary>
    public void SelectOtherNPC()
    {
        // With troop 42 selected and nobody near, 42 is selected again and its window reopens.
        // With nothing selected the result is 0, and only the message appears.
        var nearest = DungeonManager.Instance.GetNearestDunTroopsObject(SelectObectID)?.GetID() ?? SelectObectID;
        if (nearest > 0)
            OnDunObjectLeftClicked(nearest);
        else
            MsgSystem.OnMsg("TEXTBOX_Nobody_Near");
    }
}
