namespace Larkon.Client;

/// <summary>The views of the chat. A line of type DEFAULT is only in the view ALL, and a line of type SPECIAL in every view.</summary>
public enum ChatType { ALL, NORMAL, SYSTEM, GUILD, WHISPER, DEFAULT, SPECIAL }

/// <summary>Whether a game master's line also runs across the top of the screen.</summary>
public enum AccountUserGrade { UserGrade_Normal, UserGrade_Special }

/// <summary>The look of a channel, and how players name it when they type.</summary>
/// <param name="Label">The text id of the name; 0 for none.</param>
/// <param name="ShortLabel">The text id of the short name, which can be typed as well; 0 for none.</param>
/// <param name="Key">The letter of the shortcut, in upper or lower case.</param>
/// <param name="KoreanKeys">The short name typed on a Korean keyboard that is switched to Latin letters.</param>
sealed record ChannelLook(Color Color, long Label = 0, long ShortLabel = 0, char Key = '\0', string KoreanKeys = "")
{
    static readonly Dictionary<ChatChannel, ChannelLook> All = new()
    {
        [ChatChannel.WORLD] = new(new Color(240, 90, 30), 3900107, 3900532, 'A', "tprP"),
        [ChatChannel.AREA] = new(new Color(140, 140, 100), 3900108, 3900533, 'C', "wldur"),
        [ChatChannel.DUNGEON] = new(new Color(150, 240, 200), 3900304, 3900534, 'P', "ejswjs"),
        [ChatChannel.GUILD] = new(new Color(120, 200, 120), 3900109, 3900535, 'G', "rnseks"),
        [ChatChannel.NATION] = new(new Color(240, 190, 120), 3900110, 3900536, 'N', "rnrrk"),
        [ChatChannel.WHISPER] = new(new Color(237, 156, 197), 3900111, 3900537, 'W', "rnltthrakf"),
        [ChatChannel.GM] = new(new Color(255, 240, 30), 3900020),
        [ChatChannel.DEFAULT] = new(new Color(200, 255, 100)),
    };

    /// <summary>The channels that a player can talk on.</summary>
    public static IEnumerable<ChatChannel> Spoken => Enum.GetValues<ChatChannel>().Where(channel => Of(channel).Key != '\0');

    public static ChannelLook Of(ChatChannel channel) => All.GetValueOrDefault(channel, All[ChatChannel.DEFAULT]);

    /// <summary>The markup that gives a text the channel's colour.</summary>
    public string Code { get; } = $"{{C {Color.R:X2}{Color.G:X2}{Color.B:X2}FF}}";

    public string Name => TextOf(Label);

    /// <summary>What to type before a line for this channel; empty if that isn't possible.</summary>
    public string Shortcut => Key == '\0' ? "" : $"/{Key}";

    public bool IsCalled(string word) =>
        word.Length > 0 && (word == KoreanKeys || ((string[])[$"{Key}", TextOf(ShortLabel), Name]).Contains(word, StringComparer.OrdinalIgnoreCase));

    static string TextOf(long text) => text == 0 ? "" : StringManager.Instance.GetString_KR(text) ?? "";
}
