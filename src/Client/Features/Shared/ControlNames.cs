using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Similar windows have controls with the same names after the number of the window.</summary>
static class ControlNames
{
    /// <summary>The beginning of all control names in a window, such as "5516_".</summary>
    public static string Prefix(PnxControl control) => control.Name[..5];
}
