namespace Larkon.Shared;

/// <summary>Actions of a player that missions and achievements count. The numbers are types of goals in the table "Quest".</summary>
public enum Deed : long
{
    StrengthenGear = 10001,
    HireCommander = 10002,

    /// <summary>The target is a commander in the front line.</summary>
    PlaceCommander = 10003,

    MergeCommanders = 10004,
    WriteLetter = 10005,

    /// <summary>Calling new guests into the tavern for gold, before its waiting time is over.</summary>
    InviteGuests = 10006,

    /// <summary>Taking the castle of the player's master, who gets a share of his taxes. It counts only if both live in the same province.</summary>
    TakeCastle = 11001,
    TakeField = 11002,
    TakeSilverMine = 11003,
    TakeIronMine = 11004,

    /// <summary>Ending a waiting time, such as that of building work, for gold.</summary>
    EndWork = 12001,
    TrainCommander = 12002,

    EndTraining = 12003,
    ShowStrength = 12004,
    BuyBeds = 13002,

    BuySeat = 13003,
    BuyTrainingPlace = 13004,
    EnlargeBag = 13005,

    /// <summary>The amount is the number of soldiers.</summary>
    CallUpSoldiers = 13006,
    CollectTaxes = 13008,

    WearGear = 13010,
    TakeOffice = 13011,
    RefillBarracks = 13012,
    MoveCastle = 13013,
    ChooseCountry = 13014,
    Grow = 13017,
    FinishTrial = 13028,

    /// <summary>Using an item from the bag, such as opening a box.</summary>
    UseThing = 13044,
    WinBattle = 20001,
    WinDuel = 20005,
    BeatLord = 20008,

    [Look] SeeCommanders = 13007,
    [Look] SeeGear = 13009,
    [Look] SeeMarket = 13018,
    [Look] SeeMissions = 13020,
    [Look] SeeCastle = 13021,
    [Look] SeeDuels = 13022,
    [Look] SeeExpeditions = 13023,
    [Look] SeeFormation = 13024,
    [Look] SeeCountryWar = 13025,
    [Look] SeeGuildWar = 13026,
    [Look] SeeGuilds = 13029,
    [Look] SeeMine = 13041,
    [Look] SeeTourney = 13042,
    [Look] SeeRelics = 13043,
    [Look] SeeGuildHouse = 13045,

    /// <summary>An active skill that costs more than a normal attack.</summary>
    [Look] UseSkill = 13040,
}

/// <summary>Marks actions that only the client knows, such as looking at a window. The server believes the client for these, since they gain nothing.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class LookAttribute : Attribute;
