namespace Larkon.Client;

/// <summary>What helps the player for a while.</summary>
public sealed partial class CSPlayer
{
    public PlayerBuf? GetMyPlayerBuf(long id) => MyNation?.PlayerBufs[id];

    /// <summary>The first buff that the player has of those with the same tens.</summary>
    public PlayerBuf? GetMyPlayerBufBySameTypes(long id)
    {
        var tens = id / 10 * 10;
        for (var one = tens + 1; one <= tens + 9; one++)
        {
            if (GetMyPlayerBuf(one) is { } buff)
                return buff;
        }
        return null;
    }

    /// <inheritdoc cref="Nation.GetUseGuildPBuff"/>
    public PlayerBuf? GetUseGuildPBuf(long id, long maxLevel) => MyNation?.GetUseGuildPBuff(id, maxLevel);

    public bool IsMyPlayerBuff_GuildSKill(long id, long maxLevel) => MyNation?.IsPlayerBuff_GuildPBuff(id, maxLevel) == true;
}
