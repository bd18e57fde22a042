using Larkon.Client;

namespace ZPGUIManager;

/// <summary>
/// What keys do to windows, whatever has the focus: Escape closes the front one, Enter and Space answer a message. A key counts
/// when it is let go over the window that it was pressed for, so that one stroke never answers twice.
/// </summary>
public sealed partial class GUIManager
{
    static readonly Key[] AnsweringKeys = [Key.Escape, Key.Enter, Key.KeypadEnter, Key.Space];

    /// <summary>How the names of buttons end that close a window, or else lead back.</summary>
    static readonly string[] ClosingNames =
        ["End", "END", "_BTN_Cancel", "ResultCancel", "_BTN_Close", "_BTN_SkipAll", "_BTN_Back", "_BTN_Disagree", "_BTN_ChangeAccount", "_BTN_Confirmation"];

    /// <summary>Whoever has typed a letter may go on for so long before he looks up.</summary>
    const double SecondsBetweenWords = 0.8;

    PnxWindow? keyWindow;
    Haste keyHaste = new();

    /// <summary>Whether a key has pressed a button in this step, and means nothing else then.</summary>
    internal bool HasKeyAnswered { get; set; }

    /// <summary>Looks at the keys of this step.</summary>
    public void CheckWindowKeys()
    {
        var input = Game.Current.Input;
        HasKeyAnswered = false;
        foreach (var key in AnsweringKeys)
        {
            if (input.WasPressed(key))
            {
                keyWindow = AnsweringWindow(key);
                if (key == Key.Escape && keyWindow is null)
                    GoBack();
                if (key != Key.Escape && IsMeantForAnother(keyWindow))
                {
                    keyHaste.GoOn();
                    keyWindow = null;
                }
            }
            // A short stroke may come and go within one step.
            if (input.WasReleased(key) && keyWindow is { } window)
                Press(key, window);
        }
    }

    /// <summary>Whoever types on, or hurries through a talk, has not read what is asked now. Nor has anybody in so short a time.</summary>
    bool IsMeantForAnother(PnxWindow? window)
    {
        if (window?.Owner.GetAbove<PnxForm>() is not { IsNew: true } form)
            return false;
        var now = Game.Current.Time.Real;
        return now < Game.Current.Input.TypedAt + SecondsBetweenWords || now < form.Since + Haste.Reaction || (keyHaste.IsGoingOn && form.Since >= keyHaste.Since);
    }

    /// <summary>No window answers: a phone's chat is left, a field, the chat with what stands in it, a screen of widgets, or the troop that is chosen on a field.</summary>
    void GoBack()
    {
        if (ChatOutput.Instance.LeavePhoneChat())
            return;
        if (Game.Current.Router.Typing != null)
            Game.Current.Router.KeyTarget = null;
        else if (!ChatInput.Leave() && !UIPrefabManager.Instance.GoBack())
            CSLocalMapViewController.Instance.FreeSelectObject();
    }

    void Press(Key key, PnxWindow window)
    {
        keyWindow = null;
        if (!window.Exists() || AnsweringWindow(key) != window || ButtonFor(key, window) is not { } button)
            return;
        HasKeyAnswered = true;
        keyHaste.Act();
        Game.Current.Router.TakeKeys();
        button.MakeButtonClick(new ClickEventArgs(MouseButton.Left));
    }

    /// <summary>
    /// A message comes first. Other windows hear Escape only, and Enter where nobody could want to talk; so does the result of a battle. A
    /// field keeps all keys but Escape.
    /// </summary>
    static PnxWindow? AnsweringWindow(Key key)
    {
        var forms = PnxFormsManager.Instance.Forms;
        var isMessage = PnxFormsManager.Instance.IsModalWindowOpened;
        if (PnxFormsManager.Instance.OpenedDropDown != null)
            return null;
        if (Game.Current.Router.Typing is PnxTextInput { Enabled: true, ParentWindow: { IsGUIActive: true } typed })
            return key == Key.Escape && ButtonFor(key, typed) != null ? typed : null;
        var isForResult = key != Key.Escape && !isMessage && (key == Key.Space || CSPlayer.Instance.IsMapScene);
        for (var i = forms.Count - 1; i >= 0; i--)
        {
            if (forms[i] is { Visible: true, Owner.IsActive: true, SingleWindow: { IsShown: true, IsClosing: false, Enabled: true } window }
                && (window.FormMode == FormModes.Modal || !isMessage) && (window.IsBattleResult || !isForResult) && ButtonFor(key, window) != null)
                return window;
        }
        return null;
    }

    /// <summary>The button that says no or closes the window, or the one that says yes.</summary>
    static PnxButton? ButtonFor(Key key, PnxWindow window)
    {
        var buttons = window.GetControlByTypes<PnxButton>().FindAll(button => button is { Enabled: true, IsShown: true });
        if (key != Key.Escape)
            return buttons.Find(button => button.IsConfirm);
        return ClosingNames.Select(name => buttons.Find(button => button.Name.EndsWith(name, StringComparison.Ordinal))).FirstOrDefault(button => button != null)
            ?? (window.FormMode == FormModes.Modal && buttons is [var only] ? only : null);
    }
}
