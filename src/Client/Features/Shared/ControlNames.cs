using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Windows that are much alike have controls of the same names behind the number of the window.</summary>
static class ControlNames
{
    /// <summary>What the names of all controls in a window begin with: "5516_".</summary>
    public static string Prefix(PnxControl control) => control.Name[..5];
}
