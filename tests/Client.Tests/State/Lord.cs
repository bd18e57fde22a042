using Larkon.Engine;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>A game that has received a player's data from a server. Tests can add more data.</summary>
sealed class Lord : IDisposable
{
    public const long AID = 7;

    /// <param name="tables">Each table as its name and its lines, with blanks between the cells.</param>
    public Lord(params ReadOnlySpan<string> tables)
    {
        _ = new TestPlayer(tables);
        Game = Game.Current;
        Log.Written += entry => Logged.Add(entry.Text);
        GlobalVar.Instance.UpdateMyVarOne(VarTypeDef.VTD_AID, AID);
        _ = CSPlayer.Instance;
    }

    public Game Game { get; }

    public List<string> Logged { get; } = [];

    public CSPlayer Player => CSPlayer.Instance;

    public Nation Nation => Player.GetPlayerInfo(0).AddNewNation(1);

    public void Dispose() => Game.Dispose();

    /// <summary>Opens the map, as after all data has arrived.</summary>
    public void EnterMap()
    {
        Game.Scene.Load("SCN_MAP");
        Game.Step();
        Logged.Clear();
    }

    public void Pass(double seconds)
    {
        for (var i = 0; i < seconds * 60; i++)
            Game.Step();
    }

    /// <summary>Receives values of the player himself.</summary>
    public void Has(params ReadOnlySpan<(long Var, long Value)> fields) => Receive((_FIN_PC_ID, AID), (_FIN_PC_ID, AID), AID, fields);

    /// <summary>Receives a record of the player's own nation.</summary>
    public void Owns(long kind, long key, params ReadOnlySpan<(long Var, long Value)> fields) => Receive((_FIN_NAT_ID, 1), (kind, key), AID, fields);

    public void Receive((long Var, long Key) category, (long Var, long Key) sub, long owner, params ReadOnlySpan<(long Var, long Value)> fields)
    {
        var pairs = new VarDataPair[fields.Length];
        for (var i = 0; i < pairs.Length; i++)
            pairs[i] = new VarDataPair(fields[i].Var, fields[i].Value);
        PacketRouter.Instance.OnRecord(new CategoryRecord(new(category.Var, category.Key), new(sub.Var, sub.Key), pairs, owner));
    }

    /// <summary>The names of this kind that no code handles, reported since the map was opened.</summary>
    public IEnumerable<string> Missed(string kind) => Logged
        .Where(line => line.StartsWith($"Nobody serves the {kind} ", StringComparison.Ordinal))
        .Select(line => line[$"Nobody serves the {kind} ".Length..^1]);
}
