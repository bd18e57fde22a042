using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>
/// Records, and the players whose clients know them: one player, both sides of a battle, a guild, or everybody. A new member gets all records, then every
/// change before the next command. Offline players stay members, and get all records when they return.
/// </summary>
sealed class Audience(Changes changes)
{
    readonly List<Records> kept = [];
    readonly List<Player> members = [];

    public IReadOnlyList<Player> Members => members;

    public IReadOnlyList<Records> Kept => kept;

    internal Changes Changes => changes;

    public bool Has(Player player) => members.Contains(player);

    /// <summary>Adds records. The members' clients know them from now on.</summary>
    /// <param name="account">The id under which clients store the records; null for their player's own id.</param>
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

    /// <summary>Adds a single record.</summary>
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

    /// <summary>Removes a member. His client isn't told, because it deletes the records itself.</summary>
    public void Leave(Player player)
    {
        if (!members.Remove(player))
            return;
        player.Audiences.Remove(this);
        Attempt.IfItFails(() => Join(player));
    }

    /// <summary>The end of a battle or a guild: deletes the records on the clients, and removes all members.</summary>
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
