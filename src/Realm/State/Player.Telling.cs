using Larkon.Shared;

namespace Larkon.Realm;

// The way to the lord's client. Who is not there hears nothing, and finds everything changed when he comes.
sealed partial class Player
{
    public void Command(int command, params ReadOnlySpan<long> numbers) => Client?.Command(command, numbers);

    public void Words(in VariableStringPacket_Parameter command, string text) => Client?.Words(command, text);

    public void Binary(in VariableStringPacket_Parameter command, ReadOnlySpan<byte> data) => Client?.Binary(command, data);

    public void Rows(in VariableStringPacket_Parameter command, ReadOnlySpan<byte> rows, int size) => Client?.Rows(command, rows, size);

    public void Serialized(int command, params ReadOnlySpan<long> numbers) => Client?.Serialized(command, numbers);

    /// <summary>Where he is now, which changes his whole screen. Nobody keeps that: whoever comes back begins at home.</summary>
    public void TellPlace(Place place)
    {
        var lord = new VarDataPair(ENUMLIST._FIN_PC_ID, Id);
        World.Changes.Tell();
        Client?.Record([lord, lord, new(ENUMLIST._FIN_SYSTEM_STATE, (long)place)]);
    }

    public void Message(string id, long first = 0, long second = 0, long third = 0) => Client?.Message(id, first, second, third);
}

/// <summary>Where a lord can be. The numbers are those of the protocol.</summary>
enum Place
{
    Home = 0,
    Battle = 1,
    Dungeon = 3,
}
