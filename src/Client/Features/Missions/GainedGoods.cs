/*
 * Turns each raised gain event into a picture with a formatted amount and adds it to a list on the
 * shared instance. The first entry books Show for a moment later. Show hands the whole list to one
 * slip and empties it, so that the next gain books again.
 */
using Larkon.Client;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>Shows amounts that the player receives outside of missions. Amounts that arrive together are shown in one slip.</summary>
sealed class GainedGoods : IAccountState
{
    /// <summary>
    /// Counted from the first amount; later ones don't extend it.
    /// </summary>
    const double SecondsToCollect = 0.1;
    const int Received = 5609953;

    readonly List<RewardPart> parts = [];

    [OnRaised("TEXTBOX_GAIN_SILVER")]
    static void Silver(long amount) => Gain("silver", amount);

    [OnRaised("TEXTBOX_GAIN_GOLD")]
    static void Gold(long amount) => Gain("gold", amount);

    [OnRaised("TEXTBOX_GAIN_FAME")]
    static void Fame(long amount) => Gain("fame", amount);

    [OnRaised("TEXTBOX_GAIN_FOOD")]
    static void Food(long amount) => Gain("food", amount);

    [OnRaised("TEXTBOX_GAIN_IRON")]
    static void Iron(long amount) => Gain("iron", amount);

    [OnRaised("TEXTBOX_GAIN_ORDER")]
    static void Orders(long amount) => Gain("orders", amount);

    [OnRaised("TEXTBOX_GAIN_LAUREL")]
    static void Laurels(long amount) => Gain("laurels", amount);

    [OnRaised("TEXTBOX_GAIN_MEDAL")]
    static void Medals(long amount) => Gain("medals", amount);

    [OnRaised("TEXTBOX_GAIN_VOUCHERS")]
    static void Vouchers(long amount) => Gain("vouchers", amount);

    static void Gain(string picture, long amount)
    {
        var parts = Singleton<GainedGoods>.Instance.parts;
        parts.Add(new RewardPart(ImgFactory.LoadImage("Img/icons/" + picture), CSUtils.GetString_Currency(amount)));
        // Gold and then food within 0.1 seconds make the count 1, then 2: one booking, one slip
        // with two parts.
        if (parts.Count == 1)
            Game.Current.Calls.Book(SecondsToCollect, nameof(GainedGoods), Show);
    }

    static void Show()
    {
        var parts = Singleton<GainedGoods>.Instance.parts;
        // The slip gets a copy, because the shared list is cleared next. Without clearing, the
        // count would not come back to 1 and later gains would book nothing.
        RewardSlip.Show(Text(Received) ?? "", [.. parts]);
        parts.Clear();
    }
}
