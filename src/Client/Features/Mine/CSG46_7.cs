/*
 * Shows the last raid of the gallery in which the player is. OnMsg2 picks the raid's ID, and Raid,
 * Boss and PointsOf look up the details through it, so the parts that InitUIManager registers
 * agree about one raid. Whether the foreman is awake comes from his troop in the dungeon instead,
 * and decides between attacking and summoning. UpdateList fills the ranking, while a routine polls
 * the troop's health for the bar.
 */
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>The foreman whom the guild has called out last: his remaining strength, and the damage that each member has done.</summary>
public sealed class CSG46_7 : MineWindow
{
    const string Positions = "TroopsPosition", List = "g46_7_1_2_1_0_1_0_Grid";
    const double UpdateInterval = 0.3;

    /// <summary>The commander whose picture is shown while no foreman is known.</summary>
    const long UnknownCommander = 208;

    /// <summary>
    /// Holds the name of the window that the toggle opens. OnDestroyed deletes it too, so that it
    /// doesn't outlive this window.
    /// </summary>
    static readonly string[] Barred = ["g46_12"];

    /// <summary>
    /// Stays 0 until OnMsg2 finds a first raid.
    /// </summary>
    long mRaidID;

    /// <summary>Not the selected troop: the player may have selected another one since he opened the window.</summary>
    static DunTroopsObject? Foreman => DungeonManager.Instance.GetForeman(Gallery);

    static bool IsAwake => Foreman is not null;

    MyGuildRaidInfo? Raid => CSRaidInfo.Instance.GetGuildRaidInfo(mRaidID);

    /// <summary>
    /// Is 0 while the raid is unknown, so code that opens another window for the boss tests for a
    /// value above 0 first.
    /// </summary>
    long Boss => Raid?.TroopPosID ?? 0;

    public override void OnMsg2(UIMessage message, long keyName, long keyValue, string part = "")
    {
        // While the server sends all raids again, the last one stays.
        mRaidID = CSRaidInfo.Instance.GetLastRaidInfoByNationGID(Gallery)?.REID ?? mRaidID;
        // Comes after the ID is set, so that whatever the base call fills already reads the new
        // raid.
        base.OnMsg2(message, keyName, keyValue, part);
    }

    /// <param name="staysInPlace">Keeps the scroll position, because the player is reading the list.</param>
    public void UpdateList(bool staysInPlace) =>
        FillList(List, (CSRaidInfo.Instance.GetLastRaidInfoByNationGID(Gallery) is not { } raid ? [] : raid.GetMyGuildraidInfoUserDealPoint())
        .Select((account, place) => new UIReuseContentsData(account, mRaidID, place + 1)), staysInPlace);

    protected override void InitUIManager()
    {
        AddValue("g46_7_1_1_0_Label", (_, _, _) => Gallery < 1 ? ""
            : Local(IsAwake ? "CSG46_7__15" : "CSG46_7__1", NameIn("NationGroup", "NATG_NAME", Gallery)));
        AddBoss();
        AddDeeds();
        AddRows();
        // Pairs the end of a part's name with the end of its text key: "2_2_0_Label" and "2" make
        // g46_7_1_2_2_0_Label show CSG46_7__2.
        foreach (var (part, text) in ((string, string)[])
        [
            ("2_2_0_Label", "2"), ("2_3_0_Label", "3"), ("2_4_0_Label", "4"), ("2_1_1_1_0_Rank", "5"), ("2_1_1_1_1_Name", "6"), ("2_1_1_1_3_Level", "8"),
            ("2_1_1_1_4_Attempt", "9"), ("2_1_1_1_5_Point", "10"), ("2_1_1_1_6_Info", "11"),
            ("2_5_0_Label", "12"), ("2_6_0_Label", "13"), ("2_7_0_Label", "16"), ("2_0_5_0_Label", "17"),
        ])
            AddText("g46_7_1_" + part, "CSG46_7__" + text);
        AddValue("g46_7_1_2_2_2_Name", (_, _, _) => NameOf(Raid?.CallerAID ?? 0));
        AddValue("g46_7_1_2_3_1_Name", (_, _, _) => Raid is { } raid ? CSUtils.GetConvertedStrDateTimeFromLong(raid.spawnTime) : "");
        // The dash marks a known raid without a last account, as opposed to an unknown raid, which
        // leaves the label empty.
        AddValue("g46_7_1_2_4_2_Name", (_, _, _) => Raid is not { } raid ? "" : raid.LastAID < 1 ? "-" : NameOf(raid.LastAID));
    }

