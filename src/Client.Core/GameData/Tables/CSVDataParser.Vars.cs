namespace Larkon.Client;

/// <summary>Returns one of several consecutive vars by its index.</summary>
public sealed partial class CSVDataParser
{
    /// <summary>The var for the column of "AE_Commander" with a property; -1 if there is none.</summary>
    public long GetEnumAEFiled(AE_Field field) => field switch
    {
        >= AE_Field.CAE_PATK and <= AE_Field.CAE_DROP_EXP_PRO => ENUMLIST._CAE_PATK + (field - AE_Field.CAE_PATK),
        >= AE_Field.CAE_PPASS and <= AE_Field.CAE_ACT => ENUMLIST._CAE_PPASS + (field - AE_Field.CAE_PPASS),
        >= AE_Field.CAE_MAX_FORCE and <= AE_Field.CAE_CTPASS => ENUMLIST._CAE_MAX_FORCE + (field - AE_Field.CAE_MAX_FORCE),
        _ => Sentinel.NonSelectedValue,
    };

    public long GetEnum_Compe_TaID(int index) => At(ENUMLIST._FIN_COMPE_TAID1, ENUMLIST._FIN_COMPE_TAID5, index);

    public long GetEnum_Compe_STTaID(int index) => At(ENUMLIST._FIN_COMPE_ST_TAID1, ENUMLIST._FIN_COMPE_ST_TAID5, index);

    /// <summary>The var for a position of a formation, counted from 0.</summary>
    public long GetEnum_Fin_Pos_Cmd(int index) => At(ENUMLIST._FIN_POS_CMD_ID1, ENUMLIST._FIN_POS_CMD_ID15, index);

    /// <summary>The var that counts the failed merges of commanders of a grade, from 4 to 8.</summary>
    public long GetEnum_PC_Mix_FCount(long grade) => At(ENUMLIST._FIN_PC_MIX_FCOUNT_4, ENUMLIST._FIN_PC_MIX_FCOUNT_8, grade - 4);

    static long At(long first, long last, long index) => index >= 0 && index <= last - first ? first + index : Sentinel.ErrorValue;
}
