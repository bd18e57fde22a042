using Larkon.Client;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>What the pointer is told about the buttons around the map: the names of those that show none, and what a shadow waits for.</summary>
public sealed partial class GUIManager
{
    /// <summary>What stands in front of a control's description: its name, where that can't be read, and what it waits for.</summary>
    static string? TitleOf(PnxControl control)
    {
        var waitsFor = control.Enabled ? null : WaitsFor(control);
        var isNameless = (control.Enabled ? control.Style.Normal : control.Style.Disabled).TextColor.A == 0;
        var name = isNameless ? StringManager.Instance.GetOriginStringFromUITable(control.Name) : null;
        return (name, waitsFor) switch
        {
            ({ Length: > 0 }, { }) => $"{{C FFC85A}}{name}{{C ?}}{{N}}{waitsFor}",
            ({ Length: > 0 }, null) => $"{{C FFC85A}}{name}{{C ?}}",
            _ => waitsFor,
        };
    }

    /// <summary>Why a button can't be used: nobody serves it yet, or something has to grow first. Otherwise its window knows.</summary>
    static string? WaitsFor(PnxControl control)
    {
        if (control is not PnxButton button || button.IsGridTitle)
            return null;
        if (!IsServed(button))
            return Text(HudTexts.NotOpen);
        if (HudLevels.Castle.TryGetValue(button.Name, out var level))
            return Player.Level < level ? $"{Text(HudTexts.CastleLevel)}{level}" : $"{Text(HudTexts.FirstWin)}{Data.GetKoreanName("Nation", "NAT_NAME", LastFrontAtHome)}";
        var window = button.ParentWindow?.Owner.Parent?.Name;
        foreach (var row in Data.Tables.Rows(HUDMenu))
        {
            if (Convert(row.Text(HUDMenuPath)!) != window || IsUnlocked(row))
                continue;
            var (building, needed) = (row.Number("HUDMENU_BUILDING_ID"), row.Number("HUDMENU_BUILDING_LV"));
            return building == GlobalVar.MainBuildingID
                ? $"{Text(HudTexts.CastleLevel)}{needed}"
                : $"{Text(HudTexts.Needed)}{Data.GetKoreanName("BldBase", "BLD_BASE_NAME", building)} {needed}";
        }
        return null;
    }

    static string Tip_5120_BTN_CoolLevy(PnxButton tag) =>
        $"{DescriptionFromTable(tag)}{{N}}{Math.Max(0, Player.GetPlayerData(0, _FIN_PC_COLLECT_TAX))}{Text(HudTexts.RoundsLeft)}";

    static string? Tip_5123_BTN_CoolTraining(PnxButton tag) => Trainings().MinBy(training => training.LeftTimeSec) is { } next
        ? $"{DescriptionFromTable(tag)}{{N}}{Text(HudTexts.NextReady)}{next.LeftTimeStr}"
        : DescriptionFromTable(tag);
}

file static class HudTexts
{
    public const int CastleLevel = 3900409;
    public const int NotOpen = 5133951;
    public const int Needed = 5133952;
    public const int FirstWin = 5133953;
    public const int RoundsLeft = 5133954;
    public const int NextReady = 5133955;
}
