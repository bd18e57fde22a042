using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>Finds single commanders of the nation and checks conditions about them.</summary>
public sealed partial class Nation
{
    /// <summary>The commanders in the player's service, in the order in which they were added. Others are in the tavern, for example.</summary>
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

    /// <summary>A random commander in the player's service; null if there is none.</summary>
    public Commander? GetRandomCommander() =>
        CommanderCount is > 0 and var count ? UsableCommanders.ElementAt(Game.Current.Random.Next(count)) : null;

    /// <summary>Finds an item that a commander wears, by its unique id.</summary>
    public ItemComponent? GetItemInCMDByEID(long itemEID) => Find_CommanderInCmdByItemEID(itemEID)?.GetItemByEID(itemEID);

    /// <summary>The id of the commander who wears an item, or -1.</summary>
    public long GetCmdIDInCmdByEID(long itemEID) => Find_CommanderInCmdByItemEID(itemEID)?.CMDID ?? Sentinel.NonSelectedValue;

    public Commander? Find_CommanderInCmdByItemEID(long itemEID)
    {
        foreach (var (_, commander) in Commanders)
        {
            if (commander.GetItemByEID(itemEID) != null)
                return commander;
        }
        return null;
    }

    /// <summary>Whether a commander with this row id is in service who has the required mastery or was evolved.</summary>
    public bool IsOrigindCmdInMyCmdList(long originID, long reqEnchantLevel) =>
        UsableCommanders.Any(commander => commander.OriginCMDID == originID && commander.IsEnchantedTo(reqEnchantLevel));

    /// <summary>Whether there is another commander with the same row id.</summary>
    public bool IsCmdInMyListExcept(long cmdID) =>
        GetCommander(cmdID) is { OriginCMDID: var row } && UsableCommanders.Any(commander => commander.CMDID != cmdID && commander.OriginCMDID == row);

    /// <summary>Whether there is a commander of this grade who isn't locked, see <see cref="CommanderRules.IsLocked"/>.</summary>
    public bool IsNoShadowCmdGradeInMyCmdList(long grade) =>
        UsableCommanders.Any(commander => commander.Grade == grade && !CSVDataParser.Instance.IsLock_Commander(commander.OriginCMDID));

    /// <summary>Whether any version of a commander is in service.</summary>
    public bool IsOrigindCmdFormIDInMyCmdList(long formID) => UsableCommanders.Any(commander => commander.CmdFormID == formID);

    /// <summary>
    /// Whether a commander can be merged: ordinary, not improved, without gear, and not in a formation, in training or already chosen for a merge.
    /// </summary>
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
