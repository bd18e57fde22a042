namespace Larkon.Client;

/// <summary>The player's active buffs.</summary>
public sealed partial class CSPlayer
{
    public PlayerBuf? GetMyPlayerBuf(long id) => MyNation?.PlayerBufs[id];

    /// <summary>The first active buff in the same group of ten ids; null for none.</summary>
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
