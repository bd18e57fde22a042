/*
 * Fills a plain grid from the page that CSMailManager has open, so it follows the page turning in
 * LetterBox and borrows its wording for the title and the days left.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The letters of the open page as a simple list, for templates that need no more.</summary>
sealed class LetterList : WindowCode<LetterList>
{
    static RowKeys Rows_5260_LST_MaillList() => new(CSMailManager.Instance.GetMailBasicInfoEIDList(), _FIN_MAIL_EID);

    /// <summary>
    /// A letter that is no longer known gets the same text as a read one.
    /// </summary>
    static string? Onxxx_5260_LST_MaillList0(long mail) => Text(CSMailManager.Instance.GetMailBasicInfo(mail)?.GMB_Read == false ? 3900164 : 3900163);

    static ControlContent Onxxx_5260_LST_MaillList1(long mail) => LetterWords.TitleOf(mail);

    static string? Onxxx_5260_LST_MaillList2(long mail) => LetterBox.DaysLeft(mail);

    /// <summary>Makes unread letters green.</summary>
    static void Shown_5260_LST_MaillList(PnxGridGroup list, long mail, int row)
    {
        // Only the first column is coloured; a missing cell is skipped.
        if (CSMailManager.Instance.GetMailBasicInfo(mail)?.GMB_Read == false)
            list.GetChild(row, 0)?.Style.Normal.TextColor = CSColors.GreenColor;
    }

    static string Onxxx_5260_LBL_MailMark()
    {
        var mails = CSMailManager.Instance;
        // With 11 letters and 8 on a page, the second page shows 9-11.
        return $"{mails.GetCurStartMailOrder}-{mails.GetCurEndMailOrder} ({Text(3900165)}{mails.GetTotalMailCount})";
    }
}
