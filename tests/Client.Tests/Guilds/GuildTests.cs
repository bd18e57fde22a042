/*
 * Plays guilds through from outside: test clients enter a realm, send the same commands as a
 * player's client, and the tests check what the clients have heard and what the realm's world
 * holds. State that no command could set up quickly is written straight into the world by World
 * and Change, while Look reads values back. Time stands still until Wait moves the realm's clock
 * and settles the realm. Where a test needs a restart, AfterKill yields a second realm; clients
 * have to enter that one again, while IdOf and GuildOf still ask the first.
 */
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GuildDuty;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

/// <summary>Guilds on the realm: who can join, the rights of each member, and what happens without the player.</summary>
public sealed class GuildTests : IDisposable
{
    /// <summary>
    /// The password that the realm accepts for disbanding, sending away and handing over. The test
    /// of duties also takes it as a mark: a case whose text equals it is sent as a password, not as
    /// words.
    /// </summary>
    const string Password = "0000";

    /// <summary>
    /// xUnit creates the class anew for each test case, so a case never finds guilds that another
    /// one has changed.
    /// </summary>
    readonly TestRealm realm = new(hasNeighbours: true);

    public void Dispose() => realm.Dispose();

    void World(Action<World> look) => realm.Realm.Do(look);

    void Change(string lord, Action<Player> change) => World(world => change(world.FindPlayer(lord)!));

    T Look<T>(Func<World, T> look) => realm.Look(look);

    long IdOf(string lord) => Look(world => world.FindPlayer(lord)!.Id);

    /// <summary>
    /// Null for a lord without a guild, and also for one who has only applied: Oruna's application
    /// below leaves it null until the duty is changed.
    /// </summary>
    string? GuildOf(string lord) => Look(world => world.FindPlayer(lord)!.Guild?.Name);

    /// <summary>
    /// Throws if no guild has the name, so a test that expects a guild to be gone has to look for
    /// its ID instead.
    /// </summary>
    static Realm.Guild Named(World world, string name) => world.State.Guilds.Values.First(guild => guild.Name == name);

    /// <summary>
    /// Moves the clock in a single jump and then lets the realm catch up. One long jump isn't the
    /// same as many short ones: the test of the absent master relies on 35 days at once counting
    /// differently from 30 single days.
    /// </summary>
    void Wait(TimeSpan time)
    {
        realm.Clock.Now += time;
        realm.Settle();
    }

