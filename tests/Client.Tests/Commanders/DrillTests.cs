/*
 * Plays both kinds of drills from the window to the result: one that improves troops for good, and
 * one that raises a formation by a step. Prepare must run first, because it brings in the four
 * teachers with the mastery their seats ask for, the material and the main building. SeatAll then
 * seats them, and a click with a confirmation starts the drill. The teachers are used up by it, so
 * a further drill needs another call of Prepare.
 */
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

public sealed class DrillTests : CommanderStory
{
    const long SofterSprings = 4, Rampart = 2011;
    const long Wagons = 46;

    /// <summary>Gives the player the four commanders who can teach a drill, and what it costs.</summary>
    void Prepare(long drill)
    {
        // The seats are numbered from 1 to 4, and each names the commander and the mastery it
        // wants.
        var teachers = Ask(lord => Enumerable.Range(1, 4).Select(number => Seat.OfDrill(lord.World.Tables, drill, number)).ToArray());
        foreach (var teacher in teachers)
        {
            var joined = Join(teacher.Commander);
            Change(lord => lord.Commanders[joined][_FIN_CMD_ENCHANT_LV] = teacher.Mastery);
        }
        Change(lord =>
        {
            // Takes the first thing that the drill costs and supplies just the amount for one
            // drill. That is why the window shows 150/150 before and 0/150 after it.
            var thing = CSGaResolution.Ability(lord.World.Tables.Rows("MosSpecialAbility").Single(row => row.ID == drill)).Wear.All[0];
            lord.World.Supply.Items(lord, thing.Id, thing.Amount);
            lord.Build(GameConstants.MainBuildingID, 80);
            lord[_FIN_PC_MAX_CMDSLOT] = 40;
        });
        HearOut();
    }

    void SeatAll(string window)
    {
        // Relies on the window listing fitting teachers in its first four places.
        for (var place = 0; place < 4; place++)
            game.DoubleClick(game.Get(window + "_TXT_MyCmdList", place));
    }

    [Fact]
    public void Troops_are_better_for_good_and_those_who_taught_them_retire()
    {
        Prepare(SofterSprings);
        var origin = Ask(lord => lord.World.Rows("Commander").First(row => lord.World.Cell("Commander", "CMD_CUR_TMOS", row) == Wagons));
        var driver = Join(origin);
        // Taken after everybody has joined, so the count includes the driver and the four
        // teachers. Afterwards it must be lower by exactly 4.
        var (speed, before) = Ask(lord => (lord.Commanders[driver][_FIN_MOS_SPD], lord.Commanders.Count));
        DrillWindows.Open_5802_WIN_AgitResolution();
        game.Step();
        game.PointAt(game.Get("5802_TXT_TargetCmdList", 3));
        var told = game.Text("5131_LBL_Tip");
        game.Click(game.Get("5802_TXT_TargetCmdList", 3));
        // The hint over a commander and the description after a click on him must be the same
        // text.
        Assert.Equal(told, game.Text("5802_LBL_SelectCmdDesc"));
        Assert.Equal(("Softer Springs", "150/150"), (game.Text("5802_LBL_SelectCmdName"), game.Text("5802_LBL_MaterialStatus5")));
        SeatAll("5802");
        game.Click("5802_BTN_Resolution");
        Assert.Contains("retire", game.Text("161_LBL_Message"));
        game.Click("161_BTN_Select");
        game.Until(() => game.Text("5802_LBL_MosTile") == "Drilled for good");

        Assert.Equal((speed + 6, before - 4), Ask(lord => (lord.Commanders[driver][_FIN_MOS_SPD], lord.Commanders.Count)));
        Assert.Equal(speed + 6, Of(Join(origin), _FIN_MOS_SPD)); // commanders who join later have it as well
        Assert.False(game.Get("5802_BTN_Resolution").Enabled);
        Assert.Equal("0/150", game.Text("5802_LBL_MaterialStatus5"));
    }

    [Fact]
    public void A_formation_climbs_step_by_step_and_no_step_is_taken_twice()
    {
        Prepare(Rampart);
        DrillWindows.Open_6010_WIN_FormSpecial();
        game.Step();
        Assert.Equal("Rampart L1", game.Text("6010_LBL_SelectCmdName"));
        SeatAll("6010");
        game.Click("6010_BTN_Resolution");
        game.Click("161_BTN_Select");
        game.Until(() => game.Text("6010_LBL_SelectCmdName") == "Rampart L2");
        // The formation keeps its key 2450 while its ID counts the steps: 2451 stands for the
        // first.
        Assert.Equal(2451, Ask(lord => lord.Formations[2450][_FIN_POS_ID]));
        Assert.True(CSPlayer.Instance.IsEnabledFormation(2451));

        // The first four teachers have retired, so four new ones are needed. They joined last and
        // are therefore the last four in Mine.
        Prepare(Rampart);
        var teachers = Mine[^4..];
        // Asks for 2011, which has been taken already, and for 2031, past the window. If either
        // were accepted, the teachers would retire and the comparison below would fail.
        foreach (var step in (long[])[Rampart, Rampart + 20])
            CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_FORMSPECIAL_PAR6, [step, .. teachers, 0]);
        game.Wait(1);
        Assert.Equal(teachers, Mine[^4..]);
    }
}
