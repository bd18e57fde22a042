using System.Collections;
using System.Diagnostics.CodeAnalysis;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>
/// Records of one kind that belong together, by their numbers: a lord's buildings, the gear of one commander. What is put in or
/// taken out reaches everybody in their <see cref="Audience"/> by itself.
/// </summary>
/// <param name="kind">What the records are.</param>
/// <param name="under">The pair under which clients keep them; none for those that stand for themselves.</param>
sealed class Records(RecordKind kind, VarDataPair? under = null) : IDictionary<long, Record>, IReadOnlyDictionary<long, Record>, IPart
{
    readonly SortedDictionary<long, Record> records = [];
    Audience? audience;
    long? account;
    Kept? owner;

    /// <summary>Loose records, on their way to a place.</summary>
    public Records() : this(RecordKind.Loose)
    {
    }

    public RecordKind Kind => kind;

    /// <summary>The pair under which clients keep them, for an owner who has his number later than his records.</summary>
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

    /// <summary>Under which number clients file the records, if not as their own.</summary>
    internal long? Account => account;

    /// <summary>Where changes are told; nowhere as long as nobody hears of the records.</summary>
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

    /// <summary>From now on this audience hears of the records.</summary>
    /// <param name="account">The number under which clients file them; none when it is that of whoever listens.</param>
    internal void Open(Audience audience, long? account)
    {
        (this.audience, this.account) = (audience, account);
        foreach (var record in records.Values)
            record.Show(this);
    }

    /// <summary>Nobody hears of them any more, and whoever has kept them takes them back.</summary>
    internal void Close()
    {
        foreach (var record in records.Values)
            record.Hide(this);
        audience = null;
    }

    internal void Touch() => owner?.Touch();

    /// <summary>All of a record as clients are told it: under what, which one, and its values.</summary>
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

    /// <summary>Clients take back only what they keep as their own.</summary>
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
