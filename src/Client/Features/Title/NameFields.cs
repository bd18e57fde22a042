using Larkon.Client;

namespace ZPGUIManager;

/// <summary>What all windows with a field for a name have in common.</summary>
static class NameFields
{
    public const int NameIsForbidden = 3900040;
    public const int NameIsTaken = 3900043;

    const int NameHasBlank = 3900041;
    const int NameIsEmpty = 5151951;

    /// <summary>Reads a name from a field. If it can't be used, shows why; it stays in the field to be corrected.</summary>
    /// <returns>The name, or null.</returns>
    public static string? TakeName(PnxControl confirm, string fieldName, string warningName)
    {
        if (confirm.ParentWindow?.GetControlByType<PnxTextField>(fieldName) is not { Text: var name } field)
            return null;
        if (name.Length == 0)
        {
            RefuseName(confirm.ParentWindow, warningName, NameIsEmpty);
            field.SetFocus();
            return null;
        }
        if (GlobalConfig.Instance.IsTessel ? !CSTextBoardManager.CheckSpaceString(name) : name.Contains(' '))
        {
            RefuseName(confirm.ParentWindow, warningName, NameHasBlank);
            return null;
        }
        confirm.ParentWindow.GetControl(warningName)?.Text = "";
        return name;
    }

    /// <summary>Asks the platform whether a name is allowed. The answer calls the method of the button.</summary>
    public static void LetCheckName(PnxControl confirm, string fieldName, string warningName)
    {
        if (TakeName(confirm, fieldName, warningName) is { } name)
            Tessel.Instance.getNGWord(confirm.Name, name);
    }

    /// <summary>Shows what is wrong with a name.</summary>
    public static void RefuseName(PnxWindow? window, string warningName, int problem) =>
        window?.GetControl(warningName)?.Text = StringManager.Instance.GetString_KR(problem) ?? "";
}
