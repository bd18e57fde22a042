/*
 * Shows one plot of the local map and lets the player attack it or give it up. Opening stores the
 * plot's index and owner in the window's parameters; the buttons, the countdown and the refresh
 * after a new map read them back from there. The countdown reserves its own next run until the
 * truce is over or the window is closed or shows another plot. Questions go out through
 * MsgSystem.Ask, and the method marked with the same message id carries on with the listed
 * arguments. Without an owner above 0, the guards' row in the table TroopsPosition fills most
 * labels.
 */
using Larkon.Client;
using static Larkon.Client.GlobalVar;
using static Larkon.Client.WorldAssetType;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GameConstants;
using static ZPGUIManager.CommanderPictures;
using static ZPGUIManager.PlayerValues;

namespace ZPGUIManager;

/// <summary>A field or a mine: its owner, what it brings, and the buttons to take it or to let it go.</summary>
sealed class PlotWindow : WindowCode<PlotWindow>
{
    /// <summary>
    /// Name and Comment are text ids, and Goods ends the path of an icon, so a farm shows
    /// "Img/icons/food". Opening indexes this table directly, so a kind without an entry throws.
    /// </summary>
    static readonly Dictionary<WorldAssetType, (int Name, int Comment, string Goods)> Words = new()
    {
        [WorldAssetType_Farm] = (3900044, 3900048, "food"), [WorldAssetType_Silver] = (3900045, 3900049, "silver"),
        [WorldAssetType_Iron] = (3900046, 3900050, "iron"),
    };

    /// <summary>The var with the player's own plot of each kind, and the message if he wants a second one.</summary>
    static readonly Dictionary<WorldAssetType, (long Spot, string Refusal)> Held = new()
    {
        [WorldAssetType_Farm] = (_FIN_PC_FARM_INDEX, "NSYS_MAX_GETFARM"), [WorldAssetType_Silver] = (_FIN_PC_SMINE_INDEX, "NSYS_MAX_GETSMINE"),
        [WorldAssetType_Iron] = (_FIN_PC_IRON_INDEX, "NSYS_MAX_GETIRON"),
    };

    static string Path => GUIPath("GUI/NaturalResources/5220_WIN_NaturalResources");

    /// <summary>The position of the troops that defend plots without an owner.</summary>
    static long Guards => PlotRules.Guards(Data.Tables, Player.Amount(_FIN_PC_PROVINCEID));

    public static void OpenAssetUI_5220_WIN_NaturalResources(WorldAssetType passetType, long ownerAID, long subIndex)
    {
        if (AddGUIObject(Path, _FIN_PC_ID, ownerAID) is not { } window)
            return;
        // The order matters: FollowMap and the buttons take the plot first and the owner second,
        // both as long. This must be set before ShowTruce is called below, which stops if the plot
        // stored here is not its own.
        window.Param.Param = [subIndex, ownerAID];
        var (name, comment, goods) = Words[passetType];
        window.Text = Text(name) ?? "";
        window.GetControl("5220_LBL_FarmComent")?.Text = Text(comment) ?? "";
        window.GetControl("5220_PIC_Output")?.Image = ImgFactory.LoadImage("Img/icons/" + goods);
        var isOwn = ownerAID > 0 && Player.IsMe(ownerAID);
        window.SetHidableControl<PnxButton>("5220_BTN_FarmAbandon", isOwn);
        window.SetHidableControl<PnxButton>("5220_BTN_FarmOccupation", !isOwn);
        var spot = CSCurLocalMapInfo.Instance.GetLocalResources(subIndex);
        window.GetControl("5220_LBL_FarmOutputNumber")?.Text = CSUtils.GetString_Currency(spot?.GetVarValue(_FIN_SM_AMOUNT) ?? 0);
        // Ends a countdown left from an earlier opening, so that the one started next runs alone.
        KXTimer.CancelReserveFunctions("ResourceAssetCoolTime");
        ShowTruce(subIndex);
    }

    /// <summary>Called when the server has sent the map again. The plot in the window may have another owner then.</summary>
    public static void FollowMap()
    {
        if (FindOpen(Path)?.Param.Param is not [long spot, long before])
            return;
        var owner = CSCurLocalMapInfo.Instance.GetLocalResources(spot)?.Owner ?? 0;
        if (owner != before && !Player.IsMe(owner))
            Player.RequestOtherUserinfo(owner);
        // Opens again even with the same owner, which refreshes the amount, the buttons and the
        // truce, and stores the new owner for the next comparison. The kind comes from the last
        // request, since the parameters don't hold it.
        OpenAssetUI_5220_WIN_NaturalResources((WorldAssetType)CSCurLocalMapInfo.Instance.LastReqResourceType, owner, spot);
    }

    /// <summary>Counts down the truce while the window shows this plot.</summary>
    [DelayedCall("ResourceAssetCoolTime")]
    static void ShowTruce(long subIndex)
    {
        // A run that was reserved for another plot or for a closed window ends here and reserves
        // nothing more.
        if (FindOpen(Path) is not { } window || window.Param.Param is not [long shown, ..] || shown != subIndex)
            return;
        var left = TruceOf(subIndex);
        window.SetHidableControl<PnxGroup>("5220_GRP_Truce", left > TimeSpan.Zero);
        // At most one of the two groups shows: the truce while time is left, the power afterwards,
        // and neither if the window's key value is 0 by then.
        window.SetHidableControl<PnxGroup>("5220_GRP_Power", left <= TimeSpan.Zero && window.VarKeyValue > 0);
        window.GetControl("5220_LBL_CoolTime")?.Text = CSUtils.GetLeftTimeStr(left);
        window.SetEnableControl<PnxButton>("5220_BTN_FarmOccupation", left <= TimeSpan.Zero);
        if (left > TimeSpan.Zero)
            KXTimer.ReserveFunctions(1, "ResourceAssetCoolTime", ("SubIndex", subIndex));
    }

