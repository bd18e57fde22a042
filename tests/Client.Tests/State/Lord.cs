using Larkon.Engine;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>A game in which a server has told who the player is, and tells more as a test wants it.</summary>
sealed class Lord : IDisposable
{
    public const long AID = 7;

    public Lord()
    {
        Game = new Game();
        Log.Written += entry => Logged.Add(entry.Text);
        GlobalVar.Instance.UpdateMyVarOne(VarTypeDef.VTD_AID, AID);
    }

    public Game Game { get; }

    public List<string> Logged { get; } = [];

    public CSPlayer Player => CSPlayer.Instance;

    public void Dispose() => Game.Dispose();

    /// <summary>Values of the account itself.</summary>
    public void Has(params ReadOnlySpan<(long Var, long Value)> fields) => Receive((_FIN_PC_ID, AID), (_FIN_PC_ID, AID), AID, fields);

    /// <summary>A record in the player's own nation.</summary>
    public void Owns(long kind, long key, params ReadOnlySpan<(long Var, long Value)> fields) => Receive((_FIN_NAT_ID, 1), (kind, key), AID, fields);

    public void Receive((long Var, long Key) category, (long Var, long Key) sub, long owner, params ReadOnlySpan<(long Var, long Value)> fields)
    {
        var pairs = new VarDataPair[fields.Length];
        for (var i = 0; i < pairs.Length; i++)
            pairs[i] = new VarDataPair(fields[i].Var, fields[i].Value);
        PacketRouter.Instance.OnRecord(new CategoryRecord(new(category.Var, category.Key), new(sub.Var, sub.Key), pairs, owner));
    }
}
