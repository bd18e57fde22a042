/*
 * Checks what a game master may do to players and to the whole realm, and that the same requests
 * from an ordinary player have no effect. Enter sets the master's mark on an account before it
 * logs in, and Do sends a deed aimed at a named lord. The results are read both from the answers
 * that the guest hears and from the state inside the realm. Time moves only when a test changes
 * the clock.
 */
using System.Text;
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

public sealed class GameMasterTests : IDisposable
{
    /// <summary>
    /// The numbers that Do sends as the packet's parameter to say what shall happen to the lord.
    /// </summary>
    const long LookFor = 0, PutOut = 10, LetIn = 11;

    readonly TestRealm realm = new();

    public void Dispose() => realm.Dispose();

    Guest Enter(string account, bool isMaster)
    {
        // First throws if there is no such account, so a misspelt name fails here and not later.
        realm.Realm.Do(world => world.State.Accounts.Values.First(one => one.Name == account).IsGameMaster = isMaster);
        return realm.Enter(account);
    }

    static void Do(Guest master, long deed, string lord)
    {
        var body = new COutputBuffer(new byte[100]);
        // The length counts bytes, not letters: "Arden" gives 10 before its UTF-16 text. With 8
        // bytes for the length, the buffer has room for a name of 46 letters.
        body.WriteInt64(lord.Length * 2);
        body.WriteArray(Encoding.Unicode.GetBytes(lord));
        master.Binary(new VariableStringPacket_Parameter(PCCOMMAND_CG_GM_REQUSER_BIN, deed), body.Written);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_a_master_gives_and_changes_the_day(bool isMaster)
    {
        var (master, arden) = (Enter("corunne", isMaster), realm.Lord("Arden"));
        (arden[_FIN_PC_GOLD], arden[_FIN_PC_COLLECT_TAX]) = (10, 0);

        // Asks for far more than one gift allows; Arden's 10 gold grow only by
        // GM_USER_ADDMAX_GOLD.
        master.Words(new(PCCOMMAND_CG_GM_REQ_CHANGE_USERINFO_STR, 0, _FIN_PC_GOLD, 1_000_000), "Arden");
        master.Ask(PCCOMMAND_CG_GM_REQCHANGE_GLOVAR_PAR3, 0, _FIN_GLOVAR_CMDEXP_GMDIR, 40);
        master.Ask(PCCOMMAND_CG_GM_INIT_ONEDAY_PAR1, 0);
        master.Password(new(PCCOMMAND_CG_SYSTEM_LUACOMMAND, 40), "finds");
        Assert.Equal(isMaster, master.Heard.Exists(one => one.Ascii == "GMSYS_FINAL_APPLY_DROPITEM"));

        // The three requests for gold, bonus and new day are each confirmed with this text. The
        // command sent as a password has its own answer, checked above.
        Assert.Equal(isMaster ? 3 : 0, master.Heard.Count(one => one.Ascii == "CHATLOG_Master_Done"));
        var bonus = 0L;
        realm.Realm.Do(world => bonus = world.State.GlobalValues[_FIN_GLOVAR_CMDEXP_GMDIR]);
        // The tax rounds were set to 0 at the start, so a value above 0 shows that a new day was
        // really begun for Arden.
        Assert.Equal(isMaster ? (10 + GameConstants.GM_USER_ADDMAX_GOLD, true, true) : (10, false, false),
            (arden[_FIN_PC_GOLD], arden[_FIN_PC_COLLECT_TAX] > 0, bonus == 40));
    }

    [Fact]
    public void A_bonus_for_everybody_lasts_until_the_next_day_whoever_comes()
    {
        var master = Enter("corunne", isMaster: true);
        Assert.Equal(20, Bonus()); // the bonus of Sundays
        master.Ask(PCCOMMAND_CG_GM_REQCHANGE_GLOVAR_PAR3, 0, _FIN_GLOVAR_CMDEXP_GMDIR, 40);
        // Another player's arrival must not put the day's own 20 back in place of the 40.
        realm.Enter("arden");
        Assert.Equal(40, Bonus());
        realm.Clock.Now += TimeSpan.FromDays(1);
        realm.Settle();
        Assert.Equal(0, Bonus());

        long Bonus() => realm.Look(world => world.State.GlobalValues[_FIN_GLOVAR_CMDEXP_GMDIR]);
    }

    [Fact]
    public void Whoever_runs_the_realm_names_its_master_and_a_wrong_name_changes_nothing() => realm.Realm.Do(world =>
    {
        // The steps build on each other: the unknown name leaves Corunne in office, and naming
        // Arden takes the office from Corunne, so there is one master at a time.
        foreach (var (name, master) in (ReadOnlySpan<(string, string)>)[("Corunne", "corunne"), ("Nobody", "corunne"), ("arden", "arden")])
        {
            GameMasters.Appoint(world, name);
            Assert.Equal([master], world.State.Accounts.Values.Where(account => account.IsGameMaster).Select(account => account.Name));
        }
    });

    [Fact]
    public void Whoever_is_put_out_stays_out_until_he_is_let_in()
    {
        var (master, arden) = (Enter("corunne", isMaster: true), realm.Enter("arden"));
        Do(master, LookFor, "Arden");
        Assert.Equal("CHATLOG_User_Here", master.Last(PCCOMMAND_GC_MSGSYSTEM_BIN).Ascii);

        Do(master, PutOut, "Arden");
        Assert.Equal("CHATLOG_User_PutOut", master.Last(PCCOMMAND_GC_MSGSYSTEM_BIN).Ascii);
        Assert.Equal("SYS_LogOut_Banishment", arden.Last(PCCOMMAND_GC_MSGSYSTEM_BIN).Ascii);
        Assert.Null(realm.Lord("Arden").Client);
        arden.Ask(PCCOMMAND_CG_EXITDUNGEON); // was under way
        // A request from somebody already put out must be passed over without a report of an
        // error.
        Assert.Empty(realm.Reports);
        Assert.Equal(PCOMMANDID_LC_BLOCKING_LOGIN, realm.Login("arden").Heard[^1].Command);

        Do(master, LetIn, "Arden");
        realm.Enter("arden");
        Assert.NotNull(realm.Lord("Arden").Client);
        // Aimed at the master's own lord, the deed is refused with a different text.
        Do(master, PutOut, "Corunne");
        Assert.Equal("CHATLOG_User_Stays", master.Last(PCCOMMAND_GC_MSGSYSTEM_BIN).Ascii);
    }
}
