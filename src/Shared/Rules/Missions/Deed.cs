namespace Larkon.Shared;

/// <summary>What lords do, as missions and the book of deeds ask for it. The numbers are kinds of goals in table "Quest".</summary>
public enum Deed : long
{
    StrengthenGear = 10001,
    HireCommander = 10002,

    /// <summary>The target is whoever stands in front now.</summary>
    PlaceCommander = 10003,

    MergeCommanders = 10004,
    WriteLetter = 10005,

    /// <summary>For gold, while the tavern rests.</summary>
    InviteGuests = 10006,

    /// <summary>That of his own lord, next door.</summary>
    TakeCastle = 11001,
    TakeField = 11002,
    TakeSilverMine = 11003,
    TakeIronMine = 11004,

    /// <summary>For gold, before its time.</summary>
    EndWork = 12001,
    TrainCommander = 12002,

    /// <inheritdoc cref="EndWork"/>
    EndTraining = 12003,
    ShowStrength = 12004,
    BuyBeds = 13002,

    /// <summary>In the tavern.</summary>
    BuySeat = 13003,
    BuyTrainingPlace = 13004,
    EnlargeBag = 13005,

    /// <summary>The amount is that of the soldiers.</summary>
    CallUpSoldiers = 13006,
    CollectTaxes = 13008,

    WearGear = 13010,
    TakeOffice = 13011,
    RefillBarracks = 13012,
    MoveCastle = 13013,
    ChooseCountry = 13014,
    Grow = 13017,
    FinishTrial = 13028,

    /// <summary>Out of the bag: a box is opened, pieces are put together.</summary>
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

    /// <summary>One that costs more than a plain blow.</summary>
    [Look] UseSkill = 13040,
}

/// <summary>Marks what a client alone can know: most of it is only looked at. Nobody gains by a lie.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class LookAttribute : Attribute;
