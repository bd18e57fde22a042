using System.Net;
using Larkon.Shared;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

/// <summary>Who comes in from other machines, and how he is given his account and loses it again.</summary>
public sealed class FriendTests : KeptRealm
{
    string File => Path.Combine(folder, "friends.txt");

    /// <summary>Logs in from another machine.</summary>
    static int LoginFromAfar(TestRealm realm, string name, string password)
    {
        var guest = realm.Connect(realm.Realm.LoginPort);
        realm.Settle();
        realm.Realm.Lines.Last().IsFromHere = false;
        guest.Login(name, password);
        return guest.Heard[^1].Command;
    }

    [Fact]
    public void A_friend_has_a_password_of_his_own_and_those_that_everybody_knows_open_nothing_from_afar()
    {
        System.IO.File.WriteAllText(File, "# who may come\r\nAnna   soup and bread\r\ncorunne\tcorunne\r\n");
        using (var realm = new TestRealm(stateFile: StateFile, friends: File))
        {
            Assert.Equal(PCOMMANDID_LC_REQUEST_LOGIN_OK, LoginFromAfar(realm, "anna", "soup and bread"));
            Assert.Equal(PCOMMANDID_LC_REQUEST_LOGIN_OK, LoginFromAfar(realm, "corunne", "corunne"));
            Assert.Equal(PCOMMANDID_LC_REQUEST_LOGIN_DENY, LoginFromAfar(realm, "corunne", "lamplight"));
            Assert.Equal(PCCOMMAND_LC_ONLY_FROM_HERE_PAR0, LoginFromAfar(realm, "arden", "lamplight"));
            realm.Enter("arden");

            // Each begins as a newcomer.
            var newcomer = realm.Arrive(realm.Login("anna", "soup and bread"));
            Assert.Equal(PCCOMMAND_GC_INSERT_NEWCHARRACTER_NAME, newcomer.Heard[^1].Command);

            var lines = System.IO.File.ReadAllLines(File);
            Assert.Equal("# who may come", lines[0]);
            Assert.Matches(@"^Anna   1\.[0-9A-F]{32}\.[0-9A-F]{64}$", lines[1]);
            Assert.DoesNotContain(realm.Reports.Append(Kept), text => text.Contains("soup and bread", StringComparison.Ordinal));
        }

        // What was written there opens the next realm, too. He has forgotten it; she is not welcome any more.
        using var next = new TestRealm(stateFile: StateFile, friends: File);
        Assert.Equal(PCOMMANDID_LC_REQUEST_LOGIN_OK, LoginFromAfar(next, "anna", "soup and bread"));
        System.IO.File.WriteAllText(File, "corunne forgetful\n");
        Assert.Equal(PCOMMANDID_LC_REQUEST_LOGIN_OK, LoginFromAfar(next, "corunne", "forgetful"));
        Assert.Equal(PCOMMANDID_LC_REQUEST_LOGIN_DENY, LoginFromAfar(next, "anna", "soup and bread"));
        Assert.Equal(PCOMMANDID_LC_REQUEST_LOGIN_DENY, next.Login("anna", "").Heard[^1].Command);

        // A slip in the file while everybody plays costs nobody his account.
        System.IO.File.WriteAllText(File, "corunne\n");
        Assert.Equal(PCOMMANDID_LC_REQUEST_LOGIN_OK, LoginFromAfar(next, "corunne", "forgetful"));
        Assert.Contains(next.Reports, report => report.Contains("line 1", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData("anna secret1\nben")]
    [InlineData("anna secret1\nben lamplight")]
    [InlineData("anna secret1\nAnna secret2")]
    [InlineData("anna secret1\nben sécret")]
    public void A_file_that_makes_no_sense_opens_no_realm(string text)
    {
        System.IO.File.WriteAllText(File, text);
        var failure = Assert.Throws<InvalidDataException>(() => new TestRealm(friends: File));
        Assert.Contains("friends.txt, line 2: ", failure.Message, StringComparison.Ordinal);
        Assert.DoesNotContain("secret", failure.Message, StringComparison.Ordinal);
    }

    [Theory]
    [InlineData("127.0.0.1", "127.0.0.1", true)]
    [InlineData("::1", "::1", true)]
    [InlineData("::ffff:127.0.0.2", "::ffff:127.0.0.1", true)]
    [InlineData("192.168.1.5", "::ffff:192.168.1.5", true)] // by the address that it has in the network
    [InlineData("192.168.1.9", "192.168.1.5", false)]
    [InlineData("::ffff:192.168.1.9", "::ffff:192.168.1.5", false)]
    [InlineData("2001:db8::9", "2001:db8::5", false)]
    public void A_machine_knows_itself_by_any_address(string one, string other, bool isSame) =>
        Assert.Equal(isSame, PacketSocket.IsOneMachine(IPAddress.Parse(one), IPAddress.Parse(other)));
}
