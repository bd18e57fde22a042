/*
 * Deletes the window whose path ResetPath converts anew at each reading.
 */
namespace ZPGUIManager;

public sealed partial class GUIManager
{
    static string ResetPath => Convert("GUI/CompulsoryGUI/CommanderUI/5589_WIN_ResetMos");

    public void Delete_5589_WIN_ResetMos() => DeleteGUIObject(ResetPath);
}
