using System.Numerics;
using Larkon.Engine;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>Walls, ways and ranges on a dungeon's map, in the client and in the realm.</summary>
public sealed class GroundTests : IDisposable
{
    readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>There is a wall of 20 by 20 units around (50, 0).</summary>
    [Theory]
    [InlineData(0, 0, 3, 0, true, null)] // too short to walk
    [InlineData(0, 0, 30, 0, false, null)]
    [InlineData(0, 0, 80, 0, true, 39f)] // up to one unit before the wall
    [InlineData(0, 30, 80, 30, false, null)] // above it
    [InlineData(32, 0, 80, 0, true, null)] // the troop is already at the wall
    [InlineData(50, 0, 80, 0, true, 31f)] // from inside the wall: out of it, in the direction that the dungeon sets
    public void A_way_ends_before_a_wall(float x, float y, float toX, float toY, bool isBarred, float? end)
    {
        var wall = new SceneObject("Wall") { LocalPosition = new Vector3(50, 0, 0) };
        wall.Add(new Wall { Size = new Vector2(20) });
        var target = new Vector2(toX, toY);

        Assert.Equal(isBarred, mCam.IsLineCollistionDetection2(new Vector2(x, y), ref target, out var isWorthIt));
        Assert.Equal(end != null, isWorthIt);
        Assert.Equal(end ?? toX, target.X, 0.1f);
    }

    /// <summary>The realm has a wall from (500, 300) to (600, 400), and keeps troops at a small distance from it.</summary>
    [Theory]
    [InlineData(100, 100, 300, 100, 1)]
    [InlineData(400, 350, 700, 350, 3)] // around one of its ends
    [InlineData(400, 290, 700, 290, 1)]
    [InlineData(550, 200, 550, 500, 3)]
    [InlineData(400, 350, 550, 350, 0)] // a troop can't stop inside a wall
    [InlineData(497, 350, 300, 350, 1)] // away from the wall, even if the troop is close to it
    [InlineData(450, 297, 650, 297, 3)] // not along the wall if the troop can keep its distance
    [InlineData(520, 297, 650, 280, 1)] // along the wall if the troop is close to it already
    [InlineData(497, 350, 700, 350, 3)] // but never through it
    [InlineData(550, 350, 550, 200, 1)] // out of it
    public void The_realm_finds_the_way_around(float x, float y, float toX, float toY, int turns)
    {
        var ground = new Realm.Ground([(new Vector2(500, 300), new Vector2(600, 400))]);
        var (from, to) = (new Vector2(x, y), new Vector2(toX, toY));
        var way = ground.Way(from, to);

        Assert.Equal(turns, way.Count);
        foreach (var (start, end) in way.Prepend(from).Zip(way))
            Assert.True(ground.IsFree(start, end));
        Assert.Empty(new Realm.Ground([(new Vector2(500, -20), new Vector2(600, 710))]).Way(new(400, 350), new(700, 350))); // a way can't leave the screen
    }

    [Fact]
    public void Both_sides_read_the_same_walls()
    {
        var built = game.Game.Templates.TryBuild("Mesh/DunCollision/ShieldBrg_Col")!;
        var ground = new Realm.Ground(Realm.Ground.Walls(TestRealm.Content, "Mesh/DunCollision/ShieldBrg_Col"));
        var walls = built.AllBelow<Wall>();
        Assert.NotEmpty(walls);
        foreach (var wall in walls)
        {
            var middle = new Vector2(576 + 3.6f * wall.Owner.WorldPosition.X, 360 - 3.6f * wall.Owner.WorldPosition.Y);
            Assert.Empty(ground.Way(new Vector2(150, 420), middle));
        }
        // From the camp of the enemies to the gate.
        Assert.NotEmpty(ground.Way(new Vector2(1060, 392), new Vector2(310, 380)));
    }

    static DunTroopsObject Troop(long account = 0)
    {
        var troop = new DunTroopsObject(new DunTeam(new Dungeon()));
        troop.Update(_FIN_TROOPOBJ_AID, account);
        return troop;
    }

    [Theory]
    [InlineData(300, 400, 50, 2, 60, 80)]
    [InlineData(-300, 0, 50, 2, -100, 0)]
    [InlineData(30, 40, 50, 2, 30, 40)] // there already
    [InlineData(300, 400, 0, 2, 0, 0)]
    public void A_troop_walks_between_two_words_of_the_server(short toX, short toY, short speed, double seconds, int x, int y)
    {
        const int looks = 8;
        var body = new byte[12];
        foreach (var (number, value) in ((short[])[0, 0, toX, toY, 1, speed]).Index())
            BitConverter.TryWriteBytes(body.AsSpan(2 * number), value);
        DunTroopsObject[] troops = [Troop(), Troop(account: 5)];
        Assert.False(troops[0].ReadMove(body.AsSpan(1)));
        Assert.False(troops[0].ReadMove([.. body, 0]));
        Assert.All(troops, troop => Assert.True(troop.ReadMove(body)));

        // A troop's place must not depend on how often it is read.
        var places = new (int, int)[troops.Length];
        for (var look = 0; look < looks; look++)
        {
            game.Host.Clock.Advance(seconds / looks);
            foreach (var (number, troop) in troops.Index())
            {
                troop.GetCurPos(out var nowX, out var nowY);
                places[number] = (nowX, nowY);
            }
        }

        Assert.All(places, place => Assert.Equal((x, y), place));
    }

    [Fact]
    public void Victories_count_more_than_the_fallen()
    {
        var troop = Troop(account: 5);
        foreach (var (var, value) in ((long, long)[])[(_FIN_TROOPOBJ_WINCOUNT, 3), (_FIN_TROOPOBJ_LOSECOUNT, 2),
            (_FIN_TROOPOBJ_KILLTROOPS, 150), (_FIN_TROOPOBJ_DEADTROOPS, 40)])
            troop.Update(var, value);
        Assert.Equal(2110, troop.GetMyPoint());
    }
}
