namespace Larkon.Client;

/// <summary>
/// Makes figures of which many stand together: soldiers on a stage, troops in a dungeon. All of a kind wear one picture, so that they are
/// painted together; and none moves in step with the one beside him.
/// </summary>
public sealed class CSManagedSpriteMgr : IAccountState
{
    const int PicturesApart = 3;

    /// <summary>How many there are of each kind.</summary>
    readonly Dictionary<string, int> ranks = [];

    public static CSManagedSpriteMgr Instance => Singleton<CSManagedSpriteMgr>.Instance;

    /// <summary>The next figure of a kind; none if nobody has drawn it.</summary>
    /// <param name="country">Whose cloth it wears, if not the player's.</param>
    public SceneObject? MakeSpriteUsingMG(string mosSprite, long? country = null)
    {
        if (SpriteFactory.Instance.AllocSprite(mosSprite, country) is not { } made)
            return null;
        var rank = ranks[mosSprite] = ranks.GetValueOrDefault(mosSprite) + 1;
        made.Get<Sprite>()!.Ahead = rank * PicturesApart;
        return made;
    }

    /// <summary>The battle is over, or the map has been left: the ranks form anew.</summary>
    public void ReleaseAllSpriteMG() => ranks.Clear();
}
