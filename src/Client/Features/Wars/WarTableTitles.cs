using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The headings over the tables of lords in the wars.</summary>
sealed class WarTableTitles : WindowCode<WarTableTitles>
{
    [Serves("5800_LBL_RecordRankTitle_01", "5564_LBL_WeekRankTitle_01")]
    static string? Onxxx_5800_LBL_FreeWarRankTitle_01() => Text(341);

    [Serves("5800_LBL_RecordRankTitle_02", "5564_LBL_WeekRankTitle_02")]
    static string? Onxxx_5800_LBL_FreeWarRankTitle_02() => Text(342);

    [Serves("5800_LBL_RecordRankTitle_03", "5564_LBL_WeekRankTitle_03")]
    static string? Onxxx_5800_LBL_FreeWarRankTitle_03() => Text(343);

    [Serves("5800_LBL_RecordRankTitle_04", "5564_LBL_WeekRankTitle_04")]
    static string? Onxxx_5800_LBL_FreeWarRankTitle_04() => Text(3900492);

    [Serves("5800_LBL_RecordRankTitle_05", "5564_LBL_WeekRankTitle_05")]
    static string? Onxxx_5800_LBL_FreeWarRankTitle_05() => Text(3900493);

    [Serves("5800_LBL_RecordRankTitle_06", "5564_LBL_WeekRankTitle_06")]
    static string? Onxxx_5800_LBL_FreeWarRankTitle_06() => Text(344);

    /// <summary>In the hall of fame the column tells where somebody lives, in the country war how many of his battles he wins.</summary>
    [Serves("5800_LBL_RecordRankTitle_07")]
    static string? Onxxx_5800_LBL_FreeWarRankTitle_07() => Text(3900110);

    static string? Onxxx_5564_LBL_WeekRankTitle_07() => Text(5564953);

    [Serves("5800_LBL_RecordRankTitle_08", "5564_LBL_WeekRankTitle_08")]
    static string? Onxxx_5800_LBL_FreeWarRankTitle_08() => Text(346);
}
