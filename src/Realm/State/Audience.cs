using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>
/// Records and the lords who hear of them: one lord, both sides of a battle, a guild, everybody. Who joins is told all, then every
/// change and removal before the next command. Who is not in the world stays a member, and is told all when he comes back.
/// </summary>
sealed class Audience(Changes changes)
{
    readonly List<Records> kept = [];
    readonly List<Player> members = [];

    public IReadOnlyList<Player> Members => members;

    public IReadOnlyList<Records> Kept => kept;

    internal Changes Changes => changes;

    public bool Has(Player player) => members.Contains(player);

    /// <summary>Lets the members hear of these records from now on.</summary>
    /// <param name="account">Under which number clients file them, if not as their own.</param>
    public Records Keep(Records records, long? account = null)
    {
        kept.Add(records);
        records.Open(this, account);
        Attempt.IfItFails(() =>
        {
            kept.Remove(records);
            records.Close();
        });
        return records;
    }

    /// <summary>A record that stands for itself.</summary>
    public Records Keep(RecordKind kind, Record record, long? account = null) =>
        Keep(new Records(kind) { { record[kind.Id], record } }, account);

    public void Join(Player player)
    {
        if (Has(player))
            return;
        changes.Tell();
        members.Add(player);
        player.Audiences.Add(this);
        Attempt.IfItFails(() => Leave(player));
        if (player.Client is not null)
            TellAll(player);
    }

    /// <summary>Clients forget by themselves what they have left.</summary>
    public void Leave(Player player)
    {
        if (!members.Remove(player))
            return;
        player.Audiences.Remove(this);
        Attempt.IfItFails(() => Join(player));
    }

    /// <summary>The end of a battle or a guild: its records are taken back, and everybody goes.</summary>
    public void End()
    {
        foreach (var records in kept.ToList())
        {
            var account = records.Account;
            records.Close();
            kept.Remove(records);
            Attempt.IfItFails(() => Keep(records, account));
        }
        members.ToList().ForEach(Leave);
    }

    public void TellAll(Player player)
    {
        foreach (var records in kept.OrderBy(records => records.Kind.Order))
            records.TellAll(player);
    }

    public void Command(int command, params ReadOnlySpan<long> numbers)
    {
        foreach (var player in Online)
            player.Command(command, numbers);
    }

    public void Words(in VariableStringPacket_Parameter command, string text)
    {
        foreach (var player in Online)
            player.Words(command, text);
    }

    public void Binary(in VariableStringPacket_Parameter command, ReadOnlySpan<byte> data)
    {
        foreach (var player in Online)
            player.Binary(command, data);
    }

    public void Message(string id, long first = 0, long second = 0, long third = 0)
    {
        foreach (var player in Online)
            player.Message(id, first, second, third);
    }

    List<Player> Online => members.FindAll(player => player.Client is not null);
}
