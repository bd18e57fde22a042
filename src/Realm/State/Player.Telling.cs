using Larkon.Shared;

namespace Larkon.Realm;

// The way to the lord's client. Who is not there hears nothing, and finds everything changed when he comes.
sealed partial class Player
{
    public void Command(int command, params ReadOnlySpan<long> numbers) => Client?.Command(command, numbers);

    public void Words(in VariableStringPacket_Parameter command, string text) => Client?.Words(command, text);

    public void Binary(in VariableStringPacket_Parameter command, ReadOnlySpan<byte> data) => Client?.Binary(command, data);

    public void Serialized(int command, params ReadOnlySpan<long> numbers) => Client?.Serialized(command, numbers);

    public void Message(string id, long first = 0, long second = 0, long third = 0) => Client?.Message(id, first, second, third);
}
