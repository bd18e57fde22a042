namespace Larkon.Client;

/// <summary>What a window of widgets can be told to do.</summary>
public enum UIMessage
{
    /// <summary>Fill everything.</summary>
    UI_UPDATE,
    /// <summary>Show a part with all that is in it, and fill it.</summary>
    UI_UPDATE_PAR_GAMEOBJECT,
    /// <summary>Hide a part.</summary>
    UI_DISABLEACTIVE_GAMEOBJECT,
    /// <summary>Fill what can be seen of a part.</summary>
    UI_UPDATE_IN_CHILDRENS,
    /// <summary>Fill a part with all that is hidden in it.</summary>
    UI_UPDATE_DE_CHILDRENS,
}
