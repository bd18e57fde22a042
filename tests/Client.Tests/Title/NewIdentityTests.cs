/*
 * Each test gets its own started client and drives it through the windows by control name, as a
 * player would, while the realm it talks to is reached through game.Realm. Because the answers
 * come from the realm later, the tests poll with game.Until before they look at the result. Type
 * fills a field and presses a button; Give puts an item into the bag on the realm's side and waits
 * for the client to learn of it. What a window did is then checked on the screen, in the client's
 * player data or in the realm's own state.
 */
using Larkon.Engine;
using Larkon.Shared;
using ZPGUIManager;

namespace Larkon.Client.Tests;

/// <summary>Friends, names, countries and gifts, between a player and the realm.</summary>
public sealed class NewIdentityTests : IDisposable
{
    readonly TestGame game = TestGame.Started();

    public void Dispose() => game.Dispose();

    void Type(string field, string text, string button)
    {
        game.Wait(0.5);
        game.Get<PnxTextField>(field).Text = text;
        game.Click(button);
    }

    /// <summary>Gives an item to a player. Returns its place in his bag when his client knows it.</summary>
    long Give(string lord, long item)
    {
        // Both lambdas share this variable: the realm writes the new place into it, and the wait
        // below looks for the item at that same place. An item of the same kind in another place
        // therefore does not end the wait.
        long place = -1;
        game.Realm.Realm.Do(world =>
        {
            var player = world.FindPlayer(lord)!;
            place = world.Supply.Item(player, item)[ENUMLIST._FIN_ITEM_INDEX];
        });
        game.Until(() => CSPlayer.Instance.MyNation?.GetItem(item, place) != null);
        return place;
    }

    [Fact]
    public void A_new_lord_names_the_friend_who_brought_him()
    {
        game.Enter("newcomer");
        game.Until(() => game.Sees("5151_BTN_Recommend"));
        game.Click("5151_BTN_Recommend");
        Type("5594_TXF_NameInput", "two words", "5594_BTN_Confirm");
        Assert.NotEmpty(game.Text("5594_LBL_Warning"));

        // The misspelt name is first cancelled, and the button is pressed again without typing, so
        // a cancel has to leave the field as it was. Only the second, confirmed try reaches the
        // answer that no such lord exists.
        Type("5594_TXF_NameInput", "Aredn", "5594_BTN_Confirm");
        game.Answer("160_BTN_Cancel");
        game.Click("5594_BTN_Confirm");
        game.Answer("160_BTN_Select");
        game.Until(() => game.Sees("140_LBL_Message"));
        Assert.StartsWith("No lord of this name", game.Text("140_LBL_Message"));
        game.Answer("140_BTN_Confirm");
        Assert.Equal("Aredn", game.Text("5594_TXF_NameInput"));
        Type("5594_TXF_NameInput", "Arden", "5594_BTN_Confirm");
        game.Answer("160_BTN_Select");
        game.Answer("140_BTN_Confirm");
        game.Until(() => !game.Sees("5594_BTN_Confirm"));
        game.Wait(8);
        Assert.False(game.Sees("5698_LBL_Waiting"));

        // The lord's own name goes through the same question: cancelling keeps "Wetbots" in the
        // field, and confirming "Wetboots" leads on to the main screen.
        Type("5151_TXF_NameInput", "Wetbots", "5151_BTN_Confirm");
        game.Answer("160_BTN_Cancel");
        Assert.Equal("Wetbots", game.Text("5151_TXF_NameInput"));
        Type("5151_TXF_NameInput", "Wetboots", "5151_BTN_Confirm");
        game.Answer("160_BTN_Select");
        game.Until(() => game.Sees("5133_LBL_Silver"));
        CSGameConnector.Instance.RequestRecommanderList();
        game.Until(() => game.Sees("5593_LBL_IntrodName") && game.Text("5593_LBL_IntrodName") == "Arden");
        Assert.True(game.Sees("5593_LBL_RecommDefault"));

        game.PointAt(game.Get("5593_BOX_IntroductionQ"));
        Assert.Equal("Your sponsor", game.Text("5355_LBL_Title"));
        game.Click("5593_BTN_End");
        Assert.False(game.Sees("5355_LBL_Title"));

        var arden = game.Realm.Lord("Arden");
        // ToList runs inside Look, so the letters are gathered there and not later, when the
        // assertion walks through them.
        Assert.Contains(game.Realm.Look(world => world.State.Letters.Values.Where(letter => letter.To == arden.Id).ToList()),
            letter => letter.Text == "USERLOG_SPONSOR_NAMED");
    }

