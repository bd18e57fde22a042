namespace Larkon.Client;

/// <summary>A chat channel that has a name.</summary>
public readonly record struct ChannelInfo(long channelID, bool IsOnMe, string channelName);

public sealed partial class CSPlayer
{
    readonly Dictionary<string, ChannelInfo> channels = [];

    public int CountChannelInfoOnMe => channels.Count;

    /// <summary>Stores a channel. It replaces the one with the same name.</summary>
    public void AddChannelInfo(ChannelInfo info) => channels[info.channelName] = info;

    public void ResetChannelInfo() => channels.Clear();

    public bool DeleteChannelInfo(ChannelInfo info) => channels.Remove(info.channelName);

    bool FindChannelInfo(string name, out ChannelInfo info) => channels.TryGetValue(name, out info);

    /// <summary>The chat server's id for a channel, or <see cref="Sentinel.NonSelectedValue"/>.</summary>
    public long GetChannelID(string name) => FindChannelInfo(name, out var info) ? info.channelID : Sentinel.NonSelectedValue;
}
