/*
 * Turns the resource names of the letter windows into paths with GUIManager.Convert. Nothing is
 * stored, so each read converts the name again.
 */
namespace ZPGUIManager;

static class LetterPaths
{
    public static string BoxPath => GUIManager.Convert("GUI/MailUI/5557_WIN_MailBox");

    public static string LetterPath => GUIManager.Convert("GUI/MailUI/5261_WIN_MailReceive");

    public static string WritingPath => GUIManager.Convert("GUI/MailUI/5556_WIN_MailSend");

    public static string EnclosingPath => GUIManager.Convert("GUI/MailUI/5262_WIN_MailAttachItem");

    public static string ChoicePath => GUIManager.Convert("GUI/MailUI/5603_WIN_MailGetAll");
}
