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
        var keys = numbers.Select(number => long.Parse(number, CultureInfo.InvariantCulture)).ToList();
        var name = CSUtilManager.LastNextSTR(window, "/");
        var opener = typeof(GUIManager).GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic).FirstOrDefault(method =>
            (method.Name == "Open" + name || method.Name == "Open_" + name || method.Name == "Add_" + name) && method.GetParameters().All(parameter => parameter.ParameterType == typeof(long)));
        // Nobody knows the numbers of his things by heart.
        if (keys.Count == 0 && opener?.GetParameters() is [{ Name: "eid" }])
            keys.AddRange(CSPlayer.Instance.MyNation!.Items.Where(CSItemBasicInfo.Instance.CanTranscend).Take(1).Select(piece => piece.EID));
        if (opener?.GetParameters().Length <= keys.Count)
            opener.Invoke(GUIManager.Instance, BindingFlags.DoNotWrapExceptions, null, [.. keys.Take(opener.GetParameters().Length).Cast<object>()], null);
        else if (GameClient.Find(window) is { } path)
            GameClient.Open(path, keys.FirstOrDefault());
        else
            Log.Warning($"There is no window '{window}'.");
    }
}
