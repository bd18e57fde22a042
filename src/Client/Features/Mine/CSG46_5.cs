/*
 * Keeps the controls of a mine floor up to date. InitUIManager registers how each part computes
 * its content, and messages to a part make it do so: UpdateHUD refreshes supplies and reputation
 * when the player's values change, and OpenInfoUI hands a troop's ID to the target panel. The
 * panel's parts look the troop up by that ID, so they show nothing for one that is gone, and its
 * buttons read the ID back through Chosen. The health bar is polled by a routine instead, which
 * has to be stopped when the target changes or the panel closes.
 */
using System.Globalization;
using System.Numerics;
using ZPGUIManager;
using static Larkon.Client.Dun_ObjectType;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>The controls around a floor of the mine: the player's supplies, his reputation in the gallery, and the selected troop.</summary>
public sealed class CSG46_5 : MineWindow
{
    const string Name = "g46_5", Target = "g46_5_0_Window", Positions = "TroopsPosition";
    const double UpdateInterval = 0.3;
    const float AbovePrice = 11;

    /// <summary>
    /// The effect on the reputation bar while trust is full. This window creates and destroys it,
    /// so it must be tested with Exists before use.
    /// </summary>
    SceneObject? m_ReputeEffect;

    static CSPlayer Player => CSPlayer.Instance;

    public void OpenInfoUI(long targetTOID) => OnMsg2(UIMessage.UI_UPDATE_PAR_GAMEOBJECT, 0, targetTOID, Target);

    public void CloseInfoUI()
    {
        OnMsg2(UIMessage.UI_DISABLEACTIVE_GAMEOBJECT, 0, 0, Target);
        // Hiding the panel doesn't end the routine, which would otherwise run on until the troop
        // is defeated.
        StopRoutines(nameof(UpdateHP));
    }

    /// <summary>Shows a pulsing mark on the button for letters while there are new ones.</summary>
    public static void UpdateAlarm(bool state)
    {
        var alarm = (UIPrefabManager.Instance.GetUIManager(Name) as CSG46_5)?.GetGameObject("g46_5_2_3_1_Alarm");
        if (alarm?.Get<Widget>() is not { } sign || alarm.Get<AlphaTween>() is not { } pulse)
            return;
        (sign.IsShown, pulse.IsOn) = (state, state);
        // The pulse can stop at any strength, so the sign is put back to where the pulse begins.
        if (!state)
            sign.Alpha = pulse.From;
    }

    /// <summary>
    /// Runs when the player agrees in the dialog that the button beside the orders opens. The
    /// button itself buys nothing.
    /// </summary>
    [DialogAnswer("SYS_RECHARGE_JEWELORDER")]
    static void BuyOrders() => DungeonManager.RequestBuyJewelOrder();

    /// <summary>
    /// Each of these changes refreshes both parts, whichever value has changed.
    /// </summary>
    [OnSerialized(PacketCommandID.PCCOMMAND_GC_UPDATE_HUD_BIN_VAR0)]
    [OnVarChanged(_FIN_REPUTE_VALUE)]
    [OnVarChanged(_FIN_PC_SELF_CALL_UP_LEFT)]
    [OnVarChanged(_FIN_PC_GOLD)]
    [OnVarChanged(_FIN_PC_SILVERCHECK)]
    [OnVarChanged(_FIN_PC_TROOPS)]
    [OnVarChanged(_FIN_PC_FOOD)]
    static void UpdateHUD()
    {
        // While the window isn't active the array is empty, so no message is sent.
        foreach (var part in UIPrefabManager.Instance.IsUIActivate(Name) ? (string[])["g46_5_2_Top", "g46_5_1_0_1_Slider"] : [])
            UIPrefabManager.Instance.SendMsg(Name, UIMessage.UI_UPDATE_IN_CHILDRENS, 0, 0, part);
    }

