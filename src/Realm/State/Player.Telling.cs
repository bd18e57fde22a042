using Larkon.Shared;

namespace Larkon.Realm;

// Sends data to the player's client. If he is offline, nothing is sent: his client gets everything when he returns.
sealed partial class Player
{
    const long WithoutWindow = -1;

    static readonly Dictionary<long, string> Gains = new()
    {
        [ENUMLIST._FIN_PC_SILVER] = "TEXTBOX_GAIN_SILVER", [ENUMLIST._FIN_PC_GOLD] = "TEXTBOX_GAIN_GOLD", [ENUMLIST._FIN_PC_FOOD] = "TEXTBOX_GAIN_FOOD",
        [ENUMLIST._FIN_PC_IRON] = "TEXTBOX_GAIN_IRON", [ENUMLIST._FIN_PC_ORDER] = "TEXTBOX_GAIN_ORDER", [ENUMLIST._FIN_PC_JUSTICE] = "TEXTBOX_GAIN_LAUREL",
        [ENUMLIST._FIN_PC_COMPETE_MONEY] = "TEXTBOX_GAIN_MEDAL", [ENUMLIST._FIN_PC_FAME] = "TEXTBOX_GAIN_FAME",
        [ENUMLIST._FIN_PC_SILVERCHECK] = "TEXTBOX_GAIN_VOUCHERS",
    };

    public void Command(int command, params ReadOnlySpan<long> numbers) => Client?.Command(command, numbers);

    public void Words(in VariableStringPacket_Parameter command, string text) => Client?.Words(command, text);

    public void Words(in VariableStringPacket_Parameter command, ReadOnlySpan<byte> text) => Client?.Words(command, text);

    public void Binary(in VariableStringPacket_Parameter command, ReadOnlySpan<byte> data) => Client?.Binary(command, data);

    public void Rows(in VariableStringPacket_Parameter command, ReadOnlySpan<byte> rows, int size) => Client?.Rows(command, rows, size);

    public void Serialized(int command, params ReadOnlySpan<long> numbers) => Client?.Serialized(command, numbers);

    /// <summary>Tells the client where the player is, which changes the whole screen. This isn't saved: after a login players are at home.</summary>
    public void TellPlace(Place place) => Show(ENUMLIST._FIN_SYSTEM_STATE, (long)place);

    /// <summary>Sends the client a value that differs from the saved one.</summary>
    public void Show(long var, long value)
    {
        var lord = new VarDataPair(ENUMLIST._FIN_PC_ID, Id);
        World.Changes.Tell();
        Client?.Record([lord, lord, new(var, value)]);
    }

    /// <summary>Tells the player what he has just received. The client shows it with pictures.</summary>
    /// <param name="isShown">Whether a window already shows it. Then items are only named in the chat.</param>
    public void TellGain(Goods gained, bool isShown = false)
    {
        foreach (var good in gained.All)
        {
            if (good.Kind == GoodKind.Thing)
                Message("USERLOG_GAIN_ITEM_Count", good.Id, good.Amount, isShown ? WithoutWindow : 0);
            else if (good is { Kind: GoodKind.Amount, Amount: > 0 } && Gains.TryGetValue(good.Id, out var message))
                Message(message, good.Amount);
        }
    }

    /// <summary>Names an item in the chat that the player has found together with others. No window opens.</summary>
    public void TellFind(long item, long amount) => Message("USERLOG_GAIN_ITEM_Count", item, amount, WithoutWindow);

    /// <inheritdoc cref="Connection.Message"/>
    public void Message(string id, long first = 0, long second = 0, long third = 0, long about = 0) => Client?.Message(id, first, second, third, about);
}

/// <summary>The places where a player can be. The numbers are those of the protocol.</summary>
enum Place
{
    Home = 0,
    Battle = 1,
    Dungeon = 3,
    GuildHouse = 4,
    Mine = 6,
}
