/*
 * Lets a player choose his country, at random, by name, or for gold if the country is closed to
 * the plain choice. A button leads to a question, and its answer sends the request to the server.
 * The window stays open until the player's country value arrives, which closes it and rebuilds the
 * towns on the world map. While it is open, the map's objects don't react to clicks.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GameConstants;

namespace ZPGUIManager;

/// <summary>The choice of a country, for players who have reached the level for it.</summary>
sealed class NationWindow : WindowCode<NationWindow>
{
    /// <summary>
    /// The keys are the parts of the control names that stand for a country, so they must match the
    /// names of the buttons and labels.
    /// </summary>
    static readonly Dictionary<string, long> Countries = new() { ["Yui"] = CONST_COUNTRY_YUI, ["Choc"] = CONST_COUNTRY_CHOC, ["O"] = CONST_COUNTRY_O };

    public static string Path => GUIPath("GUI/NationUI/5560_WIN_Nation");

    [OnCommand(PacketCommandID.PCCOMMAND_GC_SENDCOMPLETE_COUNTRYINFO)]
    [DialogAnswer("NSYS_NOCHOOSE_COUNTRY")]
    static void Open_5560_WIN_Nation()
    {
        if (!Player.IsSelectableCountry || AddGUIObject(Path) is null)
            return;
        // This comes after the window has been added, because closing the window is what turns the
        // clicks on again.
        CSCharacterObjectInfoManager.Instance.IsEventHandlerEnable = false;
        // Country records that arrived while the window was closed changed no buttons, so they are
        // applied now.
        Update5560_WIN_NationButtons();
    }

    static void Delete_5560_WIN_Nation() => DeleteGUIObject(Path);

    /// <summary>Updates the buttons for the countries. One with too many players accepts more of them only for gold.</summary>
    [OnRecord(_FIN_COUNTRY_ID, Order = 1)]
    static void Update5560_WIN_NationButtons()
    {
        if (FindGUIWindow(Path) is not { } window)
            return;
        foreach (var (name, country) in Countries)
        {
            // Without a record the buttons of this country stay as they are.
            if (CSCountryManager.Instance.FindCountry(country) is not { } record)
                continue;
            // At 1 or more the plain choice is enabled and the one for gold hidden; at 0 it is the
            // other way round.
            var isOpen = record.GetVarValue(_FIN_COUNTRY_ADJUST) >= 1;
            window.SetEnableControl<PnxButton>($"5560_BTN_{name}Select", isOpen);
            window.SetVisibleControl<PnxButton>($"5560_BTN_{name}Constraint", !isOpen);
        }
    }

    /// <summary>Enables clicks on the map's objects again, however the window was closed.</summary>
    static void Closed_5560_WIN_Nation() => CSCharacterObjectInfoManager.Instance.IsEventHandlerEnable = true;

    /// <summary>Called when the server has accepted the player's choice.</summary>
    [OnVarChanged(_FIN_PC_COUNTRY)]
    static void CountryChosen(long country, long before)
    {
        // A changed value always passes. An unchanged one passes only if the window is open and
        // the player can no longer choose, which means that his choice was accepted.
        if (country == before && (Player.IsSelectableCountry || !IsOpened(Path))) // a first value arrives as unchanged
            return;
        Delete_5560_WIN_Nation();
        CWorldMapViewController.Instance.MakeCitySprite();
    }

    /// <summary>The commanders whom only players of this country can appoint.</summary>
    [Serves("5560_LBL_ChocPeople", "5560_LBL_OPeople")]
    static string Onxxx_5560_LBL_YuiPeople(PnxLabel label)
    {
        // Cuts "Yui" out of "5560_LBL_YuiPeople". A name without an entry in Countries would throw
        // here, unlike in CountryOf.
        var country = Countries[label.Name["5560_LBL_".Length..^"People".Length]];
        // A commander can occur in several rows but is listed once, with the highest grades first.
        var people = Data.Tables.Rows("GAResolution").Select(row => row.Number("GA_RESOL_NAME")).Distinct()
            .Where(one =>
        Data.GetCSVIntData("Commander2", "CMD_NATION", one) == country).OrderByDescending(one => Data.GetCSVIntData("Commander2", "CMD_GRADE", one));
        return $"{Text(5560906)}{string.Join(", ", people.Select(CommanderNames.GetCommanderName))}.";
    }

    /// <summary>
    /// "Ran" has no entry in Countries, so CountryOf gives 0 for that button and the random
    /// question follows.
    /// </summary>
    [Serves("5560_BTN_ChocSelect", "5560_BTN_OSelect", "5560_BTN_RanSelect")]
    static void ButtonClicked_5560_BTN_YuiSelect(PnxButton button) => RequestSelectCountry(CountryOf(button, "Select"));

    [Serves("5560_BTN_ChocConstraint", "5560_BTN_OConstraint")]
    static void ButtonClicked_5560_BTN_YuiConstraint(PnxButton button) => RequestForceSelectCountry(CountryOf(button, "Constraint"));

    /// <summary>The country of a button; 0 for a random one.</summary>
    static long CountryOf(PnxButton button, string end) => Countries.GetValueOrDefault(button.Name["5560_BTN_".Length..^end.Length]);

    static void RequestSelectCountry(long country)
    {
        if (country == 0)
            MsgSystem.Ask("NSYS_CHOOSE_COUNTRY_RANDOM", [0]);
        else
            MsgSystem.Ask("NSYS_CHOOSE_COUNTRY_CONFIRM", [country], country);
    }

    /// <summary>
    /// The number in brackets in the question comes back as the argument, so one method serves both
    /// questions, with 0 for random.
    /// </summary>
    [DialogAnswer("NSYS_CHOOSE_COUNTRY_RANDOM")]
    [DialogAnswer("NSYS_CHOOSE_COUNTRY_CONFIRM")]
    static void ChooseCountry(long country) => CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_SELECT_NATION_PAR1, country);

    static void RequestForceSelectCountry(long country)
    {
        // Having exactly the price is enough.
        if (Player.MyMoney < Prices.ChoiceOfCountry)
            MsgSystem.OnMsg("NSYS_NOMONEY_GOLD");
        else
            MsgSystem.Ask("NSYS_CHOOSE_COUNTRY_USINGGOLD", [country], Prices.ChoiceOfCountry, country);
    }

    [DialogAnswer("NSYS_CHOOSE_COUNTRY_USINGGOLD")]
    static void BuyCountry(long country) => CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_FORCE_SELECT_NATION_PAR1, country);
}