    [Fact]
    public void Two_lords_found_a_guild_and_share_it_until_the_last_one_leaves()
    {
        // Founding costs 1,000 fame and 10,000 silver, so 100 and 500 must be left over. The odd
        // remainders show that the price is subtracted once, and that the refused first attempt
        // costs nothing.
        Change("Arden", lord => (lord[_FIN_PC_FAME], lord[_FIN_PC_SILVER]) = (1_100, 10_500));
        var (arden, oruna) = (realm.Enter("arden"), realm.Enter("oruna"));

        // The first letter is the one on the flag, the rest is the name. The name here is
        // therefore LAMPKEEPERS, which counts as taken although the existing guild is written
        // Lampkeepers.
        arden.Words(new(PCCOMMAND_CG_REQ_MAKEGUILD_BIN), "WLAMPKEEPERS");
        Assert.Equal(("GDSYS_NAME_TAKEN", null), (arden.Heard[^1].Ascii, GuildOf("Arden")));
        arden.Words(new(PCCOMMAND_CG_REQ_MAKEGUILD_BIN), "WWetfeet");
        var guild = arden.Know(_FIN_PC_ID, IdOf("Arden"), _FIN_PC_GUILD_ID);
        Assert.Equal((100L, 500L, "Wetfeet"),
            (arden.Know(_FIN_PC_ID, IdOf("Arden"), _FIN_PC_FAME), arden.Know(_FIN_PC_ID, IdOf("Arden"), _FIN_PC_SILVER), GuildOf("Arden")));

        oruna.Words(new(PCCOMMAND_CG_APPLY_GUILD_STR, guild), "Hello {C ff0000}<b>");
        Assert.Null(GuildOf("Oruna"));
        // The same lord looks different to different viewers: Corunne, from another guild, is told
        // 0 for Oruna, while Arden is told the guild to which Oruna has applied.
        Assert.Equal((0, guild), Look(world =>
            (OtherLords.GuildOf(world.FindPlayer("Corunne")!, world.FindPlayer("Oruna")!), OtherLords.GuildOf(world.FindPlayer("Arden")!, world.FindPlayer("Oruna")!))));
        Assert.Equal((IdOf("Oruna"), "Hello {C ff0000}<b>"),
            (arden.Last(PCCOMMAND_GC_GLDMEMBER_INTRO_BIN).Numbers[0], arden.Last(PCCOMMAND_GC_GLDMEMBER_INTRO_BIN).Text));
        // There is no command of its own for accepting: giving an applicant a member's duty takes
        // him in. Both directions are checked afterwards, because the newcomer must also learn who
        // was there before him.
        arden.Ask(PCCOMMAND_CG_UPDATE_GLDMEM_DUTY_PAR2, IdOf("Oruna"), (long)GuildDuty_Commoner);
        Assert.Equal((long)GuildDuty_Commoner, oruna.Know(_FIN_GMEM_AID, IdOf("Oruna"), _FIN_GMEM_DUTY));
        Assert.Equal((long)GuildDuty_Master, oruna.Know(_FIN_GMEM_AID, IdOf("Arden"), _FIN_GMEM_DUTY));

        // The master can't just leave, and others need the right to dismiss a member.
        arden.Ask(PCCOMMAND_CG_WITHDRAW_GUILD_PAR1, IdOf("Arden"));
        oruna.Ask(PCCOMMAND_CG_WITHDRAW_GUILD_PAR1, IdOf("Arden"));
        // Even the right password doesn't disband the guild while a second member is in it.
        arden.Password(new(PCCOMMAND_CG_DISBAND_GUILD_BIN), Password);
        Assert.Equal(("Wetfeet", "Wetfeet"), (GuildOf("Arden"), GuildOf("Oruna")));

        // The guild must have been kept without an orderly end of the realm. Both clients enter
        // again, since their old connections belong to the first realm.
        using var next = realm.AfterKill();
        arden = next.Enter("arden");
        Assert.Equal((long)GuildDuty_Master, arden.Know(_FIN_GMEM_AID, IdOf("Arden"), _FIN_GMEM_DUTY));
        oruna = next.Enter("oruna");
        oruna.Ask(PCCOMMAND_CG_WITHDRAW_GUILD_PAR1, IdOf("Oruna"));
        Assert.Equal([IdOf("Oruna")], arden.Last(PCCOMMAND_GC_WITHDRAW_GUILD_PAR1).Numbers);
        // Now Arden is alone, so only the wrong password can be the reason why the guild stays.
        arden.Password(new(PCCOMMAND_CG_DISBAND_GUILD_BIN), "1111");
        next.Realm.Do(world => Assert.True(world.State.Guilds.ContainsKey(guild)));
        // The same request was refused while Oruna was a member. From the last member it is
        // granted, and it takes the guild with it.
        arden.Ask(PCCOMMAND_CG_WITHDRAW_GUILD_PAR1, IdOf("Arden"));
        next.Realm.Do(world => Assert.False(world.State.Guilds.ContainsKey(guild)));
        // Oruna has left already and still has to hear of the end, or that client would go on
        // knowing a guild that doesn't exist.
        Assert.Equal([guild], oruna.Last(PCCOMMAND_GC_DELETED_GUILD_PAR1).Numbers);
    }

