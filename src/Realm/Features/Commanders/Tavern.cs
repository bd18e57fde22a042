using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GameConstants;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The tavern: guests who can be hired, and commanders on leave.</summary>
sealed class Tavern(World world)
{
    const long GuestState = 1;
    const int MostStars = 9;

    [OnNewDay]
    static void BeginDay(Player lord) => lord[_FIN_PC_TAVERN_VISIT_COUNT] = 0;

    [Request(PCCOMMAND_CG_REQ_VISITTAVERN)]
    void Invite(Player lord)
    {
        if (lord.BuildingLevel(TavernBuildingID) < 1 || lord.IsResting(COMMAND_ID_TAVERN))
            return;
        lord.Rest(COMMAND_ID_TAVERN, lord.EndOf(COMMAND_ID_TAVERN));
        Seat(lord);
    }

    [Request(PCCOMMAND_CG_REQ_FORCE_VISITTAVERN)]
    void InviteForGold(Player lord)
    {
        if (lord.BuildingLevel(TavernBuildingID) < 1)
            return;
        if (!Travellers(lord).Exists(one => Familiarity(lord, one) == 0))
        {
            lord.Message("NSYS_NOBODY_NEW");
            return;
        }
        if (!lord.Pay(Goods.Gold(TavernRules.GoldForVisit(lord[_FIN_PC_TAVERN_VISIT_COUNT]))))
            return;
        lord[_FIN_PC_TAVERN_VISIT_COUNT]++;
        Seat(lord);
        world.Happened(lord, Deed.InviteGuests);
    }

    /// <summary>
    /// Replaces the guests. Better taverns draw more stars, and a bonus can allow a second draw. Among commanders with nearly the drawn number of stars, those
    /// whom the player doesn't know come first.
    /// </summary>
    void Seat(Player lord)
    {
        var level = lord.BuildingLevel(TavernBuildingID);
        var travellers = Travellers(lord).ConvertAll(one => (Id: one, Stars: world.Cell("Commander", "CMD_GRADE", one), Familiarity: Familiarity(lord, one)));
        foreach (var guest in lord.Guests.ToList())
            lord.Commanders.Remove(guest[_FIN_CMD_ID]);
        for (var seat = 0; seat < lord[_FIN_PC_MAX_TAVERN_CMDCOUNT] && travellers.Count > 0; seat++)
        {
            var stars = Stars(level);
            if (lord[_FIN_PC_TAVERN_PRO] > 0 && world.Random.Next(100) < lord[_FIN_PC_TAVERN_PRO])
                stars = Math.Max(stars, Stars(level));
            var able = travellers.GroupBy(one => (IsFar: Math.Abs(one.Stars - stars) > 1, one.Familiarity, Distance: Math.Abs(one.Stars - stars)))
                .MinBy(alike => alike.Key)!.ToList();
            var guest = able[world.Random.Next(able.Count)];
            travellers.Remove(guest);
            world.Supply.Commander(lord, guest.Id, level: 1)[_FIN_CMD_USESTATE] = GuestState;
        }
        lord.Command(PCCOMMAND_GC_REFRESH_TARVERN);
    }

    /// <summary>The row ids of all commanders who can come to a tavern of this level.</summary>
    List<long> Travellers(Player lord)
    {
        var level = lord.BuildingLevel(TavernBuildingID);
        return [.. world.Rows("Tavern").Select(row => world.Cell("Tavern", "TAVE_CMD", row)).Where(one =>
            world.Cell("Commander", "CMD_REQ_TAVE", one) is var opens && opens > 0 && opens <= level
            && world.Cell("BldTavern", $"BLD_TAVE_CMDPRO_{world.Cell("Commander", "CMD_GRADE", one)}", level) > 0)];
    }

    /// <summary>
    /// Ranks possible guests, the lowest number first: 0 for unknown commanders, 1 for current guests, 2 for those that a mission will give, 3 for those who
    /// serve the player or have just left.
    /// </summary>
    static int Familiarity(Player lord, long origin) => lord.Knows(origin) || lord.HasJustLeft(origin) ? 3
        : lord.IsExpecting(origin) ? 2
        : lord.Guests.Any(guest => guest[_FIN_ORIGIN_ID] == origin) ? 1
        : 0;

    long Stars(long level) =>
        Math.Max(1, world.Random.Draw(Enumerable.Range(1, MostStars).Select(stars => (stars, world.Cell("BldTavern", $"BLD_TAVE_CMDPRO_{stars}", level)))));

