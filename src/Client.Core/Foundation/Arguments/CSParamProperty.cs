namespace Larkon.Client;

/// <summary>The parameters with which a window was opened.</summary>
public sealed class CSParamProperty
{
    /// <summary>The id of the message that the window shows; null for other windows.</summary>
    public string? MsgSystemID { get; set; }

    /// <summary>The window's arguments, which <see cref="CSParam"/> reads.</summary>
    public object?[]? Param { get; set; }
}
