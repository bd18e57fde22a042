using System.Globalization;
using System.Reflection;
using ZPGUIManager;

namespace Larkon.Client;

/// <summary>
/// A window to open at the start of the game, for developers: "5562_WIN_PublicOffice", or "5129_WIN_Building:1" with the argument for the method that opens it.
/// </summary>
public sealed class ShownWindow
{
    /// <summary>The beginnings of the names of methods that open windows. Some windows open with the server's answer, and have a method that requests it.</summary>
    static readonly string[] Openers = ["Request_", "Open_", "Open", "Add_"];

    public string? Wanted { get; init; }

    [OnMapBegun(Order = 100)]
    static void Open()
    {
        if (Singleton<ShownWindow>.Instance.Wanted?.Split(':') is not [var window, .. var words])
            return;
        // The names of methods and windows may differ, but always begin with the same number.
        var number = CSUtilManager.LastNextSTR(window, "/").Split('_')[0] + "_";
        var opener = Openers.Select(start => WindowCode.Methods.FirstOrDefault(method => method.Name.StartsWith(start + number, StringComparison.Ordinal)))
            .FirstOrDefault(method => method is not null);
        if (opener?.GetParameters().Select((parameter, place) => Argument(parameter, words.ElementAtOrDefault(place))).ToArray() is { } arguments && !arguments.Contains(null))
            opener.Invoke(Handlers.OwnerOf(opener)(), BindingFlags.DoNotWrapExceptions, null, arguments, null);
        else if (GameClient.Find(window) is { } path)
            GameClient.Open(path, words is [var key, ..] ? Number(key) : 0);
        else
            Log.Warning($"There is no window '{window}'.");
    }

    /// <summary>The argument for a parameter; null if none is given and there is no default.</summary>
    static object? Argument(ParameterInfo parameter, string? word) => parameter switch
    {
        { ParameterType.IsEnum: true } => Enum.Parse(parameter.ParameterType, word ?? "0"),
        { ParameterType: var type } when type == typeof(string) => word ?? "",
        _ when word != null => Number(word),
        // Ids of players and items are hard to look up, so there are defaults.
        { Name: "account" } => CSPlayer.Instance.AID,
        { Name: "eid" } => CSPlayer.Instance.MyNation!.Items.FirstOrDefault(CSItemBasicInfo.Instance.CanTranscend)?.EID,
        _ => parameter.HasDefaultValue ? parameter.DefaultValue : null,
    };

    static long Number(string word) => long.Parse(word, CultureInfo.InvariantCulture);
}