    /// <summary>Each request, and the lowest duty that can make it: 9 for all members, 3 for the deputy, 2 only for the master.</summary>
    [Theory]
    [InlineData(2, PCCOMMAND_CG_UPDATE_GLDNOTICE_BIN, "Sleep well.")]
    [InlineData(2, PCCOMMAND_CG_UPDATE_GLDINTRO_BIN, "Come in.")]
    [InlineData(9, PCCOMMAND_CG_UPDATE_MYGUILD_INTRO_BIN, "I am new.")]
    [InlineData(2, PCCOMMAND_GC_GLD_CHANGE_FLAGNAME_BIN, "M")]
    [InlineData(2, PCCOMMAND_CG_REQ_CHANGE_GLDFLAG_PAR1, null, 2L)]
    [InlineData(2, PCCOMMAND_CG_UPDATE_GLD_JOINTYPE_PAR1, null, 1L)]
    [InlineData(2, PCCOMMAND_CG_REQ_UPGRADE_GUILDLV_PAR0, null)]
    [InlineData(3, PCCOMMAND_CG_REQ_CHANGE_GUILDSKILL_PAR2, null, 200L, 201L)]
    [InlineData(9, PCCOMMAND_CG_REQ_ATTENDANCE, null)]
    [InlineData(9, PCCOMMAND_CG_REQ_DONATION_SIL_PAR1, null, 400L)]
    [InlineData(9, PCCOMMAND_CG_USE_GUILDSKILL_PAR1, null, 200L)]
    [InlineData(2, PCCOMMAND_CG_UPDATE_GLDMEM_DUTY_PAR2, null, "Mudlark", 4L)]
    [InlineData(3, PCCOMMAND_CG_UPDATE_GLDMEM_DUTY_PAR2, null, "Naveth", 9L)]
    [InlineData(3, PCCOMMAND_CG_REJECT_GUILD_PAR1, null, "Naveth")]
    [InlineData(2, PCCOMMAND_CG_BANNED_GUILD_BIN, Password, "Mudlark")]
    [InlineData(2, PCCOMMAND_CG_DELEGATE_MASTER_BIN, Password, "Mudlark")]
    public void Everybody_may_do_what_his_duty_allows(int lowest, int command, string? text, params object[] numbers)
    {
        var arden = realm.Enter("arden");
        // Attributes can hold only constants, so a lord stands there by name and is turned into
        // his ID here. The other values are unboxed as long, which throws for a boxed int; hence
        // the L behind each number in the cases.
        long[] asked = [.. numbers.Select(number => number is string lord ? IdOf(lord) : (long)number)];
        // Goes from the weakest duty to the strongest, and a lower number means more rights. With
        // a lowest duty of 3, the commoner (9) must change nothing, then the deputy (3) must
        // change something, and the test ends there. With 9 the first round already decides.
        foreach (var duty in new[] { GuildDuty_Commoner, GuildDuty_ViceMaster, GuildDuty_Master })
        {
            // Prepared anew in each round, so that a refusal can only come from the duty: there
            // are points for a level or a skill, presents to pay with, and just skill 200, which
            // can be used or raised to 201. The master's place is reached by HandOver, since it
            // has to be taken from somebody.
            World(world =>
            {
                var (guild, lord) = (Named(world, "Lampkeepers"), world.FindPlayer("Arden")!);
                if (duty == GuildDuty_Master)
                    guild.HandOver(lord);
                else
                    guild.TakeIn(lord, duty);
                guild[_FIN_GLD_CURSCORE] = 1_000_000;
                guild.Members[lord.Id][_FIN_GMEM_PRESENT] = 100;
                guild.Skills.Clear();
                guild.Teach(200);
            });
            // Taken after the preparation, so that this doesn't count as a change. Comparing the
            // written guilds as a whole spares each case a check of its own, but it shows only
            // that something has changed, not that it is the right thing.
            var before = Look(world => Written.Of(world.State.Guilds, Named(world, "Lampkeepers")));
            if (text is null)
                arden.Ask(command, asked);
            else if (text == Password)
                arden.Password(new(command, asked[0]), text);
            else
                arden.Words(new(command), text);
            var hasChanged = before != Look(world => Written.Of(world.State.Guilds, Named(world, "Lampkeepers")));
            if ((long)duty <= lowest)
            {
                Assert.True(hasChanged, $"{duty} may do that.");
                return;
            }
            Assert.False(hasChanged, $"{duty} may not do that.");
        }
    }

    [Fact]
    public void A_guild_hears_its_people_on_all_servers()
    {
        // Arden must have entered before his server is changed, because the number belongs to his
        // client. Corunne stays on the other server, so the words arrive only if the guild's chat
        // doesn't stop at the border between servers.
        World(world => Named(world, "Lampkeepers").TakeIn(world.FindPlayer("Arden")!, GuildDuty_Commoner));
        var (arden, corunne) = (realm.Enter("arden"), realm.Enter("corunne"));
        World(world => world.FindPlayer("Arden")!.Client!.Server = 2);
        corunne.Words(new(PCOMMANDID_CHC_CHATTING, Look(world => Named(world, "Lampkeepers").Id)), "There is soup.");
        Assert.EndsWith("There is soup.", arden.Last(PCOMMANDID_CHC_CHATTING).Text, StringComparison.Ordinal);
    }

