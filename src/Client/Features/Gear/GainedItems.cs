using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Shows each item that the player receives for a moment; then it flies to the bag.</summary>
sealed class GainedItems : WindowCode<GainedItems>
{
    const double TogetherSeconds = 1;
    const int Distance = 84;

    long gainedItems;

    double lastGain = double.NegativeInfinity;
    int gainsTogether;

    static string Path => GUIPath("GUI/CompulsoryGUI/UtilityUI/5568_WIN_GainItem");

    [OnRaised("USERLOG_GAIN_ITEM")]
    [OnRaised("USERLOG_GAIN_ITEM_Count")]
    void GainedItem(long item, long count, long isShown)
    {
        if (item <= 0)
            return;
        if (isShown >= 0)
            OpenGainItem(item, count);
        PrintTextBoxItem(item, count);
    }

    /// <summary>Shows a text about a new item, after the player has read the result of the battle.</summary>
    static void PrintTextBoxItem(long item, long count)
    {
        if (ResultWindow.IsBattleResultOpen || Player.PlayerSpecialState == SPECIALSTATE.TBattle)
            Game.Current.Calls.Book(1, nameof(PrintTextBoxItem), () => PrintTextBoxItem(item, count));
        else
        {
            var amount = count > 1 ? $" ×{CSUtils.GetString_Currency(count)}" : "";
            CSTextBoardManager.Instance.OnTextBoard($"{Data.GetKoreanName("Item", "ITEM_NAME", item)}{amount} {Text(3900344)}");
        }
    }

    /// <summary>Shows an item. Items that arrive together are shown side by side.</summary>
    /// <param name="shownBy">A control that has shown the item already: the item flies from there. Null if there is none.</param>
    public void OpenGainItem(long item, long count, PnxControl? shownBy = null)
    {
        NoticeWindows.Close_164_WIN_EndApp();
        if (BuildGUI(Path) is not { } built || AddGUIObject(Path + ++gainedItems, built, count, item) is not { } window)
            return;
        if (shownBy != null)
        {
            window.ForceSetPosition(shownBy.AbsoluteLocation.X, shownBy.AbsoluteLocation.Y);
            window.Owner.Get<ActionGainGoods>()?.Move(item);
            return;
        }
        var number = Game.Current.Time.Real - lastGain < TogetherSeconds ? ++gainsTogether : gainsTogether = 0;
        lastGain = Game.Current.Time.Real;
        var offset = MainScreenController.Instance.GetXLength((number + 1) / 2 * (number % 2 == 0 ? -Distance : Distance));
        window.ForceSetPosition(window.Location.X + offset, window.Location.Y);
        window.Owner.Get<ActionGainGoods>()?.Move(item);
    }

    static void Onxxx_5568_LBL_ItemDeco(PnxLabel label, long item) =>
        label.Style.Normal.Background = item > 0 ? ImgFactory.LoadImage(ItemSymbolicManager.Instance.GetGainItemGradeBgPath(item)) : null;

    static string Onxxx_5568_LBL_ItemCount(long count, long item) => count > 1 ? CSUtils.GetString_Currency(count) : "";
}
