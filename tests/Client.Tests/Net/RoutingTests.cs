/*
 * Checks how incoming things are matched to methods by their attributes and how the arguments are
 * filled in. The router and the delayed calls are built from the assembly that holds Handled,
 * whose methods note each call as a line of text in Calls. Commands bring no arguments of their
 * own: they take them from the player's variables, which Received fills beforehand. The other
 * kinds carry their arguments with them. The last tests check the tables themselves, for duplicate
 * answers and for methods that can't be bound.
 */
using Larkon.Engine;
using Larkon.Shared;

namespace Larkon.Client.Tests;

/// <summary>How packets and delayed calls find the methods of features.</summary>
public sealed class RoutingTests : IDisposable
{
    readonly Game game = new();
    readonly PacketRouter router = new(new PacketHandlers(Handlers.In(typeof(Handled).Assembly)));
    readonly List<string> logged = [];

    public RoutingTests() => Log.Written += entry => logged.Add(entry.Text);

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_command_takes_its_parameters_from_the_slots()
    {
        // The values land in slots 17 to 21. The method has four parameters, so 99 in slot 21
        // stays. The second is an int and keeps the low 32 bits: 2^32 + 12 arrives as 12.
        Received(17, 1, (1L << 32) + 12, 1, 1, 99);
        router.OnCommand(271, VarOwnerType.CommandOwnerType);
        Assert.Equal(["1 12 True Green"], Handled.Instance.Calls);
        Assert.True(GlobalVar.Instance.GetMyVar(21, out var left));
        Assert.Equal(99, left);
    }

    [Fact]
    public void A_missing_parameter_ends_the_command_and_leaves_the_later_ones()
    {
        // Slot 18 is left empty. The search stops there: 17 has been used up, 19 is untouched, and
        // the method isn't called with half its arguments.
        Received(17, 1);
        Received(19, 3);
        router.OnCommand(271, VarOwnerType.CommandOwnerType);
        router.OnCommand(5, VarOwnerType.DataList);
        Assert.Empty(Handled.Instance.Calls);
        Assert.False(GlobalVar.Instance.GetMyVar(17, out _));
        Assert.True(GlobalVar.Instance.GetMyVar(19, out _));
    }

    [Fact]
    public void Every_kind_of_packet_finds_its_method()
    {
        // All packets are made in this one buffer and only look into it, so each has to be handled
        // before the next is made.
        var buffer = new byte[200];
        router.OnCommand(8, VarOwnerType.CommandOwnerType);
        router.OnText(Made(VarParser.MakeCommandPacketWithVariableLenString(buffer, new(24, 5), "H\0i\0"u8, default, 0)));
        router.OnBinary(Made(VarParser.MakeBinaryPacket(buffer, new(85, 6), [1, 2, 3], default, 0)));
        // The body is read in the order of the parameters: 1 becomes True, and the varint AC 02
        // becomes 300.
        router.OnSerialized(Made(VarParser.MakeSerialPacket(buffer, 568, [1, 0xAC, 2])));
        router.OnSerialized(Made(VarParser.MakeSerialPacket(buffer, 558, [])));
        router.OnRecord(new CategoryRecord(new(24102, 3), new(24152, 4), [new(24103, 7)], 9));
        router.OnStep(ConnectionStep.ChooseServer);
        Assert.Equal(["both", "5 Hi", "6 3", "True 300", "0", "9: 3 24152 1 7 -1", "choose"], Handled.Instance.Calls);

        Packet Made(int length) => new(buffer.AsSpan(0, length));
    }

    [Fact]
    public void What_nobody_handles_is_reported_once_by_name_unless_it_asks_for_nothing()
    {
        // The second 39 adds no line, 4 is passed over in silence, and 100,000 has no name, so its
        // number is reported.
        foreach (var id in (int[])[39, 39, 4, 100_000])
            router.OnCommand(id, VarOwnerType.CommandOwnerType);
        router.OnSerialized(new Packet([10, 7, 0, 0x3B, 2, 0, 0])); // the answer to a change of country, which needs no handler
        Assert.Equal(["Nobody serves the command PCCOMMANDID_GC_LOAD.", "Nobody serves the command 100000."], logged);
    }

    [Fact]
    public void A_delayed_call_takes_its_arguments_by_name()
    {
        var calls = new ReserveFunctions(ReserveFunctions.Of(Handlers.In(typeof(Handled).Assembly)));
        // Keys are matched with parameter names, and "easing", which fits none, is handed over
        // with the extras.
        calls.OnMsg("TryAttack", new() { ["TO_ID"] = 5, ["Name"] = "x", ["Again"] = true, ["easing"] = "in" });
        // Missing arguments get defaults, here -1, no name and False.
        calls.OnMsg("TryAttack", []);
        // Text that isn't a number makes the call fail: it is logged and the method never runs,
        // but later calls still work.
        calls.OnMsg("TryAttack", new() { ["TO_ID"] = "five" });
        calls.OnMsg("no such call", []);
        calls.OnMsg("TryDuel", new() { ["TO_ID"] = 6 });
        Assert.Equal(["5 x True -1 [easing, in]", "-1 - False -1 ", "duel 6", "told 6"], Handled.Instance.Calls);
        // A failure's entry goes on over further lines, so only the first line of each is
        // compared.
        Assert.Equal(["[RSVFN] TryAttack failed", "Nobody serves the delayed call no such call."], logged.Select(text => text.Split('\n')[0]));
    }

    [Fact]
    public void Several_methods_may_hear_of_one_thing()
    {
        // The first method asks for nothing and the second for slot 17. Both run, in this order.
        Received(17, 3);
        router.OnCommand(9, VarOwnerType.CommandOwnerType);
        Assert.Equal(["first", "second 3"], Handled.Instance.Calls);
    }

    [Fact]
    public void Two_answers_to_one_question_are_refused_by_name()
    {
        // The pairs of attribute and method are put together by hand under one key, and the table
        // refuses them while it is being filled, before any question is asked.
        var failure = Assert.Throws<InvalidOperationException>(() => new HandlerTable<string, Action<long[]>>("question").With<TextFunctionAttribute>(
            from name in (string[])["One", "Other"]
            select (new TextFunctionAttribute("FUN_STR_ANY") as HandlerAttribute, typeof(Answers).GetMethod(name)!),
            Handlers.BindNumbers));
        Assert.Contains("Answers.One and Answers.Other both answer", failure.Message);
    }

    /// <summary>Without this test, a method whose parameters don't fit its attribute would only fail when the packet arrives.</summary>
    [Fact]
    public void Every_handler_of_the_client_can_be_called()
    {
        PacketHandlers.OfClient.BindAll();
        ReserveFunctions.OfClient.BindAll();
        Observers.OfClient.Vars.BindAll();
        Observers.OfClient.Records.BindAll();
    }

    /// <summary>
    /// The methods are public because GetMethod with just a name finds no others.
    /// </summary>
    static class Answers
    {
        public static bool One() => true;

        public static bool Other() => false;
    }

    /// <summary>
    /// Writes the values into consecutive slots from the given one on, straight into the variables
    /// and without a packet.
    /// </summary>
    static void Received(int slot, params long[] values)
    {
        foreach (var value in values)
            GlobalVar.Instance.UpdateMyVarOne(slot++, value);
    }
}
