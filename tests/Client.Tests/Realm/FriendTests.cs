/*
 * Exercises the friends file from its first reading, through hashing and changes during play, to
 * faulty content. The realm reads the file when it opens, replaces plain passwords with hashes and
 * looks at the file again later on another thread, so the tests wait with Until instead of
 * checking at once. Logins from other machines are imitated by LoginFromAfar, which alters one
 * connection inside the realm. Some tests reopen a realm on the same folder to see what lasts. The
 * last test stands apart and compares network addresses.
 */
using System.Net;
using Larkon.Shared;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

/// <summary>Accounts for other machines, which are in the file of friends.</summary>
public sealed class FriendTests : KeptRealm
{
    /// <summary>
    /// Hides the File class of System.IO inside this class, which is why the calls to that class
    /// are written out in full.
    /// </summary>
    string File => Path.Combine(folder, "friends.txt");

    /// <summary>
    /// Read from disk at each use, so a condition that waits on it sees the newest content.
    /// </summary>
    string Text => System.IO.File.ReadAllText(File);

    /// <summary>Logs in as from another machine. Returns the last command that the client gets.</summary>
    static int LoginFromAfar(TestRealm realm, string name, string password)
    {
        var guest = realm.Connect(realm.Realm.LoginPort);
        // The realm must have taken up the connection before its last line can be the one to
        // change, and the change must come before the login is sent.
        realm.Settle();
        realm.Realm.Lines.Last().IsFromHere = false;
        guest.Login(name, password);
        return guest.Heard[^1].Command;
    }

    [Fact]
    public void A_friend_has_a_password_of_his_own_and_those_that_everybody_knows_open_nothing_from_afar()
    {
        System.IO.File.WriteAllText(File, "# who may come\r\nAnna:  soup and bread\r\ncorunne\tcorunne\r\n");
        using (var realm = new TestRealm(stateFile: StateFile, friends: File))
        {
            Assert.Equal(PCOMMANDID_LC_REQUEST_LOGIN_OK, LoginFromAfar(realm, "anna", "soup and bread"));
            Assert.Equal(PCOMMANDID_LC_REQUEST_LOGIN_OK, LoginFromAfar(realm, "corunne", "corunne"));
            // A name with a line in the file accepts only the password from that line, so the
            // common one is denied. Arden has no line and is told to come from this machine, where
            // the same login then works.
            Assert.Equal(PCOMMANDID_LC_REQUEST_LOGIN_DENY, LoginFromAfar(realm, "corunne", "lamplight"));
            Assert.Equal(PCCOMMAND_LC_ONLY_FROM_HERE_PAR0, LoginFromAfar(realm, "arden", "lamplight"));
            realm.Enter("arden");

            // A new account has no player yet.
            var newcomer = realm.Arrive(realm.Login("anna", "soup and bread"));
            Assert.Equal(PCCOMMAND_GC_INSERT_NEWCHARRACTER_NAME, newcomer.Heard[^1].Command);

            // The hashes are written some time after the realm opens, so the test waits until the
            // plain password has gone.
            Until(realm, () => !Text.Contains("soup"));
            var lines = Text.Split("\r\n");
            Assert.Equal("# who may come", lines[0]);
            // Only the password is replaced; the name's capital, the colon and both spaces stay.
            // The hash is a 1 followed by 16 and 32 bytes in hexadecimal digits.
            Assert.Matches(@"^Anna:  1\.[0-9A-F]{32}\.[0-9A-F]{64}$", lines[1]);
            Assert.DoesNotContain(realm.Reports.Append(Kept), text => text.Contains("soup and bread", StringComparison.Ordinal));
        }

        // The hashes in the file also work after a restart.
        using var next = new TestRealm(stateFile: StateFile, friends: File);
        Assert.Equal(PCOMMANDID_LC_REQUEST_LOGIN_OK, LoginFromAfar(next, "anna", "soup and bread"));
    }

