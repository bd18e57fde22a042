using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>How the player takes part in the country war.</summary>
public enum CWaringState
{
    /// <summary>The player is in a battle or waits for an opponent.</summary>
    CWaringState_Matching,
    /// <summary>The player has joined but rests.</summary>
    CWaringState_Readying,
    /// <summary>The war is on, but the player hasn't joined.</summary>
    CWaringState_Idle,
    /// <summary>There is no war.</summary>
    CWaringState_Default,
}

/// <summary>The player's country, and the player's part in wars.</summary>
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

    /// <summary>Whether the player joins the country war and the tourney automatically.</summary>
    public bool IsCWarFreewarAutoOption => Amount(_FIN_PC_AUTO_CWAR_FREEWAR_OPTION) > 0;

    /// <summary>The player's country, from 1 to 3; 4 for none.</summary>
    public long MyCountryID => Amount(_FIN_PC_COUNTRY) is >= GlobalVar.CONST_COUNTRY_YUI and <= GlobalVar.CONST_COUNTRY_O and var country
        ? country
        : GlobalVar.CONST_COUNTRY_Share;

    public bool IsSameCountryUser(long aid) =>
        GetPlayerInfo(aid).NormalData.GetVarValue(_FIN_PC_COUNTRY) == own.NormalData.GetVarValue(_FIN_PC_COUNTRY);

    public bool IsSelectableCountry =>
        MyCountryID == GlobalVar.CONST_COUNTRY_Share && Level >= Limits.LevelForCountry && GetPlayerData(FrontRules.Ninepins, _FIN_NAT_CLEAR) == 1;
}
