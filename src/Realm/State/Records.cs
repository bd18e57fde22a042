using System.Collections;
using System.Diagnostics.CodeAnalysis;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>
/// Records of one kind that belong together, by their ids: a player's buildings, or the gear of one commander. When records are added or removed, all players
/// in the <see cref="Audience"/> are told.
/// </summary>
/// <param name="under">The pair under which clients store the records; null for records that belong to nothing else.</param>
sealed class Records(RecordKind kind, VarDataPair? under = null) : IDictionary<long, Record>, IReadOnlyDictionary<long, Record>, IPart
{
    readonly SortedDictionary<long, Record> records = [];
    Audience? audience;
    long? account;
    Kept? owner;

    /// <summary>Creates records from JSON, which doesn't contain the kind. They are then moved into a collection that has one.</summary>
    public Records() : this(RecordKind.Loose)
    {
    }

    public RecordKind Kind => kind;

    /// <summary>The pair under which clients store the records. It can be set later, if the owner has no id at first.</summary>
    internal VarDataPair? Under { get; set; } = under;

    public int Count => records.Count;

    public ICollection<long> Keys => records.Keys;

    public ICollection<Record> Values => records.Values;

    public bool IsReadOnly => false;

    IEnumerable<long> IReadOnlyDictionary<long, Record>.Keys => records.Keys;

    IEnumerable<Record> IReadOnlyDictionary<long, Record>.Values => records.Values;

    internal Kept? Owner { get => owner; set => owner = value; }

    Kept? IPart.Owner { set => owner = value; }

    IEnumerable<string> IPart.UnknownNames => records.Values.SelectMany(record => record.Unknown);

    /// <summary>The id under which clients store the records; null for the player's own id.</summary>
    internal long? Account => account;

    /// <summary>The list of changes to tell; null while nobody is told of the records.</summary>
    internal Changes? Changes => audience?.Changes;

    public Record this[long id]
    {
        get => records[id];
        set
        {
            Remove(id);
            Add(id, value);
        }
    }

    public void Add(long id, Record record)
    {
        Touch();
        records.Add(id, record);
        Attempt.IfItFails(() => Remove(id));
        if (kind != RecordKind.Loose)
            record[kind.Id] = id;
        record.Enter(this);
    }

    public bool Remove(long id)
    {
        if (!records.TryGetValue(id, out var record))
            return false;
        Touch();
        records.Remove(id);
        Attempt.IfItFails(() => Add(id, record));
        record.Leave(this);
        return true;
    }

    public void Clear()
    {
        foreach (var id in records.Keys.ToList())
            Remove(id);
    }

    public bool ContainsKey(long id) => records.ContainsKey(id);

    public bool TryGetValue(long id, [MaybeNullWhen(false)] out Record record) => records.TryGetValue(id, out record);

    public IEnumerator<KeyValuePair<long, Record>> GetEnumerator() => records.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => records.GetEnumerator();

    void ICollection<KeyValuePair<long, Record>>.Add(KeyValuePair<long, Record> one) => Add(one.Key, one.Value);

    bool ICollection<KeyValuePair<long, Record>>.Contains(KeyValuePair<long, Record> one) => records.Contains(one);

    void ICollection<KeyValuePair<long, Record>>.CopyTo(KeyValuePair<long, Record>[] array, int index) => records.CopyTo(array, index);

    bool ICollection<KeyValuePair<long, Record>>.Remove(KeyValuePair<long, Record> one) => records.Contains(one) && Remove(one.Key);

    /// <summary>Tells an audience of the records from now on.</summary>
    /// <param name="account">The id under which clients store the records; null for each player's own id.</param>
    internal void Open(Audience audience, long? account)
    {
        (this.audience, this.account) = (audience, account);
        foreach (var record in records.Values)
            record.Show(this);
    }

    /// <summary>Deletes the records on the audience's clients, and no longer tells it of changes.</summary>
    internal void Close()
    {
        foreach (var record in records.Values)
            record.Hide(this);
        audience = null;
    }

    internal void Touch() => owner?.Touch();

    /// <summary>A whole record in the form in which clients are told: the pair under which they store it, its id, and all values.</summary>
    internal VarDataPair[] Whole(Record record) => Pairs(record, kind.Vars);

    internal bool Hears(Player player) => audience?.Has(player) == true;

    internal void TellAll(Player player)
    {
        foreach (var record in records.Values)
            player.Client?.Record(Whole(record), account);
    }

    internal void Tell(Record record, IReadOnlyCollection<long> vars, Func<Player, bool> isTold)
    {
        VarDataPair[]? pairs = null;
        foreach (var player in audience!.Members)
        {
            if (player.Client is { } client && isTold(player))
                client.Record(pairs ??= Pairs(record, vars), account);
        }
    }

    /// <summary>Sends the command that removes a record. Only clients that store it under the player's own id need that, unless they keep it.</summary>
    internal void TellRemoval(Record record, Func<Player, bool> keepsIt)
    {
        if (kind.Removal?.Invoke(Under ?? KeyOf(record), record) is not { } removal)
            return;
        foreach (var player in audience!.Members.Where(one => (account is null || account == one.Id) && !keepsIt(one)).ToList())
            player.Command(removal.Command, removal.Numbers);
    }

    VarDataPair[] Pairs(Record record, IReadOnlyCollection<long> vars)
    {
        var key = KeyOf(record);
        return
        [
            Under ?? key, key, .. kind.Always.Where(var => !vars.Contains(var)).Concat(vars).Select(var => new VarDataPair(var, record[var])),
        ];
    }

    VarDataPair KeyOf(Record record) => new(kind.Key, record[kind.Key]);
}