    [Fact]
    public void The_file_can_be_changed_while_everybody_plays_and_only_a_friend_without_a_line_leaves()
    {
        const string yesterday = "anna soup\nben bread\n";
        System.IO.File.WriteAllText(File, yesterday);
        using var realm = new TestRealm(friends: File);
        Until(realm, () => !Text.Contains("bread"));
        var hashes = Text;
        var (annaLogin, benLogin) = (realm.Login("anna", "soup"), realm.Login("ben", "bread"));
        var (anna, ben) = (realm.Arrive(annaLogin), realm.Arrive(benLogin));

        // This editor still shows the passwords, because it has read the file before the realm wrote the hashes.
        System.IO.File.WriteAllText(File, yesterday + "clara honey");
        Until(realm, () => !Text.Contains("honey"));
        // Anna and Ben keep the very same hashes although the file showed their plain passwords
        // again, because the passwords had not changed. Only Clara's hash is new.
        Assert.StartsWith(hashes, Text, StringComparison.Ordinal);
        Assert.Equal(PCOMMANDID_LC_REQUEST_LOGIN_OK, LoginFromAfar(realm, "clara", "honey"));
        ben.Socket.Close();
        // Ben comes back with the login from before the change, which must still be valid.
        ben = realm.Arrive(benLogin);
        Assert.Equal(PCCOMMAND_GC_INSERT_NEWCHARRACTER_NAME, ben.Heard[^1].Command);

        // Neither a faulty line nor an empty file, as after writing to a full disk, changes anything. Each fault is reported once.
        foreach (var (text, report) in (ReadOnlySpan<(string, string)>)[("anna soup\nben\n", "line 2"), ("", "is empty"), ("anna soup\nben\n", "line 2")])
        {
            realm.Reports.Clear();
            System.IO.File.WriteAllText(File, text);
            Until(realm, () => realm.Reports.Count > 0);
            // Gives the realm time to check the same fault again, so that Single would notice a
            // repeated report. The first text returns at the end of the list, because a fault
            // counts as new once another has come between.
            realm.Pass(5);
            Assert.Contains(report, Assert.Single(realm.Reports), StringComparison.Ordinal);
        }
        Assert.Equal(PCCOMMAND_GC_INSERT_NEWCHARRACTER_NAME, ben.Heard[^1].Command);

        // Logs in with the old password while Anna plays, and keeps that login open until the
        // password has changed.
        var thief = realm.Login("anna", "soup");
        Assert.Equal(PCOMMANDID_LC_ALREADY_LOGIN, thief.Heard[^1].Command);
        // One write does two things: Anna gets another password and Ben loses his line. Anna plays
        // on, while Ben is sent away.
        System.IO.File.WriteAllText(File, "anna cake");
        Until(realm, () => ben.Heard[^1].Command == PCCOMMAND_GC_MSGSYSTEM_BIN);
        Assert.Equal("SYS_LogOut_Banishment", ben.Heard[^1].Ascii);
        // The login was made with the password that no longer counts, so it may not push Anna out;
        // the last command she heard stays the same.
        thief.Ask(PCOMMANDID_CL_FORCE_DISCONNECT_ANOTHERLOGIN);
        Assert.Equal(PCCOMMAND_GC_INSERT_NEWCHARRACTER_NAME, anna.Heard[^1].Command);
        Assert.Equal(PCOMMANDID_LC_REQUEST_LOGIN_DENY, LoginFromAfar(realm, "ben", "bread"));
        // Without a line Ben is denied on this machine as well, even with an empty password.
        Assert.Equal(PCOMMANDID_LC_REQUEST_LOGIN_DENY, realm.Login("ben", "").Heard[^1].Command);
        Assert.Equal(PCOMMANDID_LC_REQUEST_LOGIN_DENY, LoginFromAfar(realm, "anna", "soup"));
        // Logins handed out before the change no longer lead into the game, neither for a changed
        // password nor for a removed friend.
        Assert.Equal(PCOMMANDID_GC_DISCONNECTED_BY_ANOTHER_LOGINREQUEST, realm.Arrive(annaLogin).Heard[^1].Command);
        Assert.Equal("SYS_LogOut_Banishment", realm.Arrive(benLogin).Heard[^1].Ascii);
    }

