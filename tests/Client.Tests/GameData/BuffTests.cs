/*
 * Checks how buffs are shown: the sign of an effect, its lines of text and the levels of the
 * public office. Creating a TestPlayer sets up the tables, written as text, that the singletons
 * then read, so it comes first in each test.
 */
using Larkon.Shared;

namespace Larkon.Client.Tests;

public class BuffTests
{
    /// <summary>
    /// The division can outweigh the field: with 1, CAE_PATK gets the sign for tactics.
    /// </summary>
    [Theory]
    [InlineData(AE_Field.CAE_CATK, 0, BBuffinfoType._PDMG_COR)]
    [InlineData(AE_Field.CAE_MAX_FORCE, 0, BBuffinfoType._SPECIAL)]
    [InlineData(AE_Field.CAE_END, 0, BBuffinfoType.DEFAULT)]
    [InlineData(AE_Field.CAE_PATK, 1, BBuffinfoType._TACTICS)]
    public void Signs(AE_Field field, long division, BBuffinfoType sign)
    {
        _ = new TestPlayer();
        Assert.Equal(sign, CSBuffBasicManager.Instance.GetBattleBuffType(field, division));
    }

    [Fact]
    public void An_effect_has_a_line_for_each_field_and_for_its_skill()
    {
        // The header is built from the enum, so the row must have as many values as there are
        // fields: 5 is the id, the zeros fill fields without effect, and the last 3 is the passive
        // skill.
        _ = new TestPlayer(
            "AE_Commander\nCAE_ID " + string.Join(' ', Enum.GetNames<AE_Field>()[..^1]) + " CAE_CMD_SET_PSKILLID\n"
                + "5 0 15 7" + string.Concat(Enumerable.Repeat(" 0", 9)) + " -50" + string.Concat(Enumerable.Repeat(" 0", 18)) + " 3",
            "AEProperty\nAP_ID AP_KORNAME\n1 1\n3 2\n13 3",
            "Skill_Passive\nPSK_ID PSK_NAME\n3 4",
            "String\nSTR_ID STR_STRING_KR\n1 Attack\n2 Luck\n3 Speed\n4 Courage\n3941022 Skill:");
        var lines = new List<string>();
        var buffs = CSBuffBasicManager.Instance;
        // Lines are counted from 1, and null ends the list. Fields with 0 get no line, and Luck's
        // 7 is shown in tenths of a percent.
        while (buffs.GetString_NameOfAEPowerList(5, lines.Count + 1, out var isGain) is { } line)
            lines.Add((isGain ? "" : "worse: ") + line);

        Assert.Equal(["Attack +15%", "Luck +0.7%", "worse: Speed -50", "Skill:Courage"], lines);
        Assert.Null(buffs.GetString_NameOfAEPowerList(6, 1, out _));
    }

    [Fact]
    public void The_public_office_follows_the_players_buffs()
    {
        _ = new TestPlayer("""
            StipendTech
            STPDT_ID STPDT_PBUF STPDT_TYPE STPDT_IMAGE_POS
            1051 71 1 1
            1053 73 1 1
            2051 81 2 30
            3052 91 1 2
            """);
        var office = CSStipendInfo.Instance;
        office.UpdateStipendByBuffID(73, isReset: false);
        office.UpdateStipendByBuffID(81, isReset: false);
        // No row has buff 99, so this changes nothing. The counts below match the last digits of
        // 1053 and 2051.
        office.UpdateStipendByBuffID(99, isReset: false);

        Assert.Equal([1053, 0], office.GetStipendTechDic(StipendType.AFFAIR).Take(2));
        Assert.Equal((3, 1), (office.AccUsingAffairCount, office.AccUsingBattleCount));

        office.UpdateStipendByBuffID(73, isReset: true);
        // A reset puts the position back to 1050, its tech without a level, and not to 0.
        Assert.Equal(1050, office.GetStipendTechDic(StipendType.AFFAIR)[0]);
    }
}
