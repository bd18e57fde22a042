using Larkon.Shared;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

/// <summary>A client in a battle. It reports the end of each scene as the real one does, and can choose skills for its commanders.</summary>
sealed class Captain(TestRealm realm, Guest guest)
{
    readonly HashSet<long> fallen = [];
    readonly HashSet<long> forgotten = [];
    readonly int begun = guest.Heard.Count;
    int heard = guest.Heard.Count;

    public Guest Guest => guest;

    /// <summary>The id of the client's commander who has his turn; 0 if none of them has.</summary>
    public long Current { get; private set; }

    public List<long[]> Scenes { get; } = [];

    public bool IsOver => guest.Heard.Skip(begun).Any(one => one.Command == PCCOMMAND_GC_BATTLE_END_PAR1);

    /// <summary>The ids of one side's commanders.</summary>
    public IEnumerable<long> Of(bool own) => guest.Records
        .Where(record => record[1].Var == ENUMLIST._FIN_BTL_CMD_ID).Select(record => record[1].Value).Distinct().Where(id => IsOwn(id) == own);

    public bool IsOwn(long id) => guest.Know(ENUMLIST._FIN_CMD_ID, id, ENUMLIST._FIN_CMD_NAT) == GameConstants.CONST_PLAYERNATIONID;

    public long Men(long id) => guest.Know(ENUMLIST._FIN_CMD_ID, id, ENUMLIST._FIN_CUR_FORCE);

    /// <summary>Watches the battle until one of the client's commanders has his turn. Returns false if the battle is over.</summary>
    public bool WatchUntilMyTurn()
    {
        for (var step = 0; step < 1000; step++)
        {
            Watch();
            if (IsOver || Current != 0)
                return !IsOver;
            realm.Clock.Now += TimeSpan.FromSeconds(0.5);
            realm.Settle();
        }
        throw new TimeoutException("The battle stands still.");
    }

    /// <summary>Handles everything that the client has received since the last call.</summary>
    public void Watch()
    {
        Current = 0;
        while (heard < guest.Heard.Count)
            Take(guest.Heard[heard++]);
    }

    /// <summary>Uses normal attacks until the battle is over. Returns its result.</summary>
    public long[] FightToTheEnd()
    {
        while (WatchUntilMyTurn())
        {
            var target = Of(own: false).First(id => Men(id) > 0);
            guest.Ask(PCCOMMAND_CG_USESKILL_PAR2, guest.Know(ENUMLIST._FIN_CMD_ID, Current, ENUMLIST._FIN_TASK_BS), target);
        }
        return Result();
    }

    public long[] Result()
    {
        realm.Clock.Now += TimeSpan.FromSeconds(2);
        realm.Settle();
        var result = guest.Last(PCCOMMAND_GC_PVE_BATTLE_RESULT_PAR7).Numbers;
        realm.Clock.Now += TimeSpan.FromSeconds(3);
        realm.Settle();
        return result;
    }

    void Take(Heard one)
    {
        Remember(one.Record);
        if (one.Command == PCCOMMAND_GC_SELECT_TARGET_AND_SKILL_PAR2 && IsOwn(one.Numbers[0]))
            Current = one.Numbers[0];
        if (one.Command != PCCOMMAND_GC_RESULT_ATTACK_BIN)
            return;
        Current = 0;
        var reader = new CInputBuffer(one.Body);
        var scene = new long[9];
        foreach (ref var number in scene.AsSpan())
            number = reader.ReadVarint64();
        Scenes.Add(scene);
        forgotten.UnionWith(fallen);
        fallen.Clear();
        guest.Ask(PCCOMMAND_CG_SKILLUSE_ANICOMPLETE_PAR2, scene[4], scene[7]);
    }

    /// <summary>Checks that the realm doesn't send fallen commanders again. Clients delete them after the scene, and would show them again.</summary>
    void Remember(VarDataPair[] record)
    {
        const long dead = 2;
        if (record is not [{ Var: ENUMLIST._FIN_BTL_CMD_ID, Value: var id }, ..])
            return;
        if (record.Contains(new(ENUMLIST._FIN_BTL_CMD_STAT, dead)))
            fallen.Add(id);
        else if (record.Skip(2).Any(pair => pair.Var == ENUMLIST._FIN_BTL_CMD_ID))
            forgotten.Remove(id);
        Assert.DoesNotContain(id, forgotten);
    }
}
