/*
 * Fills or empties the result card directly, control by control. Merging shows the new commander
 * here after the server's answer, and clears the card once another commander is laid on one of the
 * two cards.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>The third card on the tab for merging. It shows the new commander.</summary>
static class MergedCard
{
    public static void Clear()
    {
        if (TroopsWindow.Window is { } window)
            Show(window, 0);
    }

    /// <summary>
    /// An id without a commander, such as the 0 from Clear, empties the card and brings its
    /// question text back.
    /// </summary>
    public static void Show(PnxWindow window, long commander)
    {
        var found = Player.GetCommander(commander);
        // The key and the picture change together, so that the card doesn't keep referring to an
        // earlier commander.
        if (window.GetControlByType<PnxDrawTexture>("5554_PIC_Card_CMD_Result") is { } picture)
        {
            (picture.VarKeyName, picture.VarKeyValue) = (found is null ? 0 : _FIN_CMD_ID, found?.CMDID ?? 0);
            picture.Image = found is null ? null : ImgFactory.LoadImage("Img/" + CommanderPictures.Portrait("CMD_PORTRAIT_FR", found.OriginCMDID).Value);
        }
        if (window.GetControlByType<PnxLabel>("5554_LBL_MixQuestion") is { } question)
            question.Text = found is null ? Text(3900678) ?? "" : "";
        if (window.GetControlByType<PnxLabel>("5554_LBL_MixCmdName") is { } name)
            name.Text = CommanderNames.Onxxx_CmdID_LBL_CmdName(commander);
        if (window.GetControlByType<PnxLabel>("5554_LBL_MixInGreade") is { } stars)
            stars.Text = found is null ? "" : CommanderNames.Onxxx_CmdID_LBL_GradeStr(stars, commander);
    }
}