    [Fact]
    public void A_day_brings_one_roll_call_and_a_hundred_points_for_silver_whatever_the_guild()
    {
        Wait(TimeSpan.FromDays(1)); // on Sundays there is merit for other reasons, too
        Change("Arden", lord => lord[_FIN_PC_SILVER] = 50_000);
        World(world => Named(world, "Lampkeepers").TakeIn(world.FindPlayer("Arden")!, GuildDuty_Commoner));
        var arden = realm.Enter("arden");
        // The roll call brings 30 merit and 10 presents, once. Two gifts worth 150 points each are
        // cut to 100 points together, which makes 130.
        Serve(150, 130, 10);
        arden.Ask(PCCOMMAND_CG_WITHDRAW_GUILD_PAR1, IdOf("Arden"));
        World(world => Named(world, "Halfpints").TakeIn(world.FindPlayer("Arden")!, GuildDuty_Commoner));
        // Still the same day: another guild gives neither a new roll call nor a new allowance. The
        // silver confirms it, as only 10,000 of the 50,000 are gone, 100 for each of the 100
        // points.
        Serve(150, 0, 0);
        Assert.Equal(40_000, Look(world => world.FindPlayer("Arden")![_FIN_PC_SILVER]));
        // Three hours are enough to reach the next day, when both limits start afresh. Two gifts
        // of 7 points stay below the limit and count in full: 30 + 14 = 44.
        Wait(TimeSpan.FromHours(3));
        Serve(7, 44, 10);

        // Sends each request twice to show what the limits let through, and then a negative gift,
        // which must neither take merit away nor pay silver back. The expected values are totals
        // in the present guild, not gains.
        void Serve(long silver, long merit, long presents)
        {
            arden.Ask(PCCOMMAND_CG_REQ_ATTENDANCE);
            arden.Ask(PCCOMMAND_CG_REQ_ATTENDANCE);
            arden.Ask(PCCOMMAND_CG_REQ_DONATION_SIL_PAR1, silver * GuildRules.SilverForPoint);
            arden.Ask(PCCOMMAND_CG_REQ_DONATION_SIL_PAR1, silver * GuildRules.SilverForPoint);
            arden.Ask(PCCOMMAND_CG_REQ_DONATION_SIL_PAR1, -silver * GuildRules.SilverForPoint);
            Assert.Equal((merit, presents), Look(world => world.FindPlayer("Arden") is { } lord
                ? (lord.Guild!.Members[lord.Id][_FIN_GMEM_CONTRI], lord.Guild.Members[lord.Id][_FIN_GMEM_PRESENT]) : default));
        }
    }

    [Fact]
    public void Levels_and_skills_cost_the_guild_its_points_flags_ask_for_them_and_a_member_pays_once_for_what_helps_him()
    {
        const long skill = 200;
        var corunne = realm.Enter("corunne");
        World(world =>
        {
            var guild = Named(world, "Lampkeepers");
            guild.Skills.Clear();
            guild.Teach(skill);
            // Exactly the price of the next level plus that of the next skill level. Both requests
            // can be paid, and the 0 expected at the end shows that nothing was charged twice or
            // forgotten.
            guild[_FIN_GLD_CURSCORE] = GuildRules.PriceOfLevel(world.Tables, guild[_FIN_GLD_LEVEL]) + world.Cell("GuildSkill", "GLDSKL_COST_VALUE", skill + 1);
            guild.Members[guild.Master.Id][_FIN_GMEM_PRESENT] = 100;
        });
        corunne.Ask(PCCOMMAND_CG_REQ_UPGRADE_GUILDLV_PAR0);
        corunne.Ask(PCCOMMAND_CG_REQ_CHANGE_GUILDSKILL_PAR2, skill, skill + 1);
        // The second use must be free while the first still helps: below, the presents have
        // dropped from 100 by a single price.
        foreach (var _ in Enumerable.Range(0, 2))
            corunne.Ask(PCCOMMAND_CG_USE_GUILDSKILL_PAR1, skill + 1);
        var flag = Look(world => Named(world, "Lampkeepers")[_FIN_GLD_FLAG_ID]);
        // Picks the flag that asks for the highest guild level. The guild has only reached level
        // 8, so its flag must stay as it was.
        corunne.Ask(PCCOMMAND_CG_REQ_CHANGE_GLDFLAG_PAR1, Look(world => world.Rows("GuildFlag").MaxBy(row => world.Cell("GuildFlag", "GFG_BUY_LV", row))));
        World(world =>
        {
            Assert.Equal(flag, Named(world, "Lampkeepers")[_FIN_GLD_FLAG_ID]);
            var guild = Named(world, "Lampkeepers");
            // The raised skill takes the place of the old one: Single fails if 200 were still
            // listed beside 201.
            Assert.Equal((0, 8, skill + 1), (guild[_FIN_GLD_CURSCORE], guild[_FIN_GLD_LEVEL], Assert.Single(guild.Skills).Key));
            Assert.Equal(100 - world.Cell("GuildSkill", "GLDSKL_REQ_PRES", skill + 1), guild.Members[guild.Master.Id][_FIN_GMEM_PRESENT]);
        });
    }

