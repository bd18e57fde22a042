namespace Larkon.Client;

/// <summary>
/// What the player's state wants of features that it does not know: things to do and things to tell. A feature offers the method
/// with <see cref="ServesPlayerAttribute"/>; the numbers behind a call are its parameters. A search for a name finds
/// that method.
/// </summary>
public enum PlayerCall
{
    /// <summary>Somebody has stopped to plunder: the window of the building tells again what there is to take.</summary>
    UpdateOtherGuildAgitBuildingInfo,

    /// <summary>(account); tells its points in the war of the countries.</summary>
    GetCountryWarPoints,

    /// <summary>(mission); tells whether its conditions hold.</summary>
    CheckQuestCompleteCondi,

    /// <summary>(mission)</summary>
    ShowQuestReward,

    /// <summary>Shows what <see cref="Nation.GetTutorialControls"/> and <see cref="Nation.GetTutorialArrows"/> tell.</summary>
    ShowTutorialPointers,

    /// <summary>(mission)</summary>
    UpdateQuestComUI,

    ClearArrowBtns,
}
