using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>Relics: each day one is offered to players who belong to a country. A set of six can be exchanged for a reward.</summary>
sealed class Relics(World world)
{
    const int Sellers = 3;

    /// <summary>The castle level at which players have been told what a relic is.</summary>
    const long LevelForSellers = 23;

    /// <summary>Sends a seller with a relic once a day. Who he is depends only on the day.</summary>
    [OnEnter]
    [Every(Pace.Quarter)]
    void Bring(Player lord)
    {
        var today = DateOnly.FromDateTime(world.Now).DayNumber;
        if (lord.RelicDay == today || !Seeks(lord) || lord.BuildingLevel(GameConstants.MainBuildingID) < LevelForSellers)
            return;
        lord.RelicDay = today;
        lord[_FIN_PC_DROPED_HALIID] = 1 + today % Sellers;
    }

    static bool Seeks(Player lord) => lord.BuildingLevel(GameConstants.MainBuildingID) >= RelicRules.Level
        && lord[_FIN_PC_COUNTRY] is >= GameConstants.CONST_COUNTRY_YUI and <= GameConstants.CONST_COUNTRY_O;

    /// <summary>Gives a neighbour a relic. This happens rarely, and he gets no more than three.</summary>
    [OnVisit]
    void Find(Player neighbour)
    {
        const int seldom = 20, most = 3;
        var day = DateOnly.FromDateTime(world.Now).DayNumber + (int)neighbour.Id;
        if (Seeks(neighbour) && neighbour.Halidoms.Count < most && day % seldom == 0)
            Gain(neighbour, All[day / seldom % All.Count]);
    }

    /// <summary>Updates the var by which other players see whether there is a relic in a castle.</summary>
    void Show(Player lord)
    {
        var has = lord.Halidoms.Count > 0 ? 1 : 0;
        if (lord[_FIN_PC_HALIDOM_ISHAVING] == has)
            return;
        lord[_FIN_PC_HALIDOM_ISHAVING] = has;
        foreach (var other in world.Online.Where(other => other != lord && other.MapInView != null).ToList())
            OtherLords.Introduce(other, lord);
    }

    [Request(PCCOMMAND_CG_REQ_BUY_HALIITEM_PAR0)]
    void Buy(Player lord)
    {
        if (lord[_FIN_PC_DROPED_HALIID] == 0 || !lord.Pay(Goods.Food(RelicRules.Price)))
            return;
        lord[_FIN_PC_DROPED_HALIID] = 0;
        var piece = Wanted(lord);
        Gain(lord, piece);
        lord.Command(PCCOMMAND_GC_GET_HALIITEM_PAR1, piece);
    }

    List<long> All => [.. world.Rows("Halidom")];

    static IEnumerable<long> PiecesOf(long set) => Enumerable.Range(1, RelicRules.PiecesOfSet).Select(number => set + number);

    /// <summary>Draws the piece that is offered: one that the player lacks, of the set that is nearest to being complete.</summary>
    long Wanted(Player lord)
    {
        var lacking = world.Rows("HalidomSet").Select(set => PiecesOf(set).Where(piece => !lord.Halidoms.ContainsKey(piece)).ToList())
            .Where(pieces => pieces.Count > 0).ToList();
        if (lacking.Count == 0)
            return All[world.Random.Next(All.Count)];
        var nearest = lacking.Min(pieces => pieces.Count);
        var pieces = lacking.Where(pieces => pieces.Count == nearest).SelectMany(pieces => pieces).ToList();
        return pieces[world.Random.Next(pieces.Count)];
    }

    void Gain(Player lord, long piece)
    {
        if (lord.Halidoms.TryGetValue(piece, out var held))
            held[_FIN_HALIDOM_COUNT]++;
        else
            lord.Halidoms[piece] = new Record { [_FIN_HALIDOM_COUNT] = 1 };
        Show(lord);
    }

    [Request(PCCOMMAND_CG_REQ_HALIITEM_MIX_PAR1)]
    void Join(Player lord, long set)
    {
        var pieces = PiecesOf(set).ToList();
        if (!pieces.TrueForAll(lord.Halidoms.ContainsKey) || world.Random.Draw(RelicRules.Rewards(world.Tables, set)) is not (> 0 and var reward)
            || !lord.Receive(Goods.Thing(reward)))
            return;
        foreach (var piece in pieces)
        {
            if (lord.Halidoms[piece][_FIN_HALIDOM_COUNT] > 1)
                lord.Halidoms[piece][_FIN_HALIDOM_COUNT]--;
            else
                lord.Halidoms.Remove(piece);
        }
        Show(lord);
        lord.Message("USERLOG_GAIN_ITEM", reward);
    }
}