    [Fact]
    public void A_file_that_cannot_be_written_stays_whole_until_there_is_room()
    {
        const string text = "# who may come\nanna soup\n";
        System.IO.File.WriteAllText(File, text);
        // A directory with the name of the file that the realm writes first makes the writing
        // fail, while friends.txt itself stays untouched.
        var inTheWay = Directory.CreateDirectory($"{File}.{Environment.ProcessId}");
        using var realm = new TestRealm(friends: File);
        Until(realm, () => realm.Reports.Count > 0);
        realm.Pass(5);
        // The failure is reported once, though time passes for further attempts, and the friend
        // can still log in meanwhile.
        Assert.Contains("can still be read there", Assert.Single(realm.Reports), StringComparison.Ordinal);
        Assert.Equal(text, Text);
        Assert.Equal(PCOMMANDID_LC_REQUEST_LOGIN_OK, LoginFromAfar(realm, "anna", "soup"));

        inTheWay.Delete();
        Until(realm, () => !Text.Contains("soup"));
        // After the late success no half-written file may remain beside the real one.
        Assert.Equal([File], Directory.GetFiles(folder));
    }

    [Fact]
    public void A_realm_that_ends_first_writes_the_hashes()
    {
        System.IO.File.WriteAllText(File, $"anna soup\n#{new string('-', 10_000_000)}"); // takes longer to write than the realm needs to end
        using (var realm = new TestRealm(friends: File))
            realm.Realm.Step();
        // The realm was disposed after a single step, so ending it has to wait for the writing.
        // The first 100 characters are enough to cover Anna's line.
        Assert.DoesNotContain("soup", Text[..100], StringComparison.Ordinal);
        Assert.Equal([File], Directory.GetFiles(folder));
    }

    /// <summary>The realm checks the file from time to time on another thread.</summary>
    static void Until(TestRealm realm, Func<bool> condition) => TestRealm.Until(() =>
    {
        // Lets time go on inside the realm in each round, since its next look at the file depends
        // on that.
        realm.Pass(1);
        return condition();
    });

    /// <summary>
    /// The first line is valid in each case and the second is at fault: no password, a commonly
    /// known one, a name repeated in other capitals, a letter outside ASCII, or a broken hash.
    /// </summary>
    [Theory]
    [InlineData("anna secret1\nben")]
    [InlineData("anna secret1\nben lamplight")]
    [InlineData("anna secret1\nAnna secret2")]
    [InlineData("anna secret1\nben sécret")]
    [InlineData("anna secret1\nben 1.AEAF60")] // a hash that was cut off
    [InlineData("anna secret1\nben 1")]
    public void A_file_that_makes_no_sense_opens_no_realm(string text)
    {
        System.IO.File.WriteAllText(File, text);
        var failure = Assert.Throws<InvalidDataException>(() => new TestRealm(friends: File));
        Assert.Contains("friends.txt, line 2: ", failure.Message, StringComparison.Ordinal);
        // The message gives file and line but must not repeat a password, since it may end up
        // where others can read it.
        Assert.DoesNotContain("secret", failure.Message, StringComparison.Ordinal);
    }

    [Theory]
    [InlineData("127.0.0.1", "127.0.0.1", true)]
    [InlineData("::1", "::1", true)]
    [InlineData("::ffff:127.0.0.2", "::ffff:127.0.0.1", true)]
    [InlineData("192.168.1.5", "::ffff:192.168.1.5", true)] // the machine's address in the network
    [InlineData("192.168.1.9", "192.168.1.5", false)]
    [InlineData("::ffff:192.168.1.9", "::ffff:192.168.1.5", false)]
    [InlineData("2001:db8::9", "2001:db8::5", false)]
    public void A_machine_knows_itself_by_any_address(string one, string other, bool isSame) =>
        Assert.Equal(isSame, PacketSocket.IsOneMachine(IPAddress.Parse(one), IPAddress.Parse(other)));
}
