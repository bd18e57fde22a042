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

    /// <summary>Or use something else out of the bag.</summary>
    WearGear = 13010,
    TakeOffice = 13011,
    RefillBarracks = 13012,
    MoveCastle = 13013,
    ChooseCountry = 13014,
    Grow = 13017,
    FinishTrial = 13028,
    WinBattle = 20001,
    WinDuel = 20005,
    BeatLord = 20008,

    // Only looked at. The client alone can know that, and nobody gains by a lie.
    SeeCommanders = 13007,
    SeeGear = 13009,
    SeeMarket = 13018,
    SeeMissions = 13020,
    SeeCastle = 13021,
    SeeDuels = 13022,
    SeeExpeditions = 13023,
    SeeFormation = 13024,
    SeeCountryWar = 13025,
    SeeGuildWar = 13026,
    SeeGuilds = 13029,
    SeeMine = 13041,
    SeeTourney = 13042,
    SeeRelics = 13043,

    /// <summary>One that costs more than a plain blow.</summary>
    UseSkill = 13040,
}