    [Fact]
    public void An_invitation_counts_once_for_whom_it_was_meant_and_while_there_is_room()
    {
        var (corunne, arden, oruna) = (realm.Enter("corunne"), realm.Enter("arden"), realm.Enter("oruna"));
        // Both lords answer with the same officer's ID, so the realm has to remember for whom the
        // invitation was meant. At first only Oruna gets in.
        void Accept() => new[] { arden, oruna }.ToList().ForEach(lord => lord.Ask(PCCOMMAND_CG_ACCEPT_INVITEGUILD_PAR1, IdOf("Corunne")));

        corunne.Words(new(PCCOMMAND_CG_REQ_INVITEGUILD_STR), "Oruna");
        Accept();
        Assert.Equal((null, "Lampkeepers"), (GuildOf("Arden"), GuildOf("Oruna")));
        oruna.Ask(PCCOMMAND_CG_WITHDRAW_GUILD_PAR1, IdOf("Oruna"));
        // Oruna was let in by this invitation and has left again. The second answer must fail,
        // because the invitation is used up.
        Accept();
        Assert.Null(GuildOf("Oruna"));

        // Sent while there is room. The guild fills up only afterwards, so the room has to be
        // checked again when the answer comes.
        corunne.Words(new(PCCOMMAND_CG_REQ_INVITEGUILD_STR), "Oruna");
        World(world =>
        {
            var guild = Named(world, "Lampkeepers");
            foreach (var neighbour in world.Neighbours.Where(one => one[_FIN_PC_GUILD_ID] == 0).TakeWhile(_ => guild.HasRoom).ToList())
                guild.TakeIn(neighbour, GuildDuty_Commoner);
            Assert.False(guild.HasRoom);
        });
        Accept();
        arden.Words(new(PCCOMMAND_CG_APPLY_GUILD_STR, Look(world => Named(world, "Lampkeepers").Id)), "");
        // For Arden the number is checked and not the guild, which would be null for an applicant,
        // too: a full guild doesn't even accept an application.
        Assert.Equal((0L, null), (Look(world => world.FindPlayer("Arden")![_FIN_PC_GUILD_ID]), GuildOf("Oruna")));
    }

    [Fact]
    public void Whoever_applies_again_and_again_is_announced_once_in_ten_minutes()
    {
        var (corunne, arden) = (realm.Enter("corunne"), realm.Enter("arden"));
        ApplyAndWithdraw();
        ApplyAndWithdraw();
        Assert.Equal(1, Announcements());
        // Exactly ten minutes are enough for the next announcement.
        Wait(TimeSpan.FromMinutes(10));
        ApplyAndWithdraw();
        Assert.Equal(2, Announcements());

        // Counts over everything that this client has heard since it entered, so the expected
        // numbers are totals: 1 after two rounds, 2 after the third.
        int Announcements() => corunne.Heard.Count(one => one.Ascii == "USERLOG_Guild_Applied");

        void ApplyAndWithdraw()
        {
            arden.Words(new(PCCOMMAND_CG_APPLY_GUILD_STR, Look(world => Named(world, "Lampkeepers").Id)), "");
            arden.Ask(PCCOMMAND_CG_WITHDRAW_GUILD_PAR1, IdOf("Arden"));
        }
    }

