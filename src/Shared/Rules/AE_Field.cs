namespace Larkon.Shared;

/// <summary>
/// The values that a buff can change in a battle. The names are columns of the table "AE_Commander", the numbers are row ids of "AEProperty".
/// </summary>
public enum AE_Field
{
    CAE_PATK = 1,
    CAE_PER_PATK,
    CAE_CRI,
    CAE_PDEF,
    CAE_PER_PDEF,
    CAE_CATK,
    CAE_PDOD,
    CAE_TDOD,
    CAE_TATK,
    CAE_PER_TATK,
    CAE_TDEF,
    CAE_PER_TDEF,
    CAE_SPD,
    CAE_CURE,
    CAE_GRD,
    CAE_PDMG_COR,
    CAE_TDMG_COR,
    CAE_HIT,
    CAE_TBTL_ASPE,
    CAE_REF_ASPE,
    CAE_TBTL_LEN,
    CAE_DROP_ITEM_PRO,
    CAE_DROP_EXP_PRO,
    CAE_PPASS,
    CAE_TPASS,
    CAE_CCRI,
    CAE_CCATK,
    CAE_ACT,
    CAE_MAX_FORCE,
    CAE_CPPASS,
    CAE_CTPASS,
    CAE_END,
}
