namespace Larkon.Client;

/// <summary>Exchanges messages with the app around the game on Android phones. The app finds this object and its methods by name.</summary>
public sealed class CSAndroidManager : TSingleton<CSAndroidManager>
{
    /// <summary>Tells the app at the start from which store the game comes, and whether it is a test version.</summary>
    public void InitKxPlugin()
    {
        var config = GlobalConfig.Instance;
        var isTest = config.IsEditor
            || config.ServerType is ServerType.TOLMI or ServerType.FERRA or ServerType.FERRA_TEST or ServerType.FERRA_MOBILE_Test;
        CallActivityFunction("InitKxPlugin", $"{config.StoreType}", $"{isTest}");
    }

    /// <summary>Shows a text over the app for a moment.</summary>
    public void KXToast(string strToast) => CallActivityFunction("KXToast", strToast);

    /// <summary>Sends the app's own log message back, so that the app shows it.</summary>
    public void OnKXVantorLog(string strLog) => CallActivityFunction("KXToastLog", strLog);

    public void OnDebug(string log) => Log.Info(log);

    static void CallActivityFunction(string methodName, params string[] args)
    {
        if (GlobalConfig.Instance.Platform != HostPlatform.AndroidPlayer)
            return;
        if (HostBridges.Instance.Activity is not { } activity)
        {
            Log.Warning($"There is no app around the game that could do {methodName}.");
            return;
        }
        try
        {
            activity.Post(methodName, args);
        }
        catch (Exception failure)
        {
            Log.Warning($"The app around the game did not take {methodName}: {failure.Message}");
        }
    }
}