    [Fact]
    public void The_guild_hears_each_time_that_an_invited_member_has_come_or_gone()
    {
        var (corunne, arden) = (realm.Enter("corunne"), realm.Enter("arden"));
        // The second round is the point: joining by invitation isn't held back as repeated
        // applications are. The two messages alternate, so a missing one would leave the other as
        // the last and fail the check.
        foreach (var _ in Enumerable.Range(0, 2))
        {
            corunne.Words(new(PCCOMMAND_CG_REQ_INVITEGUILD_STR), "Arden");
            arden.Ask(PCCOMMAND_CG_ACCEPT_INVITEGUILD_PAR1, IdOf("Corunne"));
            Assert.Equal("USERLOG_Guild_Joined", corunne.Last(PCCOMMAND_GC_MSGSYSTEM_BIN).Ascii);
            arden.Ask(PCCOMMAND_CG_WITHDRAW_GUILD_PAR1, IdOf("Arden"));
            Assert.Equal("USERLOG_Guild_Withdraw", corunne.Last(PCCOMMAND_GC_MSGSYSTEM_BIN).Ascii);
        }
    }

    [Fact]
    public void Whoever_has_declined_is_left_alone_for_an_hour_and_a_blocked_officer_is_not_heard_again()
    {
        var (corunne, arden) = (realm.Enter("corunne"), realm.Enter("arden"));
        Assert.Equal(1, Invite());
        arden.Ask(PCCOMMAND_CG_DENY_INVITEGUILD_PAR1, IdOf("Corunne"));
        // The tuple is evaluated from left to right, so the message is read after the new
        // invitation. The total stays 1, which means that Arden heard nothing and the officer was
        // told why.
        Assert.Equal((1, "USERLOG_Guild_Declined"), (Invite(), corunne.Last(404).Ascii));
        Wait(TimeSpan.FromHours(1));
        Assert.Equal(2, Invite());

        // The invitation sent just before is still unanswered. An open invitation is repeated at
        // the next login, but not if its sender has been blocked meanwhile.
        Change("Arden", lord => lord.Blocked.Add(IdOf("Corunne")));
        arden.Socket.Close();
        realm.Settle();
        arden = realm.Enter("arden");
        Assert.DoesNotContain(arden.Heard, one => one.Command == PCCOMMAND_GC_REQ_INVITINGGUILD_PAR1);

        int Invite()
        {
            corunne.Words(new(PCCOMMAND_CG_REQ_INVITEGUILD_STR), "Arden");
            return arden.Heard.Count(one => one.Command == PCCOMMAND_GC_REQ_INVITINGGUILD_PAR1);
        }
    }

    [Fact]
    public void Whoever_is_taken_in_again_has_what_he_had_and_his_feud_points_went_with_him()
    {
        var arden = realm.Enter("arden");
        World(world =>
        {
            var (guild, lord) = (Named(world, "Lampkeepers"), world.FindPlayer("Arden")!);
            guild.TakeIn(lord, GuildDuty_Commoner);
            var member = guild.Members[lord.Id];
            (member[_FIN_GMEM_MINE_ACCEXP], member[_FIN_GMEM_AGITDUN_MAX_FLOOR], member[_FIN_GMEM_POPULAR_POINT]) = (70, 5, 300);
            guild[_FIN_GLD_POPULAR_POINT] = 1_000;
        });
        arden.Ask(PCCOMMAND_CG_WITHDRAW_GUILD_PAR1, IdOf("Arden"));
        // The member's 300 points leave the guild's 1,000 with him; 700 remain. They have to come
        // back below, even though the realm was restarted in between.
        Assert.Equal(700, Look(world => Named(world, "Lampkeepers")[_FIN_GLD_POPULAR_POINT]));

        using var next = realm.AfterKill();
        arden = next.Enter("arden");
        // Apply and Welcome act on the world itself, not through a client's request. Settle then
        // lets the news reach Arden, whose own view is checked.
        next.Realm.Do(world => Named(world, "Lampkeepers").Apply(world.FindPlayer("Arden")!, ""));
        next.Realm.Do(world => Named(world, "Lampkeepers").Welcome(world.FindPlayer("Arden")!));
        next.Settle();
        Assert.Equal((70, 5, 300, (long)GuildDuty_Commoner), (Know(_FIN_GMEM_MINE_ACCEXP), Know(_FIN_GMEM_AGITDUN_MAX_FLOOR), Know(_FIN_GMEM_POPULAR_POINT), Know(_FIN_GMEM_DUTY)));
        next.Realm.Do(world => Assert.Equal(1_000, Named(world, "Lampkeepers")[_FIN_GLD_POPULAR_POINT]));

        // Reads the variable arden at the moment of the call, and so the client of the second
        // realm.
        long Know(long var) => arden.Know(_FIN_GMEM_AID, IdOf("Arden"), var);
    }

