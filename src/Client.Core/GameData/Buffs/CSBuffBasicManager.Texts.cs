using System.Globalization;
using static Larkon.Shared.AE_Field;

namespace Larkon.Client;

public sealed partial class CSBuffBasicManager
{
    const string NewLine = "{N}";

    static CSVDataParser Parser => CSVDataParser.Instance;

    /// <summary>The amount by which a buff changes a property, as text: a number or a percentage.</summary>
    public string GetStringOfSupprotBuffValue(AE_Field field, long value) =>
        (IsBufPermillageValue(field) ? value / 10m : value).ToString(CultureInfo.InvariantCulture) + (IsBufAbsoluteValue(field) ? "" : "%");

    /// <summary>Whether buffs add a number to this property. Other properties change by a percentage.</summary>
    public bool IsBufAbsoluteValue(AE_Field field) => field is
        CAE_PATK or CAE_PDEF or CAE_TATK or CAE_TDEF or CAE_SPD or CAE_GRD or CAE_PDMG_COR or CAE_TDMG_COR or CAE_TBTL_ASPE or
        CAE_TBTL_LEN or CAE_ACT or CAE_MAX_FORCE;

    /// <summary>Whether the change is stored in tenths of a percent.</summary>
    public bool IsBufPermillageValue(AE_Field field) => field is
        CAE_CRI or CAE_CATK or CAE_PDOD or CAE_TDOD or CAE_CURE or CAE_HIT or CAE_PPASS or CAE_TPASS or CAE_CCRI or CAE_CCATK or
        CAE_CPPASS or CAE_CTPASS;

    /// <summary>The name of a property. The percentage of a property has the same name.</summary>
    public string? GetStringOfConvetingAePpID(AE_Field field) => NameOf(field switch
    {
        CAE_PER_PATK => CAE_PATK,
        CAE_PER_PDEF => CAE_PDEF,
        CAE_PER_TATK => CAE_TATK,
        CAE_PER_TDEF => CAE_TDEF,
        _ => field,
    });

    /// <summary>A line about an effect, or null after the last one: first the properties that it changes, then the skill that it gives.</summary>
    /// <param name="effect">The row of "AE_Commander".</param>
    /// <param name="line">Counted from 1.</param>
    /// <param name="isGain">False if the property gets worse.</param>
    public string? GetString_NameOfAEPowerList(long effect, int line, out bool isGain)
    {
        isGain = true;
        if (Parser.GetCSVData("AE_Commander", "CAE_PATK", effect) is null)
            return null;
        for (var field = CAE_PATK; field < CAE_END; field++)
        {
            var value = Parser.GetCSVIntData("AE_Commander", Enum.GetName(field)!, effect);
            if (value == 0 || --line != 0)
                continue;
            isGain = value > 0;
            return $"{GetStringOfConvetingAePpID(field)} {(isGain ? "+" : "")}{GetStringOfSupprotBuffValue(field, value)}";
        }
        var skill = Parser.GetCSVIntData("AE_Commander", "CAE_CMD_SET_PSKILLID", effect);
        return line == 1 && skill > 0 ? Text(3941022) + Parser.GetKoreanName("Skill_Passive", "PSK_NAME", skill) : null;
    }

    /// <summary>The effects that a commander in a support position has on the formation.</summary>
    public SupportBuff GetSupportorBuf(long position, IVarRecord? commander) => commander is null ? default : SupportBuff.Of(position, commander);

    /// <summary>The effects that a commander in a support position has on the formation, as text.</summary>
    public string GetStringNameOfSupprotBuff(long position, IVarRecord? commander)
    {
        var buff = GetSupportorBuf(position, commander);
        return Text(3900720) + LinesOf(buff.Type1, buff.Value1, buff.Type2, buff.Value2);
    }

    /// <summary>The effect of a buff for one side of the present battle, as text; null if the side doesn't have the buff.</summary>
    /// <param name="side">1 for the left side.</param>
    public string? GetStringNameOfRaidBuff(long buff, long side) =>
        Parser.Host.FindBattleBuff(side == 1, buff) is { } found
            ? Text(3900911) + LinesOf(
                found.GetVarValue(ENUMLIST._FIN_BTL_BO_AE_PLUS_TYPE_1), found.GetVarValue(ENUMLIST._FIN_BTL_BO_AE_PLUS_VAL_1),
                found.GetVarValue(ENUMLIST._FIN_BTL_BO_AE_PLUS_TYPE_2), found.GetVarValue(ENUMLIST._FIN_BTL_BO_AE_PLUS_VAL_2))
            : null;

    /// <summary>A line for each of two effects. If both change the same property, only the first counts.</summary>
    string LinesOf(long column1, long value1, long column2, long value2) =>
        LineOf(column1, value1) + (value1 >= 1 && column1 == column2 ? "" : LineOf(column2, value2));

    string LineOf(long column, long value)
    {
        var field = Enum.GetValues<AE_Field>().FirstOrDefault(field => Parser.GetEnumAEFiled(field) == column);
        return value < 1 || field is 0 or CAE_END ? "" : $"{NewLine}{Text(3900727)}{NameOf(field)} +{GetStringOfSupprotBuffValue(field, value)}";
    }

    static string? NameOf(AE_Field field) => Parser.GetKoreanName("AEProperty", "AP_KORNAME", (long)field);

    static string? Text(long id) => StringManager.Instance.GetString_KR(id);
}
