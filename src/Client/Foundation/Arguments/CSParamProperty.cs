namespace Larkon.Client;

/// <summary>What a window was opened with.</summary>
public sealed class CSParamProperty
{
    /// <summary>The id of the message that the window shows, if it is a message's dialog.</summary>
    public string? MsgSystemID { get; set; }

    /// <summary>The window's arguments, which <see cref="CSParam"/> reads.</summary>
    public object?[]? Param { get; set; }
}
