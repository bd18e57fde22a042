/*
 * Reacts to values from the server with sounds, quest checks, province scripts, reports and a new
 * estimate for automatic battles. CSObserverProcess.Update stores a whole packet before it calls
 * these methods, so Amount already returns the new values. A first value normally arrives with
 * itself as the previous one, so comparing the two ignores it.
 */
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>Reactions to changes of the player's values that don't depend on open windows.</summary>
public sealed partial class CSPlayer
{
    const long SecondProvince = 2;

    [OnVarChanged(_FIN_PC_SILVER)]
    static void SilverChanged(long silver, long before)
    {
        if (silver > before)
            Sounds.PlayOnce("CompulsorySound/UISound/UI_GetMoney_02");
    }

    [OnVarChanged(_FIN_PC_GOLD)]
    static void GoldChanged(long gold, long before)
    {
        if (gold < before)
            Sounds.PlayOnce("Effect/UI2/invite");
    }

    [OnVarChanged(_FIN_PC_PUBLIC_OFFICE)]
    void OfficeChanged(long office)
    {
        // The previous value is not compared, so a first or repeated value above 1 also leads to
        // the check.
        if (office > 1)
            CheckSpecialQuestComplete(Deed.TakeOffice);
    }

    /// <summary>Called when the castle has moved to another province. Some provinces have a script for that.</summary>
    [OnVarChanged(_FIN_PC_PROVINCEID)]
    void ProvinceChanged(long province, long before)
    {
        if (province == before)
            return;
        var script = CSVDataParser.Instance.GetCSVData("WorldProvince", "WP_MESSAGE_1", province);
        ReportChange($"[MIGRATE] province {before} -> {province}", $"floor={Amount(_FIN_PC_CASTLEFLOOR_INDEX)} ESS={script ?? "(null)"} ");
        if (script?.Length >= 6)
            KXTimer.ReserveFunctions(2, "CallESS", ("ESSName", script));
        // A move to province 2 checks both deeds, any other move only ChooseCountry.
        if (province == SecondProvince)
            CheckSpecialQuestComplete(Deed.MoveCastle);
        CheckSpecialQuestComplete(Deed.ChooseCountry);
    }

    [OnVarChanged(_FIN_PC_COUNTRY)]
    static void CountryChanged(long country, long before)
    {
        if (country != before)
            ReportChange($"[COUNTRY] {before} -> {country}");
    }

    [OnVarChanged(_FIN_AUTO_BAT_LEFTTURN)]
    void AutoBattleTurnsChanged(long turns, long before)
    {
        // The first value counts as news here, with Sentinel.ErrorValue as the previous one, so a
        // series that is already running gets an estimate.
        if (turns >= 1 && turns != before)
            EstimateEndOfSeries();
    }

    /// <summary>
    /// Without parameters this runs at the end of the step. With 3 turns of 60 seconds and the next
    /// in 20, the series ends in 20 + 2 * 60 = 140 seconds.
    /// </summary>
    [OnVarChanged(_FIN_AUTO_BAT_NEXT)]
    void NextAutoBattleChanged() => EstimateEndOfSeries();

    [DelayedCall("CMDElevate")]
    void CommanderHired() => CheckSpecialQuestComplete(Deed.HireCommander);

    /// <summary>Reports an important change to the operators, together with the number of delayed calls.</summary>
    static void ReportChange(string change, string more = "") =>
        CSClientErrorReporter.Instance.Report(change, $"{change} {more}timerObjs={Game.Current.Calls.Count()}");
}