    [Request(PCCOMMAND_CG_REQ_ELEVATE_ONTAVERN_PAR1)]
    void Hire(Player lord, long id)
    {
        if (lord.Commanders.GetValueOrDefault(id) is not { } guest || guest[_FIN_CMD_USESTATE] != GuestState)
            return;
        if (lord.FreeBeds < 1)
        {
            lord.Message("NSYS_NOCMDSLOT_ADDCMDSLOT");
            return;
        }
        if (!lord.Pay(Goods.Silver(TavernRules.Silver(guest[_FIN_CMD_GRADE], lord[_FIN_PC_ELEVATECMD_PRO]))))
            return;
        guest[_FIN_CMD_USESTATE] = 0;
        Welcome(lord, guest);
        if (guest[_FIN_CMD_GRADE] >= RareFinds.Stars)
            lord.Command(PCCOMMAND_GC_GETCMD_FROM_TAVERN_PAR1, id);
    }

    [Request(PCCOMMAND_CG_REQ_HIRE_PAR1)]
    void HireOnLeave(Player lord, long origin)
    {
        var from = world.Cell("Commander", "CMD_REQ_PLV", origin);
        if (!TavernRules.OnLeave.Contains(origin) || from < 1 || lord.BuildingLevel(MainBuildingID) < from)
            return;
        if (lord.Retinue.Any(one => one[_FIN_ORIGIN_ID] == origin))
            lord.Message("NSYS_NOMORE_SHADOW");
        else if (lord.FreeBeds < 1)
            lord.Message("NSYS_NOCMDSLOT_ADDCMDSLOT");
        else if (lord.Pay(Goods.Silver(TavernRules.SilverOnLeave(world.Cell("Commander", "CMD_GRADE", origin)))))
            Welcome(lord, world.Supply.Commander(lord, origin, level: 1));
    }

    void Welcome(Player lord, Record commander)
    {
        world.Happened(lord, Deed.HireCommander);
        lord.Command(PCCOMMAND_GC_SUCCESS_RECRUIT_CMD_PAR1, commander[_FIN_CMD_ID]);
        lord.Message("USERLOG_GAIN_CMD", commander[_FIN_CMD_ID]);
    }

    [Request(PCCOMMAND_CG_REQ_ADD_TARVERNSLOT)]
    static void AddSeat(Player lord)
    {
        var seats = lord[_FIN_PC_MAX_TAVERN_CMDCOUNT];
        if (seats >= TavernRules.MostSeats)
        {
            lord.Message("NSYS_NOADDTAVERN_COMMANDER");
            return;
        }
        if (!lord.Pay(Goods.Gold(TavernRules.GoldForSeat(seats))))
            return;
        lord[_FIN_PC_MAX_TAVERN_CMDCOUNT]++;
        lord.World.Happened(lord, Deed.BuySeat);
        lord.Command(PCCOMMAND_GC_ACK_ADD_TARVERNSLOT);
    }
}

sealed partial class Player
{
    /// <summary>The time before a commander who has left can return as a guest.</summary>
    static readonly TimeSpan TimeBeforeReturn = TimeSpan.FromDays(1);

    /// <summary>Missions up to this number of levels above the player's count as near.</summary>
    const long LevelsAhead = 5;

    /// <summary>The times at which commanders have left for good, by the ids of their persons.</summary>
    public KeptMap<long, DateTime> Farewells { get; } = [];

    /// <summary>Whether a commander already serves the player, in any of his versions.</summary>
    public bool Knows(long origin) => Retinue.Any(own => WhoIs(own[_FIN_ORIGIN_ID]) == WhoIs(origin));

    /// <summary>Whether a mission that the player can begin now or soon gives him this commander, who may be his enemy until then.</summary>
    public bool IsExpecting(long origin) => World.Rows("Quest").Any(mission => World.Cell("Quest", "QUEST_RETURN_CMD", mission) == origin
        && World.Cell("Quest", "QUEST_REQ_LV", mission) <= this[_FIN_PC_LEVEL] + LevelsAhead && !HasFinished(mission));

    public bool HasJustLeft(long origin) => Farewells.TryGetValue(WhoIs(origin), out var left) && World.Now < left + TimeBeforeReturn;

    void SayFarewell(long origin) => Farewells[WhoIs(origin)] = World.Now;

    /// <inheritdoc cref="CommanderRules.PersonOf"/>
    public long WhoIs(long origin) => CommanderRules.PersonOf(World.Tables, origin);
}
