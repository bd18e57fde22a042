namespace Larkon.Client;

/// <summary>Messages for windows made of widgets.</summary>
public enum UIMessage
{
    /// <summary>Fill the whole window.</summary>
    UI_UPDATE,
    /// <summary>Show a part with everything inside, and fill it.</summary>
    UI_UPDATE_PAR_GAMEOBJECT,
    /// <summary>Hide a part.</summary>
    UI_DISABLEACTIVE_GAMEOBJECT,
    /// <summary>Fill everything visible in a part.</summary>
    UI_UPDATE_IN_CHILDRENS,
    /// <summary>Fill everything in a part, including what is hidden.</summary>
    UI_UPDATE_DE_CHILDRENS,
}