    [Fact]
    public void Only_members_see_who_has_applied()
    {
        var arden = realm.Enter("arden");
        World(world => Named(world, "Lampkeepers").TakeIn(world.FindPlayer("Arden")!, GuildDuty_Commoner));
        realm.Settle();
        // Naveth has applied to the Lampkeepers. The number must turn to 0 once Arden leaves; it
        // isn't enough to stop sending news, since his client already knows the old value.
        Assert.NotEqual(0, GuildOfApplicant());
        arden.Ask(PCCOMMAND_CG_WITHDRAW_GUILD_PAR1, IdOf("Arden"));
        Assert.Equal(0, GuildOfApplicant());

        long GuildOfApplicant() => arden.Know(_FIN_PC_ID, IdOf("Naveth"), _FIN_PC_GUILD_ID);
    }

    [Fact]
    public void Whoever_has_applied_is_in_when_he_is_invited_and_others_hear_that_he_is_bound()
    {
        var (corunne, arden) = (realm.Enter("corunne"), realm.Enter("arden"));
        arden.Words(new(PCCOMMAND_CG_APPLY_GUILD_STR, Look(world => Named(world, "Halfpints").Id)), "");
        corunne.Words(new(PCCOMMAND_CG_REQ_INVITEGUILD_STR), "Arden");
        // An application to another guild binds Arden, and the officer is told so.
        Assert.Equal("USERLOG_Guild_Bound", corunne.Last(404).Ascii);

        arden.Ask(PCCOMMAND_CG_WITHDRAW_GUILD_PAR1, IdOf("Arden"));
        arden.Words(new(PCCOMMAND_CG_APPLY_GUILD_STR, Look(world => Named(world, "Lampkeepers").Id)), "");
        // Here both sides want the same guild, so the invitation completes the application at once
        // and Arden needn't accept.
        corunne.Words(new(PCCOMMAND_CG_REQ_INVITEGUILD_STR), "Arden");
        Assert.Equal("Lampkeepers", GuildOf("Arden"));
    }

    [Theory]
    [InlineData(true, null)] // the invitation wasn't for the guild that the player has joined since
    [InlineData(false, "Lampkeepers")] // the invitation counts more than the application
    public void An_invitation_leads_into_the_guild_that_it_names(bool changes, string? guild)
    {
        var (corunne, arden) = (realm.Enter("corunne"), realm.Enter("arden"));
        corunne.Words(new(PCCOMMAND_CG_REQ_INVITEGUILD_STR), "Arden");
        World(world =>
        {
            var (officer, own, other) = (world.FindPlayer("Corunne")!, Named(world, "Lampkeepers"), Named(world, "Halfpints"));
            if (!changes)
            {
                other.Apply(world.FindPlayer("Arden")!, "");
                return;
            }
            // The officer leads the guild, so somebody else has to take over first. Arden's answer
            // names only the officer, who is now with the Halfpints; the guild must therefore have
            // been noted with the invitation.
            own.HandOver(own.Lords().First(one => one != officer));
            own.LetGo(officer);
            other.TakeIn(officer, GuildDuty_Decan);
        });
        arden.Ask(PCCOMMAND_CG_ACCEPT_INVITEGUILD_PAR1, IdOf("Corunne"));
        Assert.Equal(guild, GuildOf("Arden"));
        // Holds for both cases: Arden neither follows the officer into the new guild, nor does his
        // application there outlive the invitation that he accepted.
        Assert.False(Look(world => Named(world, "Halfpints").Members.ContainsKey(world.FindPlayer("Arden")!.Id)));
    }

