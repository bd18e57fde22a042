using System.Globalization;
using System.Reflection;
using ZPGUIManager;

namespace Larkon.Client;

/// <summary>
/// A window that somebody wants to look at in the castle, with a lord's data: "5562_WIN_PublicOffice", or "5129_WIN_Building:1" where
/// its feature has to be told what it is about.
/// </summary>
public sealed class ShownWindow
{
    public string? Wanted { get; init; }

    [OnMapBegun(Order = 100)]
    static void Open()
    {
        if (Singleton<ShownWindow>.Instance.Wanted?.Split(':') is not [var window, .. var numbers])
            return;
        var keys = numbers.Select(number => long.Parse(number, CultureInfo.InvariantCulture)).ToArray();
        var opener = typeof(GUIManager).GetMethods().FirstOrDefault(method =>
            method.Name.Replace("Open_", "Open") == "Open" + CSUtilManager.LastNextSTR(window, "/") && method.GetParameters().All(parameter => parameter.ParameterType == typeof(long)));
        if (opener?.GetParameters().Length <= keys.Length)
            opener.Invoke(GUIManager.Instance, BindingFlags.DoNotWrapExceptions, null, [.. keys.Take(opener.GetParameters().Length).Cast<object>()], null);
        else if (GameClient.Find(window) is { } path)
            GameClient.Open(path, keys.FirstOrDefault());
        else
            Log.Warning($"There is no window '{window}'.");
    }
}
