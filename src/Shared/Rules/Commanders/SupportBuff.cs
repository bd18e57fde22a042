namespace Larkon.Shared;

/// <summary>The bonus that a supporter in one of the positions 10 to 15 gives to the formation: one or two effects.</summary>
/// <param name="ID">The id of the buff; 0 for none.</param>
/// <param name="Type1">The raised value: a column of the table "AE_Commander", as its var id.</param>
public readonly record struct SupportBuff(long ID, long Type1, long Value1, long Type2 = 0, long Value2 = 0)
{
    public static SupportBuff Of(long position, IVarRecord commander)
    {
        float strength = commander.GetCount(ENUMLIST._FIN_CMD_STR);
        float wit = commander.GetCount(ENUMLIST._FIN_CMD_INT);
        float will = commander.GetCount(ENUMLIST._FIN_CMD_WIL);
        float grade = commander.GetCount(ENUMLIST._FIN_CMD_GRADE);
        float level = commander.GetCount(ENUMLIST._FIN_LV);
        float enchant = Math.Max(commander.GetCount(ENUMLIST._FIN_CMD_INTPAR3), 0) * 10 + commander.GetCount(ENUMLIST._FIN_CMD_ENCHANT_LV);

        var (brake, growth) = grade switch { < 8 => (4, 0.15f), 8 => (3.5f, 0.17f), 9 => (3, 0.2f), _ => (2, 0.25f) };
        var sum = strength + will + wit;
        var power = (MathF.Pow(grade, 3.45f) + sum * 5 * (enchant * growth + 1)) / 5.5f;
        var force = sum / 10 * ((grade * grade + enchant * enchant / brake) / 3) * 2;
        var experience = 2 * ((enchant + 1) * grade + level);

        return position switch
        {
            10 => new(4001, ENUMLIST._CAE_PDEF, (long)power, ENUMLIST._CAE_TDEF, (long)power),
            11 => new(4011, ENUMLIST._CAE_PDMG_COR, (long)(power * 0.5f), ENUMLIST._CAE_TDMG_COR, (long)(power * 0.5f)),
            12 => new(4021, ENUMLIST._CAE_PATK, (long)power, ENUMLIST._CAE_TATK, (long)power),
            13 => new(4051, ENUMLIST._CAE_MAX_FORCE, (long)force),
            14 => new(4061,
                ENUMLIST._CAE_CRI, (long)(((strength * 60 + wit + will * 10) / 5 + experience) / 10),
                ENUMLIST._CAE_CCRI, (long)(((wit * 60 + strength + will * 10) / 5 + experience) / 10)),
            15 => new(4081, ENUMLIST._CAE_MAX_FORCE, (long)force),
            _ => default,
        };
    }
}
