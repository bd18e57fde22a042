/*
 * Computes the preview of a lesson afresh from the lesson state that Mastery owns, and keeps no
 * state of its own. Mastery.Show refreshes the groups of the window whenever a pupil or teacher is
 * placed or removed, and the handlers here supply texts, pictures and the gauge. The teachers'
 * mastery is added up first; from that sum follow the level after the lesson, the progress towards
 * the next level, the loss and the new strengths.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>Shows what a lesson would bring with the selected teachers, and what the last one has brought.</summary>
sealed class MasteryInSight : WindowCode<MasteryInSight>
{
    static MasteryLesson Lesson => Mastery.Instance.Lesson;

    /// <summary>
    /// Empty places are skipped by Present, so without teachers the sum is 0, which LevelAfter
    /// takes as the sign to preview one level up.
    /// </summary>
    static long MasteryOfTeachers => Lesson.Present.Sum(teacher => MasteryRules.LeftBy(Data.Tables, teacher));

    /// <summary>The pupil's level after the lesson. Without teachers, the next level is shown.</summary>
    static long LevelAfter(Commander pupil) => MasteryOfTeachers is > 0 and var taught
        ? MasteryRules.After(Data.Tables, pupil, taught).Level
        : Math.Min(pupil.EnchantLevel + 1, MasteryRules.LimitOf(pupil));

    /// <summary>The result of the last lesson. Before the next one, how much mastery would be lost because the pupil can't learn that much.</summary>
    static string Onxxx_5361_LBL_Taught(PnxLabel label)
    {
        // HasResult is reset when a pupil or teacher is placed, so from then on the label warns of
        // a loss instead of repeating the last result.
        var lost = !Lesson.HasResult && Player.GetCommander(Lesson.Pupil) is { } pupil
            ? MasteryRules.Lost(Data.Tables, pupil, MasteryOfTeachers) : 0;
        label.Style.Normal.TextColor = lost > 0 ? CSColors.PinkColor : CSColors.GreenColor;
        return lost > 0 ? $"{CSUtils.GetString_Currency(lost)}{Text(5361913)}" : Mastery.Instance.WhatItBrought();
    }

    static string Onxxx_5361_LBL_TotalSlotExp() => MasteryOfTeachers is > 0 and var total ? $"+{CSUtils.GetString_Currency(total)}" : "";

    static string? Onxxx_5361_LBL_Mastery() => Lesson.Pupil > 0 ? Text(5361902) : "";

    static string Onxxx_5361_LBL_CurExp()
    {
        var (now, most) = NowAndNext;
        return most == 0 ? "" : $"{CSUtils.GetString_Currency(now)}/{CSUtils.GetString_Currency(most)}";
    }

    static void Onxxx_5361_GAU_CurGauge(PnxGauge gauge)
    {
        var (now, most) = NowAndNext;
        // With 30 mastery, 50 from the teachers and 60 needed, the label reads 80/60 but the bar
        // stops at 60 of 60. Without a pupil both numbers are 0, and the bar gets 0 of 1, so its
        // maximum stays above zero.
        WindowLook.UpdateGaugeBar(gauge, Math.Min(now, most), Math.Max(most, 1));
    }

    /// <summary>The pupil's mastery after the lesson, and what the next level needs.</summary>
    static (long Now, long Most) NowAndNext
    {
        get
        {
            if (Player.GetCommander(Lesson.Pupil) is not { } pupil)
                return default;
            var most = MasteryRules.Needed(Data.Tables, pupil, pupil.EnchantLevel + 1);
            // A pupil at his limit shows a full gauge, whatever the teachers would add.
            return (pupil.EnchantLevel >= MasteryRules.LimitOf(pupil) ? most : pupil.GetCount(_FIN_CMD_MASTERY) + MasteryOfTeachers, most);
        }
    }

    static string? Onxxx_5361_LBL_CurLevel(long commander) => commander > 0 ? Text(3900636) : "";

    static string? Onxxx_5361_LBL_NextLevel(long commander) => commander > 0 ? Text(3900637) : "";

    static string? Onxxx_5361_LBL_ResultEmpty(long commander) => commander > 0 ? "" : Text(3900639);

    [Serves("5361_LBL_SlotEmpty2..4")]
    static string? Onxxx_5361_LBL_SlotEmpty1(long commander) => commander > 0 ? "" : Text(3900638);

    /// <summary>
    /// Rows of the table start at 1 for level 0, hence the added 1: level 2 reads row 3.
    /// WhatItBrought uses the same shift.
    /// </summary>
    static ControlContent Onxxx_5361_BOX_NextCmdEnchant(long commander) => ControlContent.Picture(Player.GetCommander(commander) is { } pupil
        ? Data.GetCSVData("CMDMastery", "CMDMSTR_ICON", LevelAfter(pupil) + 1)
        : ControlContent.NoPicture);

    static string? Onxxx_5361_LBL_NextRating(long commander) =>
        Player.GetCommander(commander) is { } pupil ? Data.GetKoreanName("CMDMastery", "CMDMSTR_NAME", LevelAfter(pupil) + 1) : "";

    static string Onxxx_5361_LBL_NextStr(long commander) => StrengthAfter(commander, 3900633, _FIN_CMD_STR, gain => gain.Force);

    static string Onxxx_5361_LBL_NextInt(long commander) => StrengthAfter(commander, 3900634, _FIN_CMD_INT, gain => gain.Wits);

    static string Onxxx_5361_LBL_NextWil(long commander) => StrengthAfter(commander, 3900635, _FIN_CMD_WIL, gain => gain.Will);

    /// <summary>
    /// Gain is per level, so it is multiplied by the levels gained: 80 strength, a rise from level
    /// 1 to 3 and a gain of 5 give 80 + 2 * 5 = 90.
    /// </summary>
    static string StrengthAfter(long commander, long name, long var, Func<(long Force, long Wits, long Will), long> part) =>
        Player.GetCommander(commander) is { } pupil
            ? $"{Text(name)}: {pupil.GetCount(var) + (LevelAfter(pupil) - pupil.EnchantLevel) * part(MasteryRules.Gain(Data.Tables, pupil))}"
            : "";
}