    protected override void InitUIManager()
    {
        AddValue("g46_5_2_8_Label", (_, _, _) => NameIn("Nation", "NAT_PARTS_STRING", Floor));
        // A negative number of orders is shown as 0.
        AddStore("g46_5_2_0", () => Math.Max(0, Player.MyJewelOrder), () => Player.MyMaxJewelOrder,
            static number => number.ToString(CultureInfo.InvariantCulture));
        AddStore("g46_5_2_1", () => Player.Amount(_FIN_PC_TROOPS), () => Player.MaxCallUpCount, TopBar.GetCommaNumberK);
        AddStore("g46_5_2_2", () => Player.Amount(_FIN_PC_FOOD), () => Player.MaxFood, TopBar.GetCommaNumberK);
        AddValue("g46_5_2_5_1_Label", (_, _, _) => CSUtils.GetString_Currency(Player.Amount(_FIN_PC_GOLD)));
        AddValue("g46_5_2_6_1_Label", (_, _, _) => CSUtils.GetString_Currency(Player.Amount(_FIN_PC_SILVERCHECK)));
        AddText("g46_5_2_4_0_Label", "CSG46_5__3");
        AddText("g46_5_2_3_3_Label", "CSG46_5__4");
        AddText("g46_5_1_0_0_3_Name", "CSG46_5__5");
        AddText("g46_5_1_1_1_Label", "CSG46_5__6");
        EventButtonAdder("g46_5_2_0_0_Btn", () =>
            MsgSystem.OnMsg("SYS_RECHARGE_JEWELORDER", Player.ReqGoldJewelOrder, MineRules.OrdersAtOnce));
        EventButtonAdder("g46_5_2_1_0_Btn", () =>
        {
            HudMenu.CloseSubMenus();
            BarracksWindow.Open_5390_WIN_Barracks();
        });
        EventButtonAdder("g46_5_2_3_0_Btn", LetterBox.OpenOrCloseLetters);
        EventButtonAdder("g46_5_2_4_LeaveBtn", DungeonManager.RequestLeaveJewelDun);
        AddReputation();
        AddTarget();
        AddOwn("g46_5_1_Window", (_, _) => LeaveRoomForPortrait());
        EventButtonAdder("g46_5_1_1_AutoSelectBtn", () =>
        {
            // The selection is freed before another troop is sought.
            CSLocalMapViewController.Instance.FreeSelectObject();
            CSLocalMapViewController.Instance.SelectOtherNPC();
        });
    }

    protected override void OnDestroyed()
    {
        if (m_ReputeEffect.Exists())
            m_ReputeEffect.Destroy();
    }

    /// <summary>Moves two parts down on phones, where the player's portrait is in this corner.</summary>
    void LeaveRoomForPortrait()
    {
        // The new places are absolute, so the parts don't move further when this runs again.
        if (!GlobalConfig.Instance.IsMobile)
            return;
        GetGameObject("g46_5_2_8_Label")!.Get<Widget>()!.Place(new Rect(20, 106, 166, 28));
        GetGameObject("g46_5_1_Window")!.Get<Widget>()!.Place(new Rect(12, 136, 330, 66));
    }

    /// <summary>
    /// Adds the label and the bar of one supply. Held and room are functions, so each update reads
    /// the current numbers instead of those from the start.
    /// </summary>
    void AddStore(string part, Func<long> held, Func<long> room, Func<long, string> write)
    {
        AddValue(part + "_2_Label", (_, _, _) => $"{write(held())}/{write(room())}");
        // The cast keeps the fraction: 30 of 120 gives 0.25. A room of 0 counts as 1, which avoids
        // a division by zero.
        AddBar(part + "_3_Progress", () => (float)held() / Math.Max(1, room()));
    }

    void AddReputation()
    {
        AddImage("g46_5_1_0_0_1_Icon", _ => CSVDataParser.Instance.GetStringData("NationGroup", "NATG_IMG_REPUTE", Gallery) is { Length: > 1 } picture
            ? "SecondBundles/Img/JewelNation/DescImg/" + picture : null);
        // The fraction is cut off, not rounded, so 99.9 is shown as 99%.
        AddValue("g46_5_1_0_1_2_Value", (_, _, _) => $"{(int)(TrustOf(Gallery) / (float)MineRules.FullTrust * 100)}%");
        AddOwn("g46_5_1_0_1_Slider", (bar, _) =>
        {
            if (Floor <= 0)
                return;
            bar.Get<ProgressBar>()!.Value = TrustOf(Gallery) / (float)MineRules.FullTrust;
            // This runs on every update, so Exists keeps a second effect from being laid over the
            // first. If trust falls below full again, the effect is removed.
            if (HasFullTrust(Gallery) && !m_ReputeEffect.Exists())
                m_ReputeEffect = CSEffectManager.OnPlay("Effect/Environment/IconHighlight/eff_timepvp_icon", Vector3.Zero, bar);
            else if (!HasFullTrust(Gallery) && m_ReputeEffect.Exists())
                m_ReputeEffect.Destroy();
        });
        EventButtonAdder("g46_5_1_0_0_0_BG", () =>
        {
            if (Floor <= 0)
                return;
            MsgSystem.OnMsg(HasFullTrust(Gallery) ? "TEXTBOX_DUNGEON_REPUTE_MAX" : "TEXTBOX_DUNGEON_REPUTE");
            // Full trust changes the message and also brings up the horn stone.
            if (HasFullTrust(Gallery))
                JewelDungeonMapManager.ShowHornStone();
        });
    }

