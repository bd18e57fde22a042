/*
 * Strengthens gear in a coroutine. A click checks the item, sets IsRequestStrengthen and starts
 * Strike, which sends a request, waits until it is done and, while IsAutoStrengthen is set, sends
 * the next. The results arrive separately in OnReceive_Result_Strength, which shows them and
 * updates the layer. IsRequestStrengthen stays set until Strike ends, so that a second click can't
 * start another run.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace ZPGUIManager;

/// <summary>Strengthens the selected gear once, or repeatedly until the player stops it or the next step is impossible.</summary>
sealed class GearStrengthening : WindowCode<GearStrengthening>
{
    const float SecondsToRead = 0.6f;

    /// <summary>Whether strengthening is repeated until the player stops it.</summary>
    public bool IsAutoStrengthen { get; set; }

    void ButtonClicked_5366_BTN_BuildUp(PnxButton button)
    {
        if (StrengthenGearWindow.Instance.IsRequestStrengthen || button.ParentWindow is not { } window
            || StrengthenGearWindow.Get5366_BOX_Item(window) is not { } item)
            return;
        if (!CheckAbleStrengthen(item))
        {
            // Without this the toggle would stay on although no series is running.
            StopAutoStrengthen(window);
            return;
        }
        (button.Enabled, StrengthenGearWindow.Instance.IsRequestStrengthen) = (false, true);
        Sounds.PlayOnce("Effect/UI2/e_upgrade");
        if (!IsAutoStrengthen)
            Smithy.Shine(window, "5366_BOX_EffectAni", Smithy.SecondsOfStrike);
        // Strike gets the EID, not the item, so that each step looks up the item's present state.
        window.Run(Strike(window, item.EID, new Wish(button.Name, button.VarKeyValue)));
    }

    IEnumerable<Wait> Strike(PnxWindow window, long item, Wish wish)
    {
        var goesOn = false;
        try
        {
            yield return Wait.Seconds(IsAutoStrengthen ? Smithy.SecondsBetweenStrikes : Smithy.SecondsOfStrike);
        }
        finally
        {
            // The player has ordered this step. It must also be sent if the window is closed before.
            UnderWay.Instance.Do(wish, () => goesOn = StrikeOnce(item));
        }
        // StrikeOnce has set goesOn in the callback above. If it refused the first step, the loop
        // is skipped and only the clearing up remains.
        while (goesOn)
        {
            yield return UnderWay.Instance.UntilDone();
            if (IsAutoStrengthen)
            {
                yield return Wait.Seconds(Smithy.SecondsBetweenStrikes);
                // While a message is open, the player can't stop the series.
                yield return Wait.Until(() => !PnxFormsManager.Instance.IsModalWindowOpened);
            }
            // IsAutoStrengthen is read again after the waits, so switching the toggle off in the
            // meantime ends the series before another request is sent.
            goesOn = IsAutoStrengthen && StrikeOnce(item);
        }
        if (StrengthenGearWindow.Instance.HasNext)
            yield return Wait.Seconds(SecondsToRead);
        // ShowExtras disables its buttons while either flag is set, so both are cleared before the
        // layer is updated and the next gear is laid.
        StrengthenGearWindow.Instance.IsRequestStrengthen = false;
        if (IsAutoStrengthen)
            StopAutoStrengthen(window);
        StrengthenGearWindow.Instance.Update_5366_GRP_StrengthenGearLayer(window);
        StrengthenGearWindow.Instance.LayNext(window);
    }

    static bool StrikeOnce(long item)
    {
        // Checked before each step, because the last one may have changed the steps and the
        // silver.
        if (Player.GetItemByEID(0, item) is not { } piece || !CheckAbleStrengthen(piece))
            return false;
        Smithy.Ask(piece, PCCOMMAND_CG_REQUEST_STRENGTH_ITEM_PAR2, PCCOMMAND_CG_REQUEST_STRENGTH_ITEMINCMD_PAR2);
        Player.CheckSpecialQuestComplete(Deed.StrengthenGear);
        return true;
    }

    /// <summary>Whether the next step is possible. If not, a message says why.</summary>
    static bool CheckAbleStrengthen(ItemComponent item)
    {
        var refusal = Refusal(item);
        if (refusal != null)
            MsgSystem.OnMsg(refusal);
        return refusal is null;
    }

    /// <summary>The message that says why the next step is impossible, or null.</summary>
    public static string? Refusal(ItemComponent item)
    {
        var (steps, market) = (item.GetCount(_FIN_ITEM_CUR_ENCHANT), Player.GetBuildingLV(GameConstants.StoreBuildingID));
        // The first obstacle found is the one reported. With 10 steps, an item maximum of 15 and a
        // market limit of 10, the message is about the market even if silver is short too. Silver
        // equal to the price is enough.
        return steps >= CSItemBasicInfo.Instance.GetMaxEnchantLevelOfItem(item) ? "NSYS_ITEM_LIMIT_ENCHANT"
            : steps >= ItemRules.GetMarketLimit(market, item.GetCount(_FIN_ITEM_TRANSCEND_LEVEL)) ? "NSYS_BUILDUP_SHOPLV"
            : Player.Amount(_FIN_PC_SILVER) < Smithy.PriceOfStep(item) ? "NSYS_BUILDUP_NOSILVER"
            : null;
    }

    void Changed_5366_TGL_AutoBuild(PnxToggle toggle)
    {
        if (toggle.ParentWindow is not { } window)
            return;
        // Set before the calls below, because ShowExtras reads it.
        IsAutoStrengthen = toggle.Value;
        window.SetHidableControl<PnxGroup>("5366_GRP_AutoEnable", IsAutoStrengthen);
        window.SetHidableControl<PnxGroup>("5366_GRP_AutoDisable", !IsAutoStrengthen);
        if (StrengthenGearWindow.Get5366_BOX_Item(window) is { } item)
            GearExtras.ShowExtras(window, item);
        GearLessons.PointInSmithy(window);
    }

    static void StopAutoStrengthen(PnxWindow window)
    {
        // Goes through the toggle, because its handler sets IsAutoStrengthen and switches the two
        // groups with it.
        if (window.GetControlByType<PnxToggle>("5366_TGL_AutoBuild") is { Value: true } toggle)
            toggle.Value = false;
    }

    [OnCommand(PCCOMMAND_GC_RESULT_STRENGTH_PAR2)]
    static void OnReceive_Result_Strength(long isSuccess)
    {
        // Strike sends its first request even if the window is closed, so a result can arrive
        // without a window.
        if (FindGUIWindow(StrengthenGearWindow.Path) is not { } window)
            return;
        // In a series the result is shown for 0.4 seconds instead of 0.6.
        var seconds = Instance.IsAutoStrengthen ? 0.4f : SecondsToRead;
        Sounds.PlayOnce(isSuccess != 0 ? "Effect/UI2/e_upgrade_success" : "Effect/UI2/e_upgrade_fail");
        StrengthenGearWindow.ShowResult(window, isSuccess != 0 ? "5366_LBL_ResultSuccessful" : "5366_LBL_ResultFailed", seconds);
        if (isSuccess != 0)
            Smithy.Shine(window, "5366_BOX_EffectAniCom", seconds);
        StrengthenGearWindow.Instance.Update_5366_GRP_StrengthenGearLayer(window);
    }
}
