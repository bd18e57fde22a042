using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>The war of the countries, as the player sees it.</summary>
public enum CWaringState
{
    /// <summary>He fights, or the server looks for an enemy.</summary>
    CWaringState_Matching,
    /// <summary>He has joined and rests.</summary>
    CWaringState_Readying,
    /// <summary>It goes on without him.</summary>
    CWaringState_Idle,
    /// <summary>There is none.</summary>
    CWaringState_Default,
}

/// <summary>The player's country, and how the wars stand for the player.</summary>
public sealed partial class CSPlayer
{
    public CWaringState CWaringState =>
        GlobalInfo.Instance.GetVarValue(_FIN_GLO_CWARING) != 1 ? CWaringState.CWaringState_Default
        : Amount(_FIN_PC_CWAR_JOINING) != 1 ? CWaringState.CWaringState_Idle
        : Amount(_FIN_PC_CWAR_MATCHING) != 1 ? CWaringState.CWaringState_Readying
        : CWaringState.CWaringState_Matching;

    public bool IsFreewarIng => GlobalInfo.Instance.GetVarValue(_FIN_GLO_FREEWARSTATE) == 1;

    /// <summary>Whether the player has entered the tourney.</summary>
    public bool IsWaitingPVP => Amount(_FIN_PC_REQ_PVP) > 0;

    /// <summary>Whether he joins the war of the countries and the tourney by himself.</summary>
    public bool IsCWarFreewarAutoOption => Amount(_FIN_PC_AUTO_CWAR_FREEWAR_OPTION) > 0;

    /// <summary>The player's country, 1 to 3, or 4 for none.</summary>
    public long MyCountryID => Amount(_FIN_PC_COUNTRY) is >= GlobalVar.CONST_COUNTRY_YUI and <= GlobalVar.CONST_COUNTRY_O and var country
        ? country
        : GlobalVar.CONST_COUNTRY_Share;

    public bool IsSameCountryUser(long aid) =>
        GetPlayerInfo(aid).NormalData.GetVarValue(_FIN_PC_COUNTRY) == own.NormalData.GetVarValue(_FIN_PC_COUNTRY);

    /// <summary>Whether the player may choose a country now.</summary>
    public bool IsSelectableCountry =>
        MyCountryID == GlobalVar.CONST_COUNTRY_Share && Level >= Limits.LevelForCountry && GetPlayerData(FrontRules.Ninepins, _FIN_NAT_CLEAR) == 1;
}
