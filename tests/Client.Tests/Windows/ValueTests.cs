/*
 * Checks how the name of a control and the key of its window together give a text, a picture or a
 * visible mark. Each test writes a window GUI/9 around the control, stores data for players or
 * commanders, adds the window with a key and reads what the control shows. Showing has to come
 * first, as it starts the game and says which account is the player's own; the data comes before
 * the window, which is filled from it.
 */
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>The names of controls decide what they show, in any window.</summary>
public sealed class ValueTests
{
    const long Me = 7;
    const long Other = 9;

    /// <summary>
    /// Shows one label in a window for the player with this key and returns its text. Me has a
    /// large level to test separators, Other has level, country and power. Any other key, such as
    /// 0, finds no data set here. The text is read before the game is disposed.
    /// </summary>
    static string Shown(string control, long key, string more = "")
    {
        using var game = Showing($"<PnxLabel name='{control}' rect='0 0 100 20' {more} />");
        CSPlayer.Instance.GetPlayerInfo(Me).NormalData.UpdateVar(_FIN_PC_LEVEL, 1234567);
        var other = CSPlayer.Instance.GetPlayerInfo(Other).NormalData;
        other.UpdateVar(_FIN_PC_LEVEL, 15);
        other.UpdateVar(_FIN_PC_COUNTRY, 2);
        other.UpdateVar(_FIN_PC_CURRENT_POWER, 12500);
        GUIManager.Instance.AddGUIObject("GUI/9", _FIN_PC_ID, key);
        return game.Get<PnxLabel>(control).Text;
    }

    static WrittenWindows Showing(string control)
    {
        var game = new WrittenWindows(("GUI/9", "", control));
        GlobalVar.Instance.UpdateMyVarOne(VarTypeDef.VTD_AID, Me);
        return game;
    }

    /// <summary>
    /// Hands in a record for the player's own account by way of the packet router, so the values
    /// take the same path as received ones. The kind says what the key means, such as a commander.
    /// </summary>
    static void Owns(long kind, long key, params VarDataPair[] values) =>
        PacketRouter.Instance.OnRecord(new CategoryRecord(new(_FIN_NAT_ID, 1), new(kind, key), values, Me));

    /// <summary>
    /// The same level 15 becomes "Lv 15" or "15", depending on the control's name alone. Key 0
    /// gives "-".
    /// </summary>
    [Theory]
    [InlineData("5346_LBL_Level", Other, "Lv 15")]
    [InlineData("5593_LBL_IntrodLevel", Other, "15")]
    [InlineData("5593_LBL_IntrodLevel", 0, "-")]
    [InlineData("5593_LBL_IntrodCountry", Other, "[Reed]")]
    [InlineData("5580_LBL_ApplicantPower", Other, "12,500")]
    [InlineData("5800_LBL_InInfoName", 0, "-")]
    [InlineData("5511_LBL_Rank", Other, "001")]
    public void Players(string control, long account, string text) => Assert.Equal(text, Shown(control, account));

    /// <summary>
    /// With enchant 6 and no way the picture has number 06; way 1 makes it 07 with the ending _1,
    /// and evolution 2 changes nothing about that. At enchant 1, evolution 3 has a star of its own,
    /// while 4 falls back to the empty heart.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, "Heart_Null")]
    [InlineData(6, 0, 0, "Cmd_Up_06")]
    [InlineData(6, 0, 1, "Cmd_Up_07_1")]
    [InlineData(6, 2, 1, "Cmd_Up_07_1")]
    [InlineData(1, 3, 0, "CmdCard_GodStar_06")]
    [InlineData(1, 4, 0, "Heart_Null")]
    public void The_mastery_of_commanders(long enchant, long evolution, long way, string picture)
    {
        using var game = Showing("<PnxBox name='5554_BOX_DetailMastery' rect='0 0 20 20' />");
        Owns(_FIN_CMD_ID, 40, new(_FIN_CMD_ENCHANT_LV, enchant), new(_FIN_CMD_INTPAR3, evolution), new(_FIN_CMD_INTPAR2, way));
        GUIManager.Instance.AddGUIObject("GUI/9", _FIN_CMD_ID, 40);
        Assert.EndsWith("/" + picture, game.Get<PnxBox>("5554_BOX_DetailMastery").Image?.Name);
    }

    [Fact]
    public void A_mark_comes_back_when_its_window_is_filled_again()
    {
        using var game = Showing("<PnxBox name='5554_BOX_DetailRevert' rect='0 0 20 20' />");
        // This record has a level but no owner, so the mark starts hidden.
        Owns(_FIN_CMD_ID, 40, new VarDataPair(_FIN_LV, 1));
        var mark = GUIManager.Instance.AddGUIObject("GUI/9", _FIN_CMD_ID, 40)!.GetControl("5554_BOX_DetailRevert")!;
        Assert.False(mark.Visible);

        Owns(_FIN_CMD_ID, 40, new VarDataPair(_FIN_CMD_OWNER_AID, Me));
        // The new record alone isn't relied on; the window is filled again under the same key. The
        // mark is still the control found before, so hiding must not have put it out of reach of
        // the filling.
        GUIManager.Instance.UpdateContents("GUI/9", _FIN_CMD_ID, 40);
        Assert.True(mark.Visible);
    }

    /// <summary>
    /// Shown sets no data for the key 4, so the country can't come from either of its two players.
    /// </summary>
    [Fact]
    public void Whoever_rules_a_dungeon_has_his_own_country() => Assert.Equal("Reed", Shown("5525_LBL_CountryFlag", 4));

    [Fact]
    public void What_was_hidden_is_filled_when_it_is_shown_and_keeps_hidden_what_is_inside()
    {
        using var game = Showing("""
            <PnxGroup name='9_GRP_Page' rect='0 0 300 60' visible='false'>
              <PnxLabel name='5593_LBL_IntrodLevel' rect='0 0 100 20' />
              <PnxLabel name='5525_LBL_NothingOpen' rect='0 20 300 20' visible='false' />
            </PnxGroup>
            """);
        CSPlayer.Instance.GetPlayerInfo(Me).NormalData.UpdateVar(_FIN_PC_LEVEL, 12);
        GUIManager.Instance.AddGUIObject("GUI/9", _FIN_PC_ID, Me);
        var (level, hint) = (game.Get<PnxLabel>("5593_LBL_IntrodLevel"), game.Get<PnxLabel>("5525_LBL_NothingOpen"));
        // The value exists already, but a label on a hidden page stays empty until the page is
        // shown.
        Assert.Equal("", level.Text);
        game.Get<PnxGroup>("9_GRP_Page").Visible = true;
        // Showing the page fills the level at once. The hint has visible='false' of its own, so it
        // remains hidden and unfilled until it is shown itself.
        Assert.Equal(("12", false, ""), (level.Text, hint.IsShown, hint.Text));
        hint.Visible = true;
        Assert.NotEqual("", hint.Text);
    }

    /// <summary>
    /// The player's level is 1234567 in both cases; isOnlyString leaves the separators out.
    /// </summary>
    [Theory]
    [InlineData("", "1,234,567")]
    [InlineData("isOnlyString='true'", "1234567")]
    public void Plain_numbers_get_separators(string more, string text) => Assert.Equal(text, Shown("5593_LBL_IntrodLevel", Me, more));
}