    void AddTarget()
    {
        // The mine's own troops have their commander in the position table, while a player's
        // leader comes from his own data. Other kinds pass 0 to Portrait.
        AddValue("g46_5_0_1_1_Icon", (_, id, _) => Find(id) is not { } troop ? ControlContent.Nothing : Portrait(KindOf(troop) switch
        {
            Dun_ObjectType_NPC => Cell(Positions, "TPOS_GENERAL_CMD", PositionOf(troop)),
            Dun_ObjectType_Player => CSPlayer.Instance.GetPlayerInfo(troop.GetAID()).NormalData.GetVarValue(_FIN_PC_LEADER_ORI_CMDID),
            _ => 0,
        }));
        AddValue("g46_5_0_3_Name", (_, id, _) => Find(id) is not { } troop ? "" : KindOf(troop) switch
        {
            Dun_ObjectType_NPC => NameIn(Positions, "TPOS_STRING", PositionOf(troop)),
            Dun_ObjectType_Player => ControlContent.Typed(CSUsersInfo.Instance.GetPlayerName(troop.GetAID())),
            _ => "",
        });
        AddOwn("g46_5_0_5_HP", (_, id) =>
        {
            // Stopping comes first, even if the new troop isn't found. Otherwise the routine of
            // the previous troop would go on writing to the same bar.
            StopRoutines(nameof(UpdateHP));
            if (Find(id) is { } troop && KindOf(troop) is Dun_ObjectType_Player or Dun_ObjectType_NPC)
                Run(UpdateHP(id), nameof(UpdateHP));
        });
        // Only attacks on the mine's own troops cost orders. The price needs a second line.
        AddValue("g46_5_0_6_0_Name", (label, id, _) =>
        {
            var isNative = Find(id) is { } troop && KindOf(troop) == Dun_ObjectType_NPC;
            label.LocalPosition = label.LocalPosition with { Y = isNative ? AbovePrice : 0 };
            return Local("CSG46_5__1");
        });
        AddText("g46_5_0_7_0_Name", "CSG46_5__2");
        AddOwn("g46_5_0_6_1_Icon", (icon, id) => icon.Get<Picture>()!.IsShown = Find(id) is { } troop && KindOf(troop) == Dun_ObjectType_NPC);
        AddValue("g46_5_0_6_2_Count", (_, id, _) => Find(id) is { } troop && KindOf(troop) == Dun_ObjectType_NPC
            ? $"{Cell(Positions, "TPOS_NEED_ORDER", PositionOf(troop))}" : "");
        EventButtonAdder("g46_5_0_6_AttackBtn", () => Attack(Chosen));
        EventButtonAdder("g46_5_0_7_InfoBtn", () => Tell(Chosen));
    }

    /// <summary>
    /// The target's ID is kept only as the key of the attack button, which the panel's last update
    /// has set. The info button uses it too.
    /// </summary>
    long Chosen => UIContents.KeyOf(GetGameObject("g46_5_0_6_AttackBtn")!);

    static void Attack(long id)
    {
        // The panel can outlast its troop, so one that is gone or dead is refused here, as is any
        // object that is neither a player nor one of the mine's own troops.
        if (Find(id) is not { PreBatlleState: not DunTObjBattleState.DunTObjBattleState_Dead } troop
            || KindOf(troop) is not (Dun_ObjectType_Player or Dun_ObjectType_NPC))
            return;
        // With 2 orders and a price of 3, only the message appears. Exactly 3 orders are enough,
        // and attacks on players skip this test.
        if (KindOf(troop) == Dun_ObjectType_NPC && CSPlayer.Instance.MyJewelOrder < Cell(Positions, "TPOS_NEED_ORDER", PositionOf(troop)))
            MsgSystem.OnMsg("SYS_DUNGEON_NOSUPPRESS");
        else
            CSLocalMapViewController.Instance.RequestAttackInDungeon(id);
    }

    /// <summary>
    /// Unlike Attack, this also works for a dead troop as long as it can still be found.
    /// </summary>
    static void Tell(long id)
    {
        if (Find(id) is not { } troop)
            return;
        if (KindOf(troop) == Dun_ObjectType_NPC)
            GoToWarWindow.OpenAssetUI_5292_WIN_GoToWarEnemyCorps(troop.GetVarValue(_FIN_TROOPOBJ_NID), PositionOf(troop));
        else if (troop.IsPlayer())
            UserInfoWindow.Instance.Request_OtherPlayerInfo(troop.GetAID(), FormationType.OFFENSE);
    }

    /// <summary>Updates the bar of the selected troop until it is defeated.</summary>
    IEnumerable<Wait> UpdateHP(long targetTOID)
    {
        // Without the troop or the bar there is nothing to update, and the routine ends at once.
        if (Find(targetTOID) is not { } troop || GetGameObject("g46_5_0_5_HP")?.Get<ProgressBar>() is not { } bar)
            yield break;
        while (troop.PreBatlleState != DunTObjBattleState.DunTObjBattleState_Dead)
        {
            // The value is a percentage, so 45 fills the bar to 0.45.
            bar.Value = troop.GetVarValue(_FIN_TROOPOBJ_HP) / 100f;
            yield return Wait.Seconds(UpdateInterval);
        }
        // The last value read before the defeat may have been above 0.
        bar.Value = 0;
    }

    static DunTroopsObject? Find(long id) => DungeonManager.Instance.GetDunTroopsObject(id);

    static Dun_ObjectType KindOf(DunTroopsObject troop) => (Dun_ObjectType)troop.GetVarValue(_FIN_TROOPOBJ_TYPE);

    static long PositionOf(DunTroopsObject troop) => troop.GetVarValue(_FIN_TROOPOBJ_TPOSID);
}