    [Theory]
    [InlineData(9, false)]
    [InlineData(10, true)]
    public void A_neighbour_who_leads_answers_within_ten_minutes(long castle, bool isTaken)
    {
        Change("Arden", lord => lord[_FIN_PC_LEVEL] = castle);
        var arden = realm.Enter("arden");
        arden.Words(new(PCCOMMAND_CG_APPLY_GUILD_STR, Look(world => Named(world, "Eelbrook").Id)), "");
        // One minute more than the neighbour may take for an answer. Castle level 9 is refused, 10
        // is accepted.
        Wait(TimeSpan.FromMinutes(11));
        Assert.Equal(isTaken ? "Eelbrook" : null, GuildOf("Arden"));
        // Letters whose sender is 0 are left out, so this counts only what a lord has written: one
        // letter for a newcomer, none for a refused one.
        Assert.Equal(isTaken ? 1 : 0, Look(world => world.State.Letters.Values.Count(letter => letter.To == IdOf("Arden") && letter.From != 0)));
        if (!isTaken)
            return;
        // One roll call a day, for three days, must be enough for the neighbour to promote him.
        for (var day = 0; day < 3; day++)
        {
            arden.Ask(PCCOMMAND_CG_REQ_ATTENDANCE);
            Wait(TimeSpan.FromDays(1));
        }
        Assert.Equal((long)GuildDuty_Decan, arden.Know(_FIN_GMEM_AID, IdOf("Arden"), _FIN_GMEM_DUTY));
    }

    /// <summary>The player is online for an hour a day, and donates as much silver as brings points.</summary>
    [Fact]
    public void Whoever_founds_a_guild_is_joined_by_neighbours_who_let_it_grow()
    {
        Change("Arden", lord => (lord[_FIN_PC_FAME], lord[_FIN_PC_SILVER], lord[_FIN_PC_LEVEL]) = (1_000, 1_000_000, 10));
        var guest = realm.Enter("arden");
        guest.Words(new(PCCOMMAND_CG_REQ_MAKEGUILD_BIN), "WWetfeet");
        guest.Ask(PCCOMMAND_CG_UPDATE_GLD_JOINTYPE_PAR1, 1);
        var risen = new List<int>();
        for (var day = 1; day <= 30; day++)
        {
            guest.Ask(PCCOMMAND_CG_REQ_ATTENDANCE);
            guest.Ask(PCCOMMAND_CG_REQ_DONATION_SIL_PAR1, 10_000);
            Wait(TimeSpan.FromHours(1));
            guest.Ask(PCCOMMAND_CG_REQ_UPGRADE_GUILDLV_PAR0);
            // The level starts at 1, so with an empty list a level of 2 is noted as the first
            // rise, and with one entry a level of 3 as the second. No more than one rise is noted
            // per day.
            if (Look(world => Named(world, "Wetfeet")[_FIN_GLD_LEVEL]) > risen.Count + 1)
                risen.Add(day);
            guest.Socket.Close();
            realm.Settle();
            Wait(TimeSpan.FromHours(23)); // the realm is closed meanwhile, but neighbours come and go
            guest = realm.Enter("arden");
        }
        Assert.Equal(9, Look(world => Named(world, "Wetfeet").Lords().Count()));
        // The pattern asks for exactly two rises, the first by day 8 and the second after day 20.
        // A third one fails as well, so growth that is too fast shows up, too.
        Assert.True(risen is [<= 8, > 20], $"Its level has risen on the days {string.Join(", ", risen)}.");
    }

    [Fact]
    public void A_master_who_stays_away_for_thirty_days_is_followed_by_whoever_has_given_most()
    {
        World(world =>
        {
            var (guild, oruna) = (Named(world, "Lampkeepers"), world.FindPlayer("Oruna")!);
            guild.TakeIn(oruna, GuildDuty_Commoner);
            guild.Members[oruna.Id][_FIN_GMEM_ACC_CONTRI] = 100_000;
        });
        // One jump, as if nobody had run the realm. That time mustn't be held against the master,
        // so Corunne still leads although 35 is more than 30.
        Wait(TimeSpan.FromDays(35)); // the realm was closed
        Assert.Equal("Corunne", Look(world => Named(world, "Lampkeepers").Master.Name));
        for (var day = 0; day < 30; day++)
            Wait(TimeSpan.FromDays(1));
        Assert.Equal("Oruna", Look(world => Named(world, "Lampkeepers").Master.Name));
        Assert.Contains(Look(world => world.State.LettersTo(IdOf("Oruna"))), letter => letter.Text == "TEXTBOX_Guild_Duty");
        // Tally was away from the tests' clients just as long, but this guild keeps its master.
        Assert.Equal("Tally", Look(world => Named(world, "Ledgermen").Master.Name));
        // Corunne enters only now, so the message about the succession must have waited for the
        // next login.
        Assert.Contains(realm.Enter("corunne").Heard, one => one.Ascii == "USERLOG_Guild_Succeeded");
    }
}
