using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Larkon.Client;

/// <summary>The login through a web service, for editions whose operator manages the accounts. Its token is used as the login id.</summary>
public sealed class CSLoginWWW : TSingleton<CSLoginWWW>
{
    static readonly HttpClient Web = new() { Timeout = TimeSpan.FromSeconds(20) };

    Routine? post;

    sealed record SSLPassportAck(bool result, int resultNo, string? st);

    /// <summary>Sends the account's name and password to the service, unless a request is running already.</summary>
    public void StartWWWPost(string userid, string password)
    {
        if (post is not { IsRunning: true })
            post = Run(WWWPost(userid, password), nameof(WWWPost));
    }

    /// <summary>Ignores the answer of the running request.</summary>
    public void StopWWWPost() => post?.Stop();

    static IEnumerable<Wait> WWWPost(string userid, string password)
    {
        var answer = Post(userid, password);
        yield return Wait.For(answer);
        if (answer.Result is { result: true, st: { Length: > 0 } token })
            CSLoginConnector.Instance.LogIn(token);
        else
            OnError(answer.Result?.resultNo ?? -1);
    }

    /// <summary>The answer of the service; null if there is none or it is invalid.</summary>
    static async Task<SSLPassportAck?> Post(string userid, string password)
    {
        try
        {
            using var form = new FormUrlEncodedContent(
            [
                new("userid", userid),
                new("identcode", Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(password)))),
                new("gameid", "100"),
                new("siteid", "3"),
                new("gameregionid", "1"),
                new("gamedomainid", "0"),
            ]);
            using var answer = await Web.PostAsync($"{GlobalConfig.Instance.Settings.Passport}index.php?r=passport/gamelogin/", form).ConfigureAwait(false);
            return JsonSerializer.Deserialize<SSLPassportAck>(await answer.Content.ReadAsStringAsync().ConfigureAwait(false));
        }
        catch (Exception failure) when (failure is HttpRequestException or OperationCanceledException or JsonException or InvalidOperationException or UriFormatException)
        {
            Log.Warning($"The passport service has not answered: {failure.Message}");
            return null;
        }
    }

    static void OnError(int resultNo)
    {
        var message = resultNo switch
        {
            1001 => "SYS_Auth_TooMany",
            1002 or 1003 => "SYS_LogIn_Discord",
            1010 => "SYS_Auth_BlackList",
            1011 => "SYS_Auth_GameStopped",
            1013 => "SYS_Auth_Frozen",
            1035 => "SYS_Auth_Messenger",
            _ => "SYS_Auth_Error",
        };
        ConnectionMessages.Raise(message, message == "SYS_Auth_Error" ? [resultNo] : []);
        CSPlayer.Instance.myID = "Error";
        PacketRouter.Instance.OnStep(ConnectionStep.LoginOver);
    }
}