    protected override void OnDestroyed() => UIPrefabManager.Instance.UIDelete(Barred[0]);

    /// <summary>
    /// An account below 1 gives an empty text, which covers the 0 that is passed when there is no
    /// raid.
    /// </summary>
    static ControlContent NameOf(long account) => account < 1 ? "" : ControlContent.Typed(CSUsersInfo.Instance.GetPlayerName(account));

    void AddBoss()
    {
        AddImage("g46_7_1_2_0_1_0_Place", _ => DescriptionOf(Gallery));
        // A cell of 0 or less falls back to the picture of UnknownCommander, while the name stays
        // empty in the same case.
        AddValue("g46_7_1_2_0_1_1_Sprite",
            (_, _, _) => CommanderPictures.CutOut(Cell(Positions, "TPOS_GENERAL_CMD", Boss) is > 0 and var commander ? commander : UnknownCommander));
        AddValue("g46_7_1_2_0_2_Name", (_, _, _) => Cell(Positions, "TPOS_GENERAL_CMD", Boss) is > 0 and var commander
            ? CSCMDBasicInfo.Instance.GetCMDName_BYTID(commander) : "");
        AddValue("g46_7_1_2_0_3_Power", (_, _, _) => NameIn(Positions, "TPOS_ADVICE", Boss));
        // Each fill stops the old routine before it starts another, so two never write to the same
        // bar. The restart is also what makes the bar follow a new foreman, because UpdateHP keeps
        // the troop that it was given.
        AddOwn("g46_7_1_2_0_4_HP", (bar, _) =>
        {
            StopRoutines(nameof(UpdateHP));
            if (Foreman is { } troop)
                Run(UpdateHP(troop), nameof(UpdateHP));
            else
                bar.Get<ProgressBar>()!.Value = 0;
        });
    }

    void AddDeeds()
    {
        AddOwn("g46_7_1_2_5_AttackBtn", static (button, _) => button.ActiveSelf = IsAwake);
        // The player needs orders to attack the boss, and reputation to call him.
        AddOwn("g46_7_1_2_5_1_Icon", static (icon, _) => icon.Get<Picture>()!.IsShown = IsAwake);
        // A negative cell is shown as 0.
        AddValue("g46_7_1_2_5_2_Count", (_, _, _) => IsAwake ? CSUtils.GetString_Currency(Math.Max(0, Cell(Positions, "TPOS_NEED_ORDER", Boss))) : "");
        AddValue("g46_7_1_2_6_1_Price", static (_, _, _) => IsAwake ? "" : Local("CSG46_7__19"));
        // Tests IsAwake in the opposite sense to the attack button, so the two replace each other.
        // CSG46_8.Summon checks the reputation again at the click, since it may have changed after
        // this fill.
        AddOwn("g46_7_1_2_6_SummonBtn", static (button, _) => (button.ActiveSelf, button.Get<Button>()!.IsEnabled) = (!IsAwake, HasFullTrust(Gallery)));
        EventButtonAdder("g46_7_1_1_1_CloseBtn", OnBackButton);
        EventButtonAdder("g46_7_1_2_0_5_RewardBtn", () =>
        {
            if (Boss > 0)
                CSG46_10.Open(Boss);
        });
        // The foreman is looked up at the click and not when the button is filled, because he may
        // be gone by then. In that case no order is sent, and the window just closes.
        EventButtonAdder("g46_7_1_2_5_AttackBtn", () =>
        {
            if (Foreman is { } foreman)
                CSLocalMapViewController.Instance.RequestAttackInDungeon(foreman.GetID());
            // The player wants to see where his troop goes.
            OnBackButton();
        });
        // Summon deletes the window that it is given, but only after it has sent the request;
        // without full reputation this window stays open.
        EventButtonAdder("g46_7_1_2_6_SummonBtn", () => CSG46_8.Summon(this));
        // Switching on without a known boss takes the same branch as switching off.
        EventToggleAdder("g46_7_1_2_7_Banskill", isOn =>
        {
            if (isOn && Boss > 0)
                (UIPrefabManager.Instance.UIOpen(Barred[0]) as CSG46_12)?.InitUI(Boss);
            else
                UIPrefabManager.Instance.UIDelete(Barred[0]);
        });
    }

