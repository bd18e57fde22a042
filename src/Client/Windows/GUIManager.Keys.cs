using Larkon.Client;

namespace ZPGUIManager;

/// <summary>
/// Keys that work in windows without focus: Escape closes the front window, Enter and Space answer a message. A key works when it is released over
/// the same window as it was pressed for, so that one press can't answer two messages.
/// </summary>
public sealed partial class GUIManager
{
    static readonly Key[] AnsweringKeys = [Key.Escape, Key.Enter, Key.KeypadEnter, Key.Space];

    /// <summary>The endings in the names of buttons that close a window, in order of preference.</summary>
    static readonly string[] ClosingNames =
        ["End", "END", "_BTN_Cancel", "ResultCancel", "_BTN_Close", "_BTN_SkipAll", "_BTN_Back", "_BTN_Disagree", "_BTN_ChangeAccount", "_BTN_Confirmation"];

    /// <summary>Seconds after the last typed character for which the player is assumed to be still typing.</summary>
    const double SecondsBetweenWords = 0.8;

    PnxWindow? keyWindow;
    Haste keyHaste = new();

    /// <summary>Whether a key has clicked a button in this step. Other code must ignore the key then.</summary>
    internal bool HasKeyAnswered { get; set; }

    /// <summary>Handles the keys of this step.</summary>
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
            // A key can be pressed and released within one step.
            if (input.WasReleased(key) && keyWindow is { } window)
                Press(key, window);
        }
    }

    /// <summary>
    /// Whether a key was probably not meant for this window: it opened while the player was typing or clicking through a dialog, or just before the
    /// key was pressed.
    /// </summary>
    bool IsMeantForAnother(PnxWindow? window)
    {
        if (window?.Owner.GetAbove<PnxForm>() is not { IsNew: true } form)
            return false;
        var now = Game.Current.Time.Real;
        return now < Game.Current.Input.TypedAt + SecondsBetweenWords || now < form.Since + Haste.Reaction || (keyHaste.IsGoingOn && form.Since >= keyHaste.Since);
    }

    /// <summary>
    /// Escape without a window: closes the phone's chat, leaves the text field or the chat, closes a widget, or deselects the troop on the map,
    /// whichever comes first.
    /// </summary>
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
    /// The window that a key is for. A message comes first. Other windows get only Escape, and Enter where there is no chat; the result of a battle
    /// gets all keys. A text field with the focus keeps all keys but Escape.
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

    /// <summary>For Escape the button that closes the window or answers no, for other keys the confirm button; null if there is none.</summary>
    static PnxButton? ButtonFor(Key key, PnxWindow window)
    {
        var buttons = window.GetControlByTypes<PnxButton>().FindAll(button => button is { Enabled: true, IsShown: true });
        if (key != Key.Escape)
            return buttons.Find(button => button.IsConfirm);
        return ClosingNames.Select(name => buttons.Find(button => button.Name.EndsWith(name, StringComparison.Ordinal))).FirstOrDefault(button => button != null)
            ?? (window.FormMode == FormModes.Modal && buttons is [var only] ? only : null);
    }
}
