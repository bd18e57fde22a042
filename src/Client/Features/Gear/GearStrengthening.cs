using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;
using static ZPGUIManager.BagWindow;
using static ZPGUIManager.GUIManager;
using static ZPGUIManager.Smithy;
using static ZPGUIManager.StrengthenGear;

namespace ZPGUIManager;

/// <summary>The smith strikes: once, or again and again until he is told to stop, or can't.</summary>
sealed class GearStrengthening : WindowCode<GearStrengthening>
{
    public bool isAutoStrengthen;

    void ButtonClicked_5366_BTN_BuildUp(PnxButton button)
    {
        if (StrengthenGearWindow.Instance.IsRequestStrengthen || button.ParentWindow is not { } window || StrengthenGearWindow.Get5366_BOX_Item(window) is not { } item)
            return;
        if (!CheckAbleStrengthen(item))
        {
            StopAutoStrengthen(window);
            return;
        }
        (button.Enabled, StrengthenGearWindow.Instance.IsRequestStrengthen) = (false, true);
        Sounds.PlayOnce("Effect/UI2/e_upgrade");
        if (!isAutoStrengthen)
            Shine(window, "5366_BOX_EffectAni", SecondsOfStrike);
        window.Run(Strike(window, item.EID));
    }

    IEnumerable<Wait> Strike(PnxWindow window, long item)
    {
        var goesOn = false;
        try
        {
            yield return Wait.Seconds(isAutoStrengthen ? SecondsBetweenStrikes : SecondsOfStrike);
        }
        finally
        {
            // Who closes the window has ordered this strike all the same.
            goesOn = StrikeOnce(item);
        }
        while (goesOn && isAutoStrengthen)
        {
            yield return Wait.Seconds(SecondsBetweenStrikes);
            goesOn = isAutoStrengthen && StrikeOnce(item);
        }
        StrengthenGearWindow.Instance.IsRequestStrengthen = false;
        if (isAutoStrengthen)
            StopAutoStrengthen(window);
        // An answer shows everything anew. One that is lost must not leave the smith waiting.
        if (goesOn)
            yield return Wait.Seconds(SecondsUntilLost);
        StrengthenGearWindow.Instance.Update_5366_GRP_StrengthenGearLayer(window);
    }

    static bool StrikeOnce(long item)
    {
        if (Player.GetItemByEID(0, item) is not { } piece || !CheckAbleStrengthen(piece))
            return false;
        Smithy.Ask(piece, PCCOMMAND_CG_REQUEST_STRENGTH_ITEM_PAR2, PCCOMMAND_CG_REQUEST_STRENGTH_ITEMINCMD_PAR2);
        Player.CheckSpecialQuestComplete(Deed.StrengthenGear);
        return true;
    }

    /// <summary>Whether the smith can take the next step; the player is told when not.</summary>
    static bool CheckAbleStrengthen(ItemComponent item)
    {
        var (steps, market) = (item.GetCount(_FIN_ITEM_CUR_ENCHANT), Player.GetBuildingLV(GameConstants.StoreBuildingID));
        var refusal = steps >= CSItemBasicInfo.Instance.GetMaxEnchantLevelOfItem(item) ? "NSYS_ITEM_LIMIT_ENCHANT"
            : steps >= ItemRules.GetMarketLimit(market, item.GetCount(_FIN_ITEM_TRANSCEND_LEVEL)) ? "NSYS_BUILDUP_SHOPLV"
            : Player.GetPlayerData(0, _FIN_PC_SILVER) < PriceOfStep(item) ? "NSYS_BUILDUP_NOSILVER"
            : null;
        if (refusal != null)
            MsgSystem.OnMsg(refusal);
        return refusal is null;
    }

    void Changed_5366_TGL_AutoBuild(PnxToggle toggle)
    {
        if (toggle.ParentWindow is not { } window)
            return;
        isAutoStrengthen = toggle.Value;
        window.SetHidableControl<PnxGroup>("5366_GRP_AutoEnable", isAutoStrengthen);
        window.SetHidableControl<PnxGroup>("5366_GRP_AutoDisable", !isAutoStrengthen);
        if (StrengthenGearWindow.Get5366_BOX_Item(window) is { } item)
            GearExtras.ShowExtras(window, item);
        GearLessons.PointInSmithy(window);
    }

    static void StopAutoStrengthen(PnxWindow window)
    {
        if (window.GetControlByType<PnxToggle>("5366_TGL_AutoBuild") is { Value: true } toggle)
            toggle.Value = false;
    }

    [OnCommand(PCCOMMAND_GC_RESULT_STRENGTH_PAR2)]
    static void OnReceive_Result_Strength(long isSuccess)
    {
        if (FindGUIWindow(StrengthenGearPath) is not { } window)
            return;
        var seconds = StrengthenGearWindow.Instance.IsRequestStrengthen ? 0.4f : 0.6f;
        Sounds.PlayOnce(isSuccess != 0 ? "Effect/UI2/e_upgrade_success" : "Effect/UI2/e_upgrade_fail");
        ShowResult(window, isSuccess != 0 ? "5366_LBL_ResultSuccessful" : "5366_LBL_ResultFailed", seconds);
        if (isSuccess != 0)
            Shine(window, "5366_BOX_EffectAniCom", seconds);
        StrengthenGearWindow.Instance.Update_5366_GRP_StrengthenGearLayer(window);
    }
}

/// <summary>How long the smith takes, and how he is asked.</summary>
static class Smithy
{
    public const float SecondsOfStrike = 1.5f;
    public const float SecondsBetweenStrikes = 0.8f;

    /// <summary>No answer takes longer.</summary>
    public const float SecondsUntilLost = 3;

    public static void Ask(ItemComponent item, int inBag, int worn, params ReadOnlySpan<long> more)
    {
        var (command, whose, which) = Address(item, inBag, worn);
        CSGameConnector.Instance.Request(command, [whose, which, .. more]);
    }

    /// <summary>Some requests come in one piece.</summary>
    public static void AskInOne(ItemComponent item, int inBag, int worn)
    {
        var (command, whose, which) = Address(item, inBag, worn);
        CSGameConnector.Instance.SendSerialized(command, whose, which);
    }

    public static void Shine(PnxWindow window, string light, float seconds)
    {
        if (window.GetControlByType<PnxAniBox>(light) is not { } box)
            return;
        box.StartBoxAni();
        box.DelayStopBoxAni(seconds);
    }

    public static void ShowResult(PnxWindow window, string label, float seconds)
    {
        foreach (var result in Results)
            window.SetHidableControl<PnxLabel>(result, result == label);
        window.SetDelayHidableControl<PnxLabel>(label, false, seconds);
    }

    /// <summary>Requests know gear of the bag by its place, and worn gear by whoever wears it.</summary>
    static (int Command, long Whose, long Which) Address(ItemComponent item, int inBag, int worn) =>
        GUIManager.Player.Find_CmdIDbyItemEID_Me(item.EID) is > 0 and var wearer
            ? (worn, wearer, (long)CSItemBasicInfo.Instance.GetItemType(item.ID))
            : (inBag, item.ID, item.Index);
}
