namespace Larkon.Client;

/// <summary>
/// Creates sprites of which many appear together, such as soldiers. They share a picture,
/// so that they are drawn together, and their animations begin at different frames.
/// </summary>
public sealed class CSManagedSpriteMgr : IAccountState
{
    const int PicturesBetweenRanks = 3;

    /// <summary>The number of sprites created so far, by kind.</summary>
    readonly Dictionary<string, int> ranks = [];

    public static CSManagedSpriteMgr Instance => Singleton<CSManagedSpriteMgr>.Instance;

    /// <summary>Creates another sprite of a kind; null if there is none.</summary>
    /// <param name="country">The country whose colours the sprite wears; null for the player's.</param>
    public SceneObject? MakeSpriteUsingMG(string mosSprite, long? country = null)
    {
        if (SpriteFactory.Instance.AllocSprite(mosSprite, country) is not { } made)
            return null;
        var rank = ranks[mosSprite] = ranks.GetValueOrDefault(mosSprite) + 1;
        made.Get<Sprite>()!.Ahead = rank * PicturesBetweenRanks;
        return made;
    }

    /// <summary>Called when a battle is over or a map has been left. The counts begin again.</summary>
    public void ReleaseAllSpriteMG() => ranks.Clear();
}
