using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>Whether a formation's star can be raised. The requirements for the next star are in the following row of the table.</summary>
public static partial class CSUtilManager
{
    const string Stars = "StarEffect";

    public static bool IsUpgradeFormation(long star) => IsConditionMaxLV(star) && IsConditionLV(star) && IsConditionSilver(star);

    public static bool IsConditionMaxLV(long star) =>
        star > 0 && Data.GetCSVIntData(Stars, "STAR_EFFECT_CUR_LV", star) < Data.GetCSVIntData(Stars, "STAR_EFFECT_MAX_LV", star);

    public static bool IsConditionLV(long star) =>
        star > 0 && Data.Host.GetPlayerData(_FIN_PC_LEVEL) >= Data.GetCSVIntData(Stars, "STAR_EFFECT_REQ_BLD_LV", star + 1);

    public static bool IsConditionSilver(long star) =>
        star > 0 && Data.Host.GetPlayerData(_FIN_PC_SILVER) >= Data.GetCSVIntData(Stars, "STAR_EFFECT_REQ_UPG_SILVER", star + 1);
}
