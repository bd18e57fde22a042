/*
 * Plays both the operator's web service and the login server, and checks what the client does with
 * the service's answer. CSLoginWWW posts the form to the local HttpListener; an accepted login
 * then goes on to the Peer, which hears the token as its first packet, while a refusal becomes a
 * message to the player. Answer serves a single request, so it is called once for each expected
 * post. The peer's waiting methods also run the game's frames, which the client needs to get on.
 */
using System.Net;
using System.Text;
using Larkon.Shared;

namespace Larkon.Client.Tests;

/// <summary>The login through the web service of an operator.</summary>
public sealed class PassportTests : IDisposable
{
    readonly Peer peer = new();
    readonly HttpListener web = Listen();

    /// <summary>
    /// The fields are set before this body runs, so the peer has already put its own address into
    /// the settings. Copying them with a new Passport keeps that address.
    /// </summary>
    public PassportTests() =>
        GlobalConfig.Instance.Settings = GlobalConfig.Instance.Settings with { Passport = web.Prefixes.Single() };

    public void Dispose()
    {
        web.Close();
        peer.Dispose();
    }

    [Fact]
    public async Task The_token_is_the_login_id()
    {
        var answering = Answer("""{"result":true,"resultNo":0,"st":"token"}""");
        CSLoginWWW.Instance.StartWWWPost("bob", "abc");
        peer.Accept();
        Assert.Equal("token", new Packet(peer.Heard()).AsciiText);
        peer.Until(() => answering.IsCompleted);
        // The form carries the password only as the 32 hex digits in identcode, never as typed.
        Assert.Equal("userid=bob&identcode=900150983cd24fb0d6963f7d28e17f72&gameid=100&siteid=3&gameregionid=1&gamedomainid=0", await answering);
    }

    /// <summary>
    /// The number 1002 has a message of its own, 1999 falls back to the general one with the number
    /// added, and an answer that isn't JSON counts as -1.
    /// </summary>
    [Theory]
    [InlineData("""{"result":false,"resultNo":1002}""", "SYS_LogIn_Discord")]
    [InlineData("""{"result":false,"resultNo":1999}""", "SYS_Auth_Error 1999")]
    [InlineData("<html>", "SYS_Auth_Error -1")]
    public void A_refusal_is_told(string answer, string message)
    {
        _ = Answer(answer);
        CSLoginWWW.Instance.StartWWWPost("bob", "abc");
        peer.Until(() => peer.Messages.Count > 0);
        Assert.Equal([message], peer.Messages);
    }

    [Fact]
    public void Who_gives_up_waiting_can_try_again_and_never_hears_the_first_answer()
    {
        var refused = Answer("""{"result":false,"resultNo":1002}""");
        CSLoginWWW.Instance.StartWWWPost("bob", "abd");
        CSLoginWWW.Instance.StopWWWPost();
        // The first request must be served before the second Answer starts waiting, or the two
        // could swap answers. The frames run from here on also give the late refusal its chance to
        // show up in Messages.
        peer.Until(() => refused.IsCompleted);
        _ = Answer("""{"result":true,"resultNo":0,"st":"token"}""");
        CSLoginWWW.Instance.StartWWWPost("bob", "abc");
        peer.Accept();
        Assert.Equal("token", new Packet(peer.Heard()).AsciiText);
        Assert.Empty(peer.Messages);
    }

    async Task<string> Answer(string text)
    {
        var request = await web.GetContextAsync();
        var form = await new StreamReader(request.Request.InputStream).ReadToEndAsync();
        request.Response.Close(Encoding.UTF8.GetBytes(text), willBlock: false);
        return form;
    }

    /// <summary>Another program may take the free port before it is used. Then the next one is tried.</summary>
    static HttpListener Listen()
    {
        for (var attempt = 1; ; attempt++)
        {
            var web = new HttpListener { Prefixes = { $"http://127.0.0.1:{FreePort()}/" } };
            try
            {
                web.Start();
                // The listener is returned running. The tenth failure isn't caught, so a lasting
                // problem ends the test instead of looping.
                return web;
            }
            catch (HttpListenerException) when (attempt < 10)
            {
                web.Close();
            }
        }
    }

    /// <summary>
    /// The probe closes on return, which frees the port but doesn't reserve it.
    /// </summary>
    static int FreePort()
    {
        using var probe = new System.Net.Sockets.TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }
}