    [Fact]
    public void Another_name_and_another_country_each_cost_a_thing_from_the_bag()
    {
        game.Enter("corunne");
        game.Until(() => game.Sees("5133_LBL_Silver"));
        // Give is an argument here, so it has finished, and the client knows the item, before the
        // window opens with its place.
        RenameWindow.Add_5153_WIN_ChangedName(GlobalVar.CONST_CHANGED_ITEMID, Give("Corunne", GlobalVar.CONST_CHANGED_ITEMID));
        Type("5153_TXF_NameInput", "Arden", "5153_BTN_Confirm");
        // A taken name leaves the window open. The wait includes the button because the next name
        // can be sent only once it is enabled again.
        game.Until(() => game.Text("5153_LBL_Warning").StartsWith("Somebody has this name", StringComparison.Ordinal) && game.Get("5153_BTN_Confirm").Enabled);
        Type("5153_TXF_NameInput", "Maribel", "5153_BTN_Confirm");
        game.Until(() => !game.Sees("5153_BTN_Confirm"));
        game.Step();
        Assert.StartsWith("Maribel", CSLocalMapViewController.FindBuildingSprite(GameConstants.MainBuildingID)!.Owner.FirstBelow<Caption>()!.Text);

        // The lord is looked up by his new name, so this also needs the realm to have taken over
        // the change.
        var place = Give("Maribel", GlobalVar.CONST_CHANGECONTRY_ITEMID);
        ChangeCountryWindow.Add_10001_WIN_ChangeCountry(GlobalVar.CONST_CHANGECONTRY_ITEMID);
        game.Click("10001_BTN_CHOK");
        game.Answer("140_BTN_Confirm");
        // The first choice ended in a message and left the window open; this one is asked about in
        // window 161 and closes it.
        game.Click("10001_BTN_OH");
        game.Answer("161_BTN_Select");
        game.Until(() => !game.Sees("10001_BTN_OH"));
        Assert.Equal(GlobalVar.CONST_COUNTRY_O, CSPlayer.Instance.MyCountryID);
    }

    [Fact]
    public void A_gift_code_works_once()
    {
        game.Enter("arden");
        game.Until(() => game.Sees("5133_LBL_Gold"));
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_OPEN_COUPON_UI_PAR0);
        game.Until(() => game.Sees("140_LBL_Message"));
        Assert.Contains("FIRSTLAMP", game.Text("140_LBL_Message"));
        game.Answer("140_BTN_Confirm");

        game.Click("5609_TXF_CouponIn");
        // This types into the field that was just clicked, whereas the local Type replaces the
        // whole text. After the message is closed, the "S" must still land behind the old text,
        // which gives "LASTLAMPS".
        game.Type("LASTLAMP");
        game.Click("5609_BTN_Confirm");
        game.Until(() => game.Sees("140_LBL_Message"));
        Assert.StartsWith("This code brings nothing", game.Text("140_LBL_Message"));
        game.Answer("140_BTN_Confirm");
        game.Type("S");
        Assert.Equal("LASTLAMPS", game.Text("5609_TXF_CouponIn"));
        // Blanks around the code and small letters are accepted: this counts as FIRSTLAMP.
        Type("5609_TXF_CouponIn", " firstlamp ", "5609_BTN_Confirm");
        game.Until(() => !game.Sees("5609_BTN_Confirm"));
        game.Until(() => game.Text("5133_LBL_Gold") == "150");
        game.Until(() => game.Sees("RewardSlip_LBL_1"));
        Assert.Equal("50", game.Text("RewardSlip_LBL_1"));

        game.Open("5584_WIN_Coupon");
        Type("5584_TXF_NameConts", "FIRSTLAMP", "5584_BTN_Confirm");
        game.Until(() => !game.Sees("5584_BTN_Confirm"));
        // The used code closes the window like a good one, so the unchanged 150 is what shows that
        // it brought nothing more.
        Assert.Equal("150", game.Text("5133_LBL_Gold"));
        game.Answer("140_BTN_Confirm");
        game.Open("5584_WIN_Coupon");
        Type("5584_TXF_NameConts", "SOUPANDLIST", "5584_BTN_Confirm");
        game.Until(() => game.Sees("RewardSlip_LBL_1") && game.Text("RewardSlip_LBL_1") == "20");
    }
}
