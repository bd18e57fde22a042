/*
 * Opens the camp of a guild during the feuds and fills it with members and flags. VisitInFeud
 * notes the wanted player and requests the guild's data; when all of it has arrived,
 * OnReceiveMoveGuildChaos sets GuildChaosGuildID, changes the map state and then seeks that
 * player. OpenCamp loads the ground and adds everybody from the guild that GuildChaosGuildID
 * names, so that id has to be set before the map opens.
 */
using System.Numerics;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client;

/// <summary>The camp of a guild during the feuds: its members and its flags.</summary>
public sealed partial class CSLocalMapViewController
{
    /// <summary>
    /// Widths of the screen. Table positions are multiplied by it, so 400 becomes 600.
    /// </summary>
    const float ScreensOfCamp = 1.5f;
    const int FlagsOfCamp = 5;
    /// <summary>
    /// The first flag's row in GuildChaosPos. Flags use rows 101 to 105 and members the rows from 1
    /// up, so the two stay apart for up to 100 members.
    /// </summary>
    const int FirstFlag = 101;
    const float FlagSize = 58 * CSCameraManager.WorldUnit;

    static readonly Color BeatenColour = new(200, 160, 160);

    /// <summary>The positions of the badge and the power above a member, and how much higher both are for a rider.</summary>
    static readonly (Vector3 Badge, Vector3 Power, float Rider) OverHead = (new(-10, 20, -2), new(-6, 20, -3), 8);

    /// <summary>The account to show as soon as the camp of its guild is open; 0 for none.</summary>
    long _guildChaosUserAID;

    /// <summary>Opens the camp of a player's guild, and then shows the player.</summary>
    public void VisitInFeud(long account)
    {
        var guild = GuildManager.Instance.GetGuildID(account);
        if (CSUtils.Instance.IsHUDMainBtnState || guild <= 0)
            return;
        if (IsShownInFeud(guild))
        {
            CSPlayer.Instance.Seek(account);
            return;
        }
        // Noted before the request because the camp opens only later, when the answer arrives.
        _guildChaosUserAID = account;
        FeudHud.RequestGuildChaos(guild);
    }

    /// <summary>
    /// Checks the map as well, because GuildChaosGuildID keeps its value after the camp is closed
    /// or when the change of state is refused.
    /// </summary>
    bool IsShownInFeud(long guild) => CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_Guild_Chaos && GuildManager.Instance.GuildChaosGuildID == guild;

    /// <summary>Opens the camp of a guild when the data of all its members has arrived, unless the player has turned to something else.</summary>
    [OnCommand(PCCOMMAND_GC_OTHERGUILD_ALLMEMBERINFO_SEND_COMPLETE_PAR1)]
    void OnReceiveMoveGuildChaos(long guild)
    {
        if (CSUtils.Instance.IsHUDMainBtnState || GUIManager.HasTurnedAway || IsShownInFeud(guild))
            return;
        GuildManager.Instance.GuildChaosGuildID = guild;
        if (!CSBackGroundViewController.Instance.ChangeState(BGMapState.BGMapS_Guild_Chaos))
            return;
        GUIManager.Instance.DeleteResourceSubInfoWindow();
        // The right side is evaluated from left to right: the old account is read first, then the
        // field is cleared. With 42 in the field, wanted is 42 and the field 0, so the next
        // opening doesn't seek the same player again.
        var (wanted, _) = (_guildChaosUserAID, _guildChaosUserAID = 0);
        // The noted account may come from an earlier visit that never opened, so it counts only if
        // it belongs to this guild.
        if (wanted > 0 && GuildManager.Instance.GetGuildID(wanted) == guild)
            GUIManager.Do(nameof(VisitInFeud), wanted, () => CSPlayer.Instance.Seek(wanted));
    }

    [OpensMap(BGMapState.BGMapS_Guild_Chaos)]
    void OpenCamp()
    {
        OpenMap($"SecondBundles/Img/Scenario/GuildChaosMap_0{GuildManager.Instance.GetGuildChaosMapIndex()}", ScreensOfCamp);
        MakeGuildChaosObjectSprite();
        DirectionPad.Set_JoysticSprite(true);
    }

    [ClosesMap(BGMapState.BGMapS_Guild_Chaos)]
    static void CloseCamp() => DirectionPad.Set_JoysticSprite(false);

    /// <summary>Adds the members and flags of the guild.</summary>
    void MakeGuildChaosObjectSprite()
    {
        DeleteAllLocalMapViewObject();
        if (GuildManager.Instance.FindGuild(GuildManager.Instance.GuildChaosGuildID) is not { } guild)
            return;
        // Index counts from 0 but the table rows from 1, so the first member stands on row 1.
        foreach (var (index, account) in guild.GetMemberList().Index())
            AddMember(guild, account, PlaceInCamp(index + 1));
        for (var flag = 0; flag < FlagsOfCamp; flag++)
            AddFlag(guild, flag, PlaceInCamp(FirstFlag + flag));
    }

    /// <summary>A position in the camp. The positions in the table are made for a map as large as the screen.</summary>
    static Vector2 PlaceInCamp(long row)
    {
        var ground = GuildManager.Instance.GetGuildChaosMapIndex();
        return new Vector2(Cell("X"), Cell("Y")) * ScreensOfCamp;

        // Each ground has its own columns: on ground 2, X is read from GCPOS_POS_X_2.
        long Cell(string axis) => Tables.GetCSVIntData("GuildChaosPos", $"GCPOS_POS_{axis}_{ground}", row);
    }

