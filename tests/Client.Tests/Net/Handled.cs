/*
 * Offers one or more handlers for each kind of packet and call that the attributes can name. Each
 * handler writes its arguments as text into Calls, which tests compare with what they sent, so a
 * changed format breaks them. The methods are found by their attributes and have no direct callers
 * here.
 */
using Larkon.Engine;
using Larkon.Shared;

namespace Larkon.Client.Tests;

/// <summary>Sample handlers of packets. They record what they were called with.</summary>
sealed class Handled
{
    public enum Colour { Red, Green }

    public static Handled Instance => Singleton<Handled>.Instance;

    public List<string> Calls { get; } = [];

    [OnCommand(271)]
    void BuildingUpgraded(long building, int level, bool last, Colour colour) => Calls.Add($"{building} {level} {last} {colour}");

    /// <summary>
    /// Fails on purpose, so that tests can see whether the commands after it are still handled.
    /// </summary>
    [OnCommand(18)]
    static void Broken() => throw new InvalidOperationException("broken");

    [OnCommand(5), OnCommand(8)]
    void Both() => Calls.Add("both");

    /// <summary>
    /// Two methods share command 9, and their Order runs against the order in which they are
    /// declared.
    /// </summary>
    [OnCommand(9, Order = 2)]
    void Second(long number) => Calls.Add($"second {number}");

    [OnCommand(9, Order = 1)]
    void First() => Calls.Add("first");

    [OnText(24)]
    void Chat(Packet packet) => Calls.Add($"{packet.Param.par1} {packet.UnicodeText}");

    [OnBinary(85)]
    void Map(Packet packet) => Calls.Add($"{packet.Param.par1} {packet.Body.Length}");

    [OnSerialized(568)]
    void Transcended(bool result, long item) => Calls.Add($"{result} {item}");

    /// <summary>
    /// A static handler has no object of its own, so it reaches the list through Instance.
    /// </summary>
    [OnSerialized(558)]
    static void Order(Packet packet) => Instance.Calls.Add($"{packet.Body.Length}");

    [OnRecord(ENUMLIST._FIN_GLD_ID)]
    void Guild(CategoryRecord record) => Calls.Add(
        $"{record.OwnerID}: {record.Category.Value} {record.Sub.Var} {record.Fields.Length} {record.GetValue(24103)} {record.GetValue(1)}");

    [OnConnection(ConnectionStep.ChooseServer)]
    void ChooseServer() => Calls.Add("choose");

    /// <summary>
    /// A missing name is written as "-". Arguments without a parameter of their own belong in rest.
    /// </summary>
    [DelayedCall("TryAttack")]
    void TryAttack(long toId, string? name, bool again, float delay, Dictionary<string, object?> rest) =>
        Calls.Add($"{toId} {name ?? "-"} {again} {delay} {string.Join(' ', rest)}");

    [DelayedCall("TryDuel", Order = 1)]
    void Duel(long toId) => Calls.Add($"duel {toId}");

    [DelayedCall("TryDuel", Order = 2)]
    void TellDuel(long toId) => Calls.Add($"told {toId}");
}
