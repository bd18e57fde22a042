/*
 * Checks how loosely typed arguments are read, and how requests are limited in time. The
 * constructor starts a game on a host without a screen, whose clock the tests can advance, and
 * collects log entries in told.
 */
using Larkon.Engine;

namespace Larkon.Client.Tests;

public class ArgumentTests
{
    readonly List<string> told = [];
    readonly HeadlessHost host = new();

    public ArgumentTests()
    {
        _ = new Game(host);
        Log.Written += entry => told.Add(entry.Text);
    }

    [Fact]
    public void Arguments_are_read_until_one_is_of_another_kind()
    {
        object?[] args = [5, "axe", 7L, true];

        Assert.True(CSParam.GetValue(args, out long item, out string? name, out long count, out bool isNew));
        Assert.Equal((5, "axe", 7, true), (item, name, count, isNew));
        Assert.False(CSParam.GetValue(args, out item, out count));
        // What was read before the failure stays, and the rest gets its default: 5 is kept, and
        // count becomes 0.
        Assert.Equal((5, 0), (item, count));
        Assert.Equal([" Failed Get Long Value : No Same Type = String index = 1 length = 4"], told);
        Assert.False(CSParam.GetValue(null, out long _));
    }

    [Fact]
    public void A_step_of_a_scene_has_its_arguments_by_name()
    {
        var step = new TMSG(TMSG_ID.TMSGID_NONE, new() { ["share"] = 0.5f, ["weapon"] = "axe", ["blows"] = 3 });
        Assert.Equal((0.5f, "axe", 3), (step.GetFloatPar("share"), step.GetStringPar("weapon"), step.GetIntPar("blows")));
        step.DeletePar("weapon");
        // A missing name and a value of another type give the same answer: -1 for numbers and null
        // for text.
        Assert.Equal((-1f, null, -1), (step.GetFloatPar("blows"), step.GetStringPar("weapon"), step.GetIntPar("share")));
    }

    [Fact]
    public void A_list_of_arguments_is_read_until_one_is_of_another_kind()
    {
        Assert.Equal([1, 2, 3, 4, 5], CSParam.GetValueList([1, 2, 3, 4, 5, 6]));
        Assert.Equal([1], CSParam.GetValueList([1, "x", 3]));
        Assert.Equal([" Failed Get Long Value : No Same Type = String index = 1 length = 3"], told);
    }

    [Fact]
    public void Only_so_many_requests_go_out_in_a_while()
    {
        var limit = new CSRequestTimeout(term: 6, times: 2);

        Assert.True(limit.Check_ReqTime());
        host.Clock.Advance(4);
        Assert.True(limit.Check_ReqTime());
        // At 6 seconds the first request still counts. At 6.1 it has expired, which frees one
        // place beside the request made at 4.
        host.Clock.Advance(2);
        Assert.False(limit.Check_ReqTime());
        host.Clock.Advance(0.1);
        Assert.True(limit.Check_ReqTime());
        Assert.False(limit.Check_ReqTime());
        limit.Refresh();
        Assert.True(limit.Check_ReqTime());
    }
}