    void AddMember(Guild guild, long account, Vector2 place)
    {
        var duty = guild.Members[account]!.Duty;
        // The order matters: 3 and 2 are taken first, so "<= 5" is left with 5, 4, 1 and anything
        // lower. Duties from 8 up get the last sprite.
        var path = duty switch
        {
            3 => "Commander/CMD_95000",
            2 => "Commander/CMD_94000",
            <= 5 => "CompulsorySprite/Mos/MOS_032",
            6 or 7 => "CompulsorySprite/Mos/MOS_012",
            _ => "CompulsorySprite/Mos/MOS_010",
        };
        var country = PlayerValues.CountryRow(guild.GetVarValue(_FIN_GLD_NATION));
        // A position of (0, 0) counts as no place, and the member is left out.
        if (place == Vector2.Zero || MakeTroopObject(path, account, (long)place.X, (long)place.Y, country) is not { Sprite: { } sprite } made)
            return;
        (made.SPType, made.Par1, made.Par2, made.Rest) = (SpriteObjectType.SPOT_GuildChaos, GuildManager.Instance.GuildChaosGuildID, account, "Stand_01");
        // Even accounts are mirrored, so the camp looks mixed but a member faces the same way each
        // time it is rebuilt.
        sprite.IsMirrored = account % 2 == 0;
        var data = CSPlayer.Instance.GetPlayerInfo(account).NormalData;
        // The time left until the stored moment; negative values are raised to 0 before the
        // conversion. If that moment is 12:10 and it is now 12:00, ten minutes remain and the
        // member lies down, with 600 seconds passed along with the standing animation.
        var rest = CSUtils.GetConvertedDateTimeFromLong(Math.Max(0, data.GetVarValue(_FIN_PC_LAST_DEFTIME))) - CSPlayer.Instance.CurSyncTime;
        if (rest > TimeSpan.Zero)
        {
            sprite.Play("Dead_01");
            sprite.Play(made.Rest, rest.TotalSeconds);
        }
        var isOurs = GuildManager.Instance.GuildChaosGuildID == GuildManager.Instance.GetMyGuildID();
        // The own guild is tested first, so its beaten members stay blue or green and only those
        // of other guilds get BeatenColour.
        var colour = isOurs ? CSPlayer.Instance.IsMe(account) ? CSColors.BrightGreenColor : CSColors.BlueColor
            : rest > TimeSpan.Zero ? BeatenColour
            : CSColors.DarkPinkColor;
        WriteName(made, CSUsersInfo.Instance.GetPlayerName(account), colour);
        // Needs Par2, set above, because the badge's key is made from it. Duty 2 is the rider,
        // whose badge rises from 20 to 28.
        ShowPower(made, PowerOf(account), duty == 2 ? OverHead.Rider : 0);
        made.Lit += isOn => ShowRing(made, isOn, isOurs);
    }

    static void ShowRing(CSObjectSprite shown, bool isOn, bool isOurs)
    {
        // The account makes the key unique to each member, and the same key finds the ring again
        // when the light goes off.
        var key = shown.Par2 + "Ring";
        if (isOn)
            CSCharacterObjectInfoManager.Instance.AttatchSprite(shown, Ring + (isOurs ? "Select_01" : "Select_02"), RingBelowFeet, key);
        else
            CSCharacterObjectInfoManager.Instance.DeleteSpriteObject(key);
    }

    static void ShowPower(CSObjectSprite shown, long power, float higher)
    {
        var up = new Vector3(0, higher, 0);
        CSCharacterObjectInfoManager.Instance.AttatchSprite(shown, GetAttackPowerPath(power), OverHead.Badge + up, shown.Par2 + "Badge");
        new SceneObject("Power", shown.Owner) { LocalPosition = OverHead.Power + up }
            .Add(new Caption { Text = CSUtils.GetString_Currency(power), Size = NameSize, Bold = true, Align = -1 });
    }

    void AddFlag(Guild guild, long number, Vector2 place)
    {
        if (place == Vector2.Zero || MakeSpriteObject("Flag/GChoas_Flag_01", number, (long)place.X, (long)place.Y) is not { Sprite: { } staff } made)
            return;
        // Lifts the picture by half its height, so that the staff stands on its position instead
        // of being centred on it. The cloth's height below is measured from that foot.
        staff.Offset = new Vector2(0, staff.Size.Y / 2);
        // Flags take no clicks, so they can't cover a member who stands behind them.
        made.Owner.Get<BoxCollider>()!.IsOn = false;
        if (Tables.GetCSVData("GuildFlag", "GFG_IMG_PATH", guild.GetVarValue(_FIN_GLD_FLAG_ID)) is { } cloth)
            Hang(cloth);

        // The cloth's upper edge is level with the top of the staff and its left edge lies on the
        // staff's middle. The small negative Z puts it just in front.
        void Hang(string cloth) =>
            new SceneObject("Cloth", made.Owner) { LocalPosition = new Vector3(FlagSize / 2, staff.Size.Y - FlagSize / 2, -0.01f) }
            .Add(new PictureQuad { Texture = ImgFactory.LoadImage("Img/" + cloth), Size = new Vector2(FlagSize) });
    }

    /// <summary>
    /// Receives Par1 and Par2 of the clicked sprite, which AddMember fills with guild and account
    /// in this order.
    /// </summary>
    [OnSpriteClicked(SpriteObjectType.SPOT_GuildChaos)]
    static void OnGuildChaosClicked(long guild, long account)
    {
        if (CSPlayer.Instance.IsMe(account))
            FeudLordWindow.Open_5601_WIN_GuildChaosUserInfo(account);
        else
            CSPlayer.Instance.Seek(account);
    }
}
