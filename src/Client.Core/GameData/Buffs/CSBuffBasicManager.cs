using static Larkon.Shared.AE_Field;

namespace Larkon.Client;

/// <summary>Groups buffs by icon, and describes them in texts.</summary>
public sealed partial class CSBuffBasicManager
{
    // The properties that share an icon. The first is the main one. A property with two icons is shown under the first of them.
    static readonly Dictionary<BBuffinfoType, AE_Field[]> Fields = new()
    {
        [BBuffinfoType._PER_PATK] = [CAE_PER_PATK, CAE_PATK, CAE_PPASS],
        [BBuffinfoType._PER_TATK] = [CAE_PER_TATK, CAE_TATK, CAE_TPASS],
        [BBuffinfoType._PER_PDEF] = [CAE_PER_PDEF, CAE_PDEF, CAE_PDOD],
        [BBuffinfoType._PER_TDEF] = [CAE_PER_TDEF, CAE_TDEF, CAE_TDOD],
        [BBuffinfoType._SPD] = [CAE_SPD],
        [BBuffinfoType._HIT] = [CAE_HIT],
        [BBuffinfoType._CRI] = [CAE_CRI],
        [BBuffinfoType._PDMG_COR] = [CAE_PDMG_COR, CAE_CATK, CAE_CCATK, CAE_CCRI, CAE_CPPASS],
        [BBuffinfoType._TDMG_COR] = [CAE_TDMG_COR, CAE_CATK, CAE_CCATK, CAE_CCRI, CAE_CTPASS],
        [BBuffinfoType._TACTICS] =
            [CAE_DROP_ITEM_PRO, CAE_DROP_EXP_PRO, CAE_TBTL_LEN, CAE_REF_ASPE, CAE_TBTL_ASPE, CAE_ACT, CAE_CURE, CAE_GRD],
        [BBuffinfoType._SPECIAL] = [.. Enum.GetValues<AE_Field>().Where(field => field is > CAE_PATK and < CAE_END)],
    };

    public static CSBuffBasicManager Instance => Singleton<CSBuffBasicManager>.Instance;

    /// <summary>Whether the icons are shown in battle.</summary>
    public bool IsBattleBuffView
    {
        get => PlayerPrefsInfo.Instance.IsShown("BattleBuffs");
        set => PlayerPrefsInfo.Instance.Show("BattleBuffs", value);
    }

    /// <summary>The icon for a property.</summary>
    /// <param name="division">The column CAE_BUFF_DIVD. With 1 it is always the icon for tactics, with 2 the one for special effects.</param>
    public BBuffinfoType GetBattleBuffType(AE_Field field, long division) => division switch
    {
        0 => Fields.FirstOrDefault(sign => sign.Value.Contains(field), new(BBuffinfoType.DEFAULT, [])).Key,
        1 => BBuffinfoType._TACTICS,
        2 => BBuffinfoType._SPECIAL,
        _ => BBuffinfoType.DEFAULT,
    };

    /// <summary>The main property of an icon.</summary>
    public AE_Field GetFieldByBuffType(BBuffinfoType type) =>
        type != BBuffinfoType._SPECIAL && Fields.TryGetValue(type, out var fields) ? fields[0] : CAE_END;

    public IReadOnlyList<AE_Field>? GetBattleAeField(BBuffinfoType type) => Fields.GetValueOrDefault(type);

    public string? GetIconOfBBuffinfoType(BBuffinfoType type) => type switch
    {
        BBuffinfoType._PER_PATK => "CompulsoryImg/AE/BUFF_PATK",
        BBuffinfoType._PER_TATK => "CompulsoryImg/AE/BUFF_TATK",
        BBuffinfoType._PER_PDEF => "CompulsoryImg/AE/BUFF_PDEF",
        BBuffinfoType._PER_TDEF => "CompulsoryImg/AE/BUFF_TDER",
        BBuffinfoType._SPD => "CompulsoryImg/AE/BUFF_SPD",
        BBuffinfoType._HIT => "CompulsoryImg/AE/BUFF_HIT",
        BBuffinfoType._CRI => "CompulsoryImg/AE/BUFF_CRI",
        BBuffinfoType._PDMG_COR => "CompulsoryImg/AE/BUFF_PDMG_COR",
        BBuffinfoType._TDMG_COR => "CompulsoryImg/AE/BUFF_TDMG_COR",
        BBuffinfoType._TACTICS => "CompulsoryImg/AE/BUFF_TACTICS",
        _ => null,
    };
}
