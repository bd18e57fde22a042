using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>Questions about the commanders of the realm, one by one.</summary>
public sealed partial class Nation
{
    /// <summary>Those who serve, in the order in which they came. Others wait elsewhere, such as in the tavern.</summary>
    public IEnumerable<Commander> UsableCommanders
    {
        get
        {
            foreach (var (_, commander) in Commanders)
            {
                if (commander.IsUsable)
                    yield return commander;
            }
        }
    }

    public int CommanderCount => UsableCommanders.Count();

    public Commander? GetCommander(long id) => Commanders[id];

    /// <summary>Any of those who serve, or none when there is nobody.</summary>
    public Commander? GetRandomCommander() =>
        CommanderCount is > 0 and var count ? UsableCommanders.ElementAt(Game.Current.Random.Next(count)) : null;

    /// <summary>The worn item with this id of its own.</summary>
    public ItemComponent? GetItemInCMDByEID(long itemEID) => Find_CommanderInCmdByItemEID(itemEID)?.GetItemByEID(itemEID);

    /// <summary>The id of the commander who wears an item, or -1.</summary>
    public long GetCmdIDInCmdByEID(long itemEID) => Find_CommanderInCmdByItemEID(itemEID)?.CMDID ?? Sentinel.NonSelectedValue;

    /// <summary>The commander who wears an item.</summary>
    public Commander? Find_CommanderInCmdByItemEID(long itemEID)
    {
        foreach (var (_, commander) in Commanders)
        {
            if (commander.GetItemByEID(itemEID) != null)
                return commander;
        }
        return null;
    }

    /// <summary>Whether somebody of a row serves with so much mastery, or has outgrown that.</summary>
    public bool IsOrigindCmdInMyCmdList(long originID, long reqEnchantLevel) =>
        IsOrigindCmdInMyCmdListExcept_Evolution(originID, reqEnchantLevel, 0);

    /// <inheritdoc cref="IsOrigindCmdInMyCmdList"/>
    bool IsOrigindCmdInMyCmdListExcept_Evolution(long originID, long reqEnchantLevel, long exceptID) =>
        UsableCommanders.Any(one => one.CMDID != exceptID && one.OriginCMDID == originID && one.IsEnchantedTo(reqEnchantLevel));

    /// <summary>Whether somebody else of the same row serves.</summary>
    public bool IsCmdInMyListExcept(long cmdID) =>
        GetCommander(cmdID) is { OriginCMDID: var row } && UsableCommanders.Any(one => one.CMDID != cmdID && one.OriginCMDID == row);

    /// <summary>Whether somebody of a grade serves who is not held back.</summary>
    public bool IsNoShadowCmdGradeInMyCmdList(long grade) =>
        UsableCommanders.Any(one => one.Grade == grade && !CSVDataParser.Instance.IsLock_Commander(one.OriginCMDID));

    /// <summary>Whether any version of a commander serves.</summary>
    public bool IsOrigindCmdFormIDInMyCmdList(long formID) => UsableCommanders.Any(one => one.CmdFormID == formID);

    /// <summary>Whether a commander may go into a merge: an ordinary one, as he came, without gear, place or task.</summary>
    public bool IsMixable(Commander commander) =>
        !MasteryRules.Stubborn.Contains(commander.OriginCMDID)
        && !CSVDataParser.Instance.IsLock_Commander(commander.OriginCMDID)
        && commander is { IsEquipedItem: false, EnchantLevel: < 1, EvolutionStep: < 1, Grade: < 10 }
        && !TalentRules.IsPeerless(commander)
        && commander.GetVarValue(_FIN_CMD_INTPAR2) < 1
        && !CSPlayer.Instance.IsAlreadyAddedOnMix(commander.CMDID)
        && !IsTraingingCMD(commander.CMDID)
        && !IsCMDInAllPos(commander.CMDID);
}
