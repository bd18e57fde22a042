using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>Checks what the player can do now. If he can't, a message says why.</summary>
static class LordChecks
{
    /// <summary>Whether a commander is free to be sent away.</summary>
    public static bool IsAttachableCommander(this CSPlayer player, long id) => player.GetCommander(id) != null && IsFree(player.WhyBusy(id));

    /// <summary>Whether there is room for more commanders and items.</summary>
    public static bool CheckSlotCount(this CSPlayer player, long cmdAdd, long itemAdd) => IsFree(
        cmdAdd > 0 && player.Amount(_FIN_PC_MAX_CMDSLOT) < cmdAdd + (player.MyNation?.CommanderCount ?? 0) ? "MSYS_COMMANDER_FULL"
        : itemAdd > 0 && player.Amount(_FIN_PC_MAX_ITEMSLOT) < itemAdd + player.ItemCount ? "MSYS_ITEM_FULL"
        : null);

    /// <summary>Whether gear can be changed now. This is not possible during a war or in a dungeon.</summary>
    public static bool IsItemEquipEffect(this CSPlayer player) => IsFree(
        player.CWaringState is CWaringState.CWaringState_Matching or CWaringState.CWaringState_Readying
            || GuildWarFighters.OwnState is GWAR_APPLY_STATE.GWAR_APPLY_STATE_APPLY or GWAR_APPLY_STATE.GWAR_APPLY_STATE_ACCEPT ? "NSYS_NOEQUIP_CWARING"
        : player.PlayerSpecialState != SPECIALSTATE.JewelDun && (player.PlayerSpecialState == SPECIALSTATE.Dungeon || player.CurDunChannelID > 0)
            ? "NSYS_NOEQUIP_INDUNGEON"
        : null) && !CSSupportManager.Instance.IsRequestConsumeMaterial;

    /// <summary>Takes all gear off a commander, if at least one place in the bag stays free afterwards.</summary>
    public static void EquipCancelAll(this CSPlayer player, long id)
    {
        if (player.MyNation is null || player.GetCommander(id) is not { IsEquipedItem: true } commander
            || !IsFree(commander.EquipedItemCount + player.ItemCount >= player.Amount(_FIN_PC_MAX_ITEMSLOT) ? "MSYS_ITEM_FULL" : null))
            return;
        foreach (var item in commander.EquipedItems)
            CSGameConnector.Instance.RequestUnEquipItem(item.ID, id, 0);
    }

    /// <summary>Whether the player can enter another guild's house. Some visits are free; for more, a question asks for gold.</summary>
    public static bool Check_EnterOtherGuildAgit(this CSPlayer player, long guildID)
    {
        var entered = player.Amount(_FIN_PC_LEFTCOUNT_OTHERGAGIT_ENTER);
        if (entered < HouseVisitRules.Free)
            return true;
        if (entered < HouseVisitRules.Most)
            MsgSystem.Ask("GAWSYS_ATTACK_RECHARGE", [guildID], HouseVisitRules.PriceOf(entered), HouseVisitRules.Most - entered);
        else
            MsgSystem.OnMsg("NSYS_ALREADY_OVER_CHANCE");
        return false;
    }

    /// <summary>
    /// Whether an attack can begin. If not, a question says why, and keeps the numbers of the attack for the answer. It doesn't mention what the player can't
    /// change now, such as a drill yard that is too expensive.
    /// </summary>
    public static bool IsAttackState(this CSPlayer player, long type, long par_01 = 0, long par_02 = 0, long par_03 = 0)
    {
        var warning = CanPayForTraining(player) && player.IsUniquPositionByLackTraningGroundBldLv() ? "NSYS_WARNING_NOCMDSTATE_LOWLEVEL"
            : player.IsUniquPositionInLackOfPersonnel() && HasSomebodyAtHome(player) ? "NSYS_WARNING_NOCMDSTATE"
            : player.Amount(_FIN_PC_TROOPS) <= 0 ? "NSYS_WARNING_LACKTROOPS"
            : null;
        if (warning != null)
            MsgSystem.Ask(warning, [type, par_01, par_02, par_03]);
        return warning is null;
    }

    static bool CanPayForTraining(CSPlayer player) =>
        BuildingRules.Price(CSVDataParser.Instance.Tables, GlobalVar.TrainingBuildingID, player.GetBuildingLV(GlobalVar.TrainingBuildingID), 1).Lacking(player) is null;

    static bool HasSomebodyAtHome(CSPlayer player) =>
        player.MyNation?.UsableCommanders.Any(one => !player.IsCMDInAllPos(one.CMDID) && !player.IsTraingingCMD(one.CMDID)) == true;

    static bool IsFree(string? refusal)
    {
        if (refusal != null)
            MsgSystem.OnMsg(refusal);
        return refusal is null;
    }
}
