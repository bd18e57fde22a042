using static Larkon.Client.BBuffinfoType;
using static Larkon.Shared.AE_Field;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>
/// The effects on a commander in battle: those that the server sends, the supporters' help
/// and the guild's buffs. They are added up for each icon on which the player sees them.
/// </summary>
public sealed class CSBattleBuff
{
    public const long RaidBuff = 4031;

    readonly OrderedDictionary<long, CSBuff> buffs = [];
    readonly OrderedDictionary<BBuffinfoType, BBuffInfo> infos = [];

    // Values that replace those of the table, by effect and property.
    readonly Dictionary<long, Dictionary<long, long>> replaced = [];
    readonly List<long> ofGuild = [];

    static CSVDataParser Data => CSVDataParser.Instance;

    static CSBuffBasicManager Signs => CSBuffBasicManager.Instance;

    /// <summary>The record with this index. It is created if it doesn't exist.</summary>
    public CSBuff Add_Buff(long index_Buff)
    {
        if (!buffs.TryGetValue(index_Buff, out var buff))
            buffs[index_Buff] = buff = new CSBuff();
        return buff;
    }

    public bool Remove_Buff(long index_Buff) => buffs.Remove(index_Buff);

    /// <summary>The first record with this effect, or null.</summary>
    public CSBuff? Find_Buff(long effect) => buffs.Values.FirstOrDefault(buff => EffectOf(buff) == effect);

    /// <summary>The first record with an effect of the same family, or null.</summary>
    public CSBuff? Find_Buff_Div(long effect) => buffs.Values.FirstOrDefault(buff => Math.Abs(EffectOf(buff) - effect) < 10);

    /// <summary>The effect of the commander's formation, or <see cref="Sentinel.ErrorValue"/>.</summary>
    public long GetID_Buff_DisPosition()
    {
        const int ofFormation = 3;
        return buffs.Values.Select(EffectOf).FirstOrDefault(effect => Data.GetCSVIntData("AE_Commander", "CAE_TYPE", effect) == ofFormation, Sentinel.ErrorValue);
    }

    public BBuffInfo? Find_BBuffInfo(BBuffinfoType type) => infos.GetValueOrDefault(type);

    /// <summary>Counts the effects again, and returns the icons that have any.</summary>
    public IReadOnlyList<BBuffinfoType> GetList_BattleBuffInfoType(long commander)
    {
        Update_BattleBuffInfo(commander);
        return [.. infos.Keys.Order()];
    }

    /// <summary>The effects that share an icon.</summary>
    public IReadOnlyList<long> GetList_BuffInfo(BBuffinfoType type) => [.. (Find_BBuffInfo(type)?.Effects ?? []).Order()];

    public void Clear_BattleBuffInfo()
    {
        infos.Clear();
        replaced.Clear();
        ofGuild.Clear();
    }

    /// <summary>Adds the help of the supporters on the positions 10, 11, 12 and 14, and the effect of a raid.</summary>
    public void Add_Buff_Support(long first, long second, long third, long fifth)
    {
        foreach (var (effect, position, supporter) in new[] { (4001, 10, first), (4011, 11, second), (4021, 12, third), (4061, 14, fifth) })
        {
            if (CSPlayer.Instance.GetCommander(supporter) is not { } commander)
                continue;
            var help = Signs.GetSupportorBuf(position, commander);
            Replace(effect, help.Type1, help.Value1);
            Replace(effect, help.Type2, help.Value2);
        }
        if (Find_Buff(RaidBuff) is not { } raid)
            return;
        Replace(RaidBuff, raid.GetVarValue(_FIN_BTL_BO_AE_PLUS_TYPE_1), raid.GetVarValue(_FIN_BTL_BO_AE_PLUS_VAL_1));
        Replace(RaidBuff, raid.GetVarValue(_FIN_BTL_BO_AE_PLUS_TYPE_2), raid.GetVarValue(_FIN_BTL_BO_AE_PLUS_VAL_2));
    }

    /// <summary>Adds the positive values of a guild's buffs.</summary>
    public void Add_Buff_Player(IEnumerable<long> guildBuffs)
    {
        foreach (var effect in guildBuffs.Select(buff => Data.GetCSVIntData("PBuff", "PBUFF_AE_BUFF", buff)).Where(effect => effect > 0))
        {
            for (var field = CAE_PATK; field < CAE_END; field++)
            {
                var value = Data.GetCSVIntData("AE_Commander", $"{field}", effect);
                if (value <= 0)
                    continue;
                if (!ofGuild.Contains(effect))
                    ofGuild.Add(effect);
                Replace(effect, Data.GetEnumAEFiled(field), value);
            }
        }
    }

    /// <summary>Adds up all effects again.</summary>
    public void Update_BattleBuffInfo(long commander)
    {
        foreach (var info in infos.Values)
            info.Reset();
        if (CSPlayer.Instance.GetCommander(commander) is not { } record)
            return;
        var isOfCampaign = record.GetVarValue(_FIN_CMD_NAT) > GlobalVar.CONST_OTHERNATIONID;
        foreach (var effect in buffs.Values.Select(EffectOf).Where(effect => effect >= 1).Concat(ofGuild))
        {
            if (Data.GetCSVIntData("AE_Commander", "CAE_SHOW_ICON", effect) == 1)
                AddEffect(effect, isOfCampaign);
        }
        foreach (var (type, info) in infos.ToArray())
        {
            if (!info.KeepWhatCounts())
                infos.Remove(type);
        }
    }

    void AddEffect(long effect, bool isOfCampaign)
    {
        const long special = 2;
        var division = Data.GetCSVIntData("AE_Commander", "CAE_BUFF_DIVD", effect);
        var type = Data.GetCSVIntData("AE_Commander", "CAE_BUFF_TYPE", effect);
        for (var field = CAE_PATK; field < CAE_END; field++)
        {
            var value = ValueOf(effect, field);
            if (value is 0 or Sentinel.ErrorValue)
                continue;
            // For enemies of the campaign, only weakening and special effects are shown.
            if (!isOfCampaign || (type == 1 && (division == special || value < 0)))
                AddToIcon(effect, field, division, value);
        }
        if (division == special)
            AddToIcon(effect, CAE_END, special, 0);
    }

    /// <summary>Adds a value to its icon. A special effect with a positive value is also added to the ordinary icon.</summary>
    void AddToIcon(long effect, AE_Field field, long division, long value)
    {
        var sign = SignOf(field, division);
        if (sign == _SPECIAL)
        {
            InfoOf(sign).Add(effect, field, value);
            if (value < 1)
                return;
            sign = SignOf(field, 0);
        }
        InfoOf(sign).Add(effect, field, value);
    }

    static BBuffinfoType SignOf(AE_Field field, long division) => Signs.GetBattleBuffType(field, division) is not DEFAULT and var sign ? sign : _TACTICS;

    BBuffInfo InfoOf(BBuffinfoType sign)
    {
        if (!infos.TryGetValue(sign, out var info))
            infos[sign] = info = new BBuffInfo(sign);
        return info;
    }

    long ValueOf(long effect, AE_Field field) => replaced.TryGetValue(effect, out var values)
        ? values.GetValueOrDefault(Data.GetEnumAEFiled(field))
        : Data.GetCSVIntData("AE_Commander", $"{field}", effect);

    void Replace(long effect, long property, long value)
    {
        if (value <= 0)
            return;
        if (!replaced.TryGetValue(effect, out var values))
            replaced[effect] = values = [];
        values[property] = value;
    }

    static long EffectOf(CSBuff buff) => buff.GetVarValue(_FIN_BTL_BO_AE_ID);
}
