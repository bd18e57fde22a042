using Larkon.Client;
using Larkon.Client.Tests;
using Larkon.Engine;

/// <summary>
/// Leads a player back to his castle by the usual means: closing windows, answering questions, leaving places and waiting for battles to end.
/// </summary>
/// <param name="account">The account for logging in again after a logout.</param>
sealed class WayHome(TestGame game, Eyes eyes, string account)
{
    const int PatientSeconds = 20 * 60;
    const int FewestButtons = 3;

    static readonly string[] Ways =
    [
        "5460_BTN_SkipAll", "160_BTN_Select", "161_BTN_Select", "140_BTN_Confirm", "141_BTN_Confirm", "164_BTN_GotoTitle", "5150_BTN_Confirm", "5157_BTN_SelectFerra",
        "5151_BTN_AutoCreate", "5151_BTN_Confirm", "5462_BTN_Skip", "g46_9_1_2_Btn", "g46_5_2_4_LeaveBtn", "g46_1_1_4_BackBtn", "5535_BTN_End",
        "5531_BTN_Out", "5161_BTN_Out", "5902_BTN_Out", "5526_BTN_Out", "5159_BTN_Return", "5133_BTN_Castle",
    ];

    readonly List<string> steps = [];

    /// <summary>Follows the game's own guidance, because nothing else leads on between the first battles.</summary>
    readonly ObedientLord guide = new(game);

    static CSPlayer Player => CSPlayer.Instance;

    /// <exception cref="InvalidOperationException">There is no way back, or nothing that can be clicked. The first line says where.</exception>
    public void Find()
    {
        for (var second = 0; second < PatientSeconds; second++)
        {
            if (IsHome())
                return;
            Leave();
            game.Pass(1);
        }
        throw new InvalidOperationException($"No way home from {Player.CurBGMapState}, {Player.PlayerSpecialState}\nHe tried: {string.Join(' ', steps.TakeLast(20))}\n{game.Screen}");
    }

    bool IsHome() => Player is { CurBGMapState: BGMapState.BGMapS_MYCity, PlayerSpecialState: SPECIALSTATE.None }
        && !PnxFormsManager.Instance.IsModalWindowOpened && eyes.Buttons.Take(FewestButtons).Count() == FewestButtons;

    void Leave()
    {
        var buttons = eyes.Buttons.ToLookup(button => button.Name);
        if (Player.PlayerSpecialState == SPECIALSTATE.TBattle)
            Fight(buttons);
        else if (Ways.FirstOrDefault(buttons.Contains) is { } way)
            Click(buttons[way].First());
        else if (buttons.Contains("5152_BTN_Select"))
            game.LogIn(account);
        else if (CSSceneController.Instance.IsFirstGame && !PnxFormsManager.Instance.IsModalWindowOpened)
            steps.Add(guide.GoOn() ? "as the game says" : "nothing to do");
        else
            game.Press(Key.Escape);
    }

    /// <summary>Switches automatic play on, so that the battle ends by itself.</summary>
    void Fight(ILookup<string, Spot> buttons)
    {
        const string auto = "WIN_TGL_Entrust";
        if (Player.GetPlayerData(0, Larkon.Shared.ENUMLIST._FIN_PC_OPTION_ENTRUST) != 1 && buttons.Contains(auto))
            Click(buttons[auto].First());
        else if (PnxFormsManager.Instance.IsModalWindowOpened)
            game.Press(Key.Enter);
    }

    void Click(Spot button)
    {
        steps.Add(button.Name);
        game.MoveTo(button.At);
        game.Press();
        game.Release();
    }
}