    /// <summary>
    /// Adds the contents of the ranking's rows. Each row has the raid as its key's name, the account as its key, and the rank as a parameter.
    /// </summary>
    void AddRows()
    {
        const string row = "g46_7_1_2_1_0_1_0_0_";
        AddValue("g46_7_1_2_1_2_Nobody", (_, _, _) => Raid is { m_myGuildraidInfoUserDealPoint.Count: 0 } ? Local("CSG46_7__18") : "");
        AddOwn(row + "0_BG", (ground, account) => ground.Get<Toggle>()?.Value = account == CSPlayer.Instance.AID);
        // Places 1 to 3 get a medal and no number, later ones a number and no medal: place 2 loads
        // Img/icons/place-2, place 5 shows 5 with its suffix. A place of 0 gets neither.
        AddOwn(row + "1_Medal", (medal, _) => medal.Get<Picture>()!.Texture = PlaceOf(medal) is > 0 and <= 3 and var place
            ? ImgFactory.LoadImage($"Img/icons/place-{place}") : null);
        AddRow(row + "1_Rank", (label, _) => PlaceOf(label) is > 3 and var place ? $"{place}{Local("CSG31_1__22").Trim()}" : "");
        AddRow(row + "3_Name", (_, account) => NameOf(account));
        AddRow(row + "5_Level", (_, account) => $"{CSUsersInfo.Instance.GetPlayerLevel(account)}");
        AddRow(row + "6_Attempt", (_, account) => $"{PointsOf(account)?.attackCount ?? 0}");
        AddRow(row + "7_AccDamage", (_, account) => CSUtils.GetString_Currency(PointsOf(account)?.dealPoint ?? 0));
        AddOwn(row + "8_InfoBtn", (button, account) => button.Get<Button>()!.IsEnabled = account != CSPlayer.Instance.AID);
        // The handler is added once, when a cell is made, and reads the key only at the click. So
        // it asks for the account that the row has by then.
        GetGameObject(List)!.Get<UIReuseGrid>()!.CellMade += line =>
        {
            var button = line.FindBelow(row + "8_InfoBtn")!;
            button.Get<Button>()!.Clicked.Add(() => UserInfoWindow.Instance.Request_OtherPlayerInfo(UIContents.KeyOf(button), FormationType.OFFENSE));
        };
    }

    /// <summary>
    /// The player's own row is tested first, so his damage is green and not gold. The value
    /// function isn't called for accounts below 1, so it needs no check of its own.
    /// </summary>
    void AddRow(string part, Func<SceneObject, long, ControlContent> value) => AddValue(part, (label, account, _) =>
    {
        label.Get<Label>()!.Color = account == CSPlayer.Instance.AID ? CSColors.GreenColor
            : part.EndsWith("Damage", StringComparison.Ordinal) ? CSColors.GoldColor : CSColors.BeigeColor;
        return account < 1 ? "" : value(label, account);
    });

    /// <summary>
    /// Reads back the rank that UpdateList stored, which counts from 1; 0 means that the part has
    /// no contents.
    /// </summary>
    static long PlaceOf(SceneObject part) => part.Get<UIContents>()?.GetParam(0) ?? 0;

    MyGuildRaidUserDealPoint? PointsOf(long account) => CSRaidInfo.Instance.GetMyGuildRaidUserDealPoint(mRaidID, account);

    IEnumerable<Wait> UpdateHP(DunTroopsObject troop)
    {
        var (bar, label) = (GetGameObject("g46_7_1_2_0_4_HP")?.Get<ProgressBar>(), GetGameObject("g46_7_1_2_0_4_2_Value")?.Get<Label>());
        // The loop ends by itself once the bar or its label is gone. A health of 45 sets the bar
        // to 0.45 and the text to 45%, and a negative one counts as 0.
        while (bar.Exists() && label.Exists())
        {
            var left = Math.Max(0, troop.GetVarValue(_FIN_TROOPOBJ_HP));
            (bar.Value, label.Text) = (left / 100f, $"{left}%");
            yield return Wait.Seconds(UpdateInterval);
        }
    }
}
