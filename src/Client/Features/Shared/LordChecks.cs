using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>What the player can do now. When he can't, he is told why.</summary>
static class LordChecks
{
    /// <summary>Whether a commander has nothing to do, so that he can be sent away.</summary>
    public static bool IsAttachableCommander(this CSPlayer player, long id) => player.GetCommander(id) != null && IsFree(player.WhyBusy(id));

    /// <summary>Whether there is room for more commanders and items.</summary>
    public static bool CheckSlotCount(this CSPlayer player, long cmdAdd, long itemAdd) => IsFree(
        cmdAdd > 0 && player.Amount(_FIN_PC_MAX_CMDSLOT) < cmdAdd + (player.MyNation?.CommanderCount ?? 0) ? "MSYS_COMMANDER_FULL"
        : itemAdd > 0 && player.Amount(_FIN_PC_MAX_ITEMSLOT) < itemAdd + player.ItemCount ? "MSYS_ITEM_FULL"
        : null);

    /// <summary>Whether gear can be changed now: a war or a dungeon forbids it.</summary>
    public static bool IsItemEquipEffect(this CSPlayer player) => IsFree(
        player.CWaringState is CWaringState.CWaringState_Matching or CWaringState.CWaringState_Readying
            || GuildWarFighters.OwnState is GWAR_APPLY_STATE.GWAR_APPLY_STATE_APPLY or GWAR_APPLY_STATE.GWAR_APPLY_STATE_ACCEPT ? "NSYS_NOEQUIP_CWARING"
        : player.PlayerSpecialState != SPECIALSTATE.JewelDun && (player.PlayerSpecialState == SPECIALSTATE.Dungeon || player.CurDunChannelID > 0)
            ? "NSYS_NOEQUIP_INDUNGEON"
        : null) && !CSSupportManager.Instance.IsRequestConsumeMaterial;

    /// <summary>Takes everything off a commander, if the bag has room for it.</summary>
    public static void EquipCancelAll(this CSPlayer player, long id)
    {
        if (player.MyNation is null || player.GetCommander(id) is not { IsEquipedItem: true } commander
            || !IsFree(commander.EquipedItemCount + player.ItemCount >= player.Amount(_FIN_PC_MAX_ITEMSLOT) ? "MSYS_ITEM_FULL" : null))
            return;
        foreach (var item in commander.EquipedItems)
            CSGameConnector.Instance.RequestUnEquipItem(item.ID, id, 0);
    }

    /// <summary>Whether the player may enter another guild's house: five times free, twenty more for gold, which a question asks for.</summary>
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
    /// Whether an attack can begin. When not, a question tells why; the answer finds the attack's numbers in it. Nobody is asked about a drill yard
    /// that he can't pay for now, nor about places for which he has nobody.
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