    static void ButtonClicked_5220_BTN_FarmOccupation(PnxButton button)
    {
        Gui.DeHighLightControl(button);
        var map = CSCurLocalMapInfo.Instance;
        var (land, floor) = (map.LastReqResourceType, Player.Amount(_FIN_PC_CASTLEFLOOR_INDEX));
        if (!Held.TryGetValue((WorldAssetType)land, out var held) || button.ParentWindow!.Param.Param is not [long spot, long owner]
            || map.GetLocalResources(spot) is not { } record)
            return;
        // After a truce another player may have taken the plot, so its data is requested again first.
        var kind = owner > 0 && record.GetVarValue(_FIN_SM_LEFT_TIME) > 0 ? CONST_LACKTROOPS_USERRESOURCE : CONST_LACKTROOPS_RESOURCE;
        // An index of 0 already means that the player holds a plot of this kind; only a negative
        // number lets him go on.
        if (Player.GetPlayerData(0, held.Spot) >= 0)
        {
            MsgSystem.OnMsg(held.Refusal, 1);
            return;
        }
        if (kind == CONST_LACKTROOPS_USERRESOURCE)
            DeleteGUIObject(button.ParentWindow);
        // A plot of a guild mate is attacked only after the player has answered the question. The
        // argument list must match the parameters of Attack in their order.
        if (IsFriend(owner))
            MsgSystem.Ask("NSYS_PLOT_OF_FRIEND", [kind, land, floor, spot], () => OwnerOf(spot), owner);
        else
            Attack(kind, land, floor, spot);
    }

    [DialogAnswer("NSYS_PLOT_OF_FRIEND")]
    static void Attack(long kind, long land, long floor, long spot)
    {
        if (Player.IsAttackState(kind, land, floor, spot))
            AttackOrders.RequestAttackOrder(kind, land, floor, spot);
    }

    static void ButtonClicked_5220_BTN_FarmAbandon(PnxButton button)
    {
        var map = CSCurLocalMapInfo.Instance;
        if (button.ParentWindow!.Param.Param is [long spot, ..] && map.GetLocalResources(spot) is { } plot)
            MsgSystem.Ask("NSYS_LET_PLOT_GO", [map.LastReqResourceType, map.LastReqFloor, spot], () => OwnerOf(spot), plot.GetVarValue(_FIN_SM_AMOUNT));
    }

    [DialogAnswer("NSYS_LET_PLOT_GO")]
    static void LetGo(long land, long floor, long spot)
    {
        CSGameConnector.Instance.RequestGiveUpResource(land, floor, spot);
        DeleteGUIObject(Path);
    }

    static ControlContent Onxxx_5220_LBL_OwnerName(long lord) =>
        lord > 0 ? ControlContent.Typed(CSUsersInfo.Instance.GetPlayerName(lord)) : Data.GetKoreanName("TroopsPosition", "TPOS_STRING", Guards);

    static string Onxxx_5220_LBL_OwnerLevel(long lord) =>
        $"Lv {(lord > 0 ? LevelOf(lord) : Data.GetCSVIntData("TroopsPosition", "TPOS_LV", Guards))}";

    static string Onxxx_5220_LBL_OwnerPower(long lord) => lord > 0 ? AmountOf(lord, _FIN_PC_ATTACK_POWER) : "";

    /// <summary>
    /// Without an owner the flag is the shared country's, while the text from CountryAround names
    /// the nation that the guards have in their table.
    /// </summary>
    static ControlContent Onxxx_5220_PIC_CityFlag(long lord) => CountryFlag(lord > 0 ? CountryOf(lord) : CONST_COUNTRY_Share);

    /// <summary>The owner's country, or his guild if it is the player's own. Then the country can be seen from the flag.</summary>
    static ControlContent Onxxx_5220_LBL_CityFlag(PnxLabel label, long lord)
    {
        var isFriend = IsFriend(lord);
        label.Style.Normal.TextColor = isFriend ? CSColors.GreenColor : CSColors.BeigeColor;
        return isFriend && Guilds.GetGuildName(Guilds.GetMyGuildID(), out var guild) ? ControlContent.Typed(guild) : CountryAround(lord);
    }

    /// <summary>
    /// Leaves out plots without an owner and the player himself, so that neither brings up the
    /// question nor turns the label green.
    /// </summary>
    static bool IsFriend(long lord) => lord > 0 && !Player.IsMe(lord) && Guilds.CheckIsMyGuidMember(lord);

    static string? CountryAround(long lord) =>
        lord > 0 ? CountryName(CountryOf(lord)) : Data.GetKoreanName("Nation", "NAT_STRING", Data.GetCSVIntData("TroopsPosition", "TPOS_NAT", Guards));

    static ControlContent Onxxx_5220_PIC_LeaderCmd(long lord) =>
        Portrait("CMD_PORTRAIT_FR", lord > 0 ? LeaderOf(lord) : Data.GetCSVIntData("TroopsPosition", "TPOS_GENERAL_CMD", Guards));

    static long OwnerOf(long spot) => CSCurLocalMapInfo.Instance.GetLocalResources(spot)?.Owner ?? 0;

    /// <summary>
    /// A missing record gives null, which fails the pattern just as 0 does, so both count as no
    /// truce.
    /// </summary>
    static TimeSpan TruceOf(long spot) =>
        CSCurLocalMapInfo.Instance.GetLocalResources(spot)?.GetVarValue(_FIN_SM_LEFT_TIME) is > 0 and var left
            ? Player.GetLeftTime(left) : TimeSpan.Zero;
}
