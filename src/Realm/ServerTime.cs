using System.Buffers.Binary;

namespace Larkon.Realm;

/// <summary>The two forms in which the protocol writes a moment.</summary>
static class ServerTime
{
    static readonly DateTime First = new(1601, 1, 1);

    /// <summary>A value of a record: steps of 100 ns since 1601.</summary>
    public static long ToValue(DateTime time) => (time - First).Ticks;

    /// <summary>A date record of eight numbers.</summary>
    public static byte[] ToRecord(DateTime time)
    {
        int[] numbers =
            [time.Year, time.Month, (int)time.DayOfWeek, time.Day, time.Hour, time.Minute, time.Second, time.Millisecond];
        var record = new byte[numbers.Length * sizeof(short)];
        for (var i = 0; i < numbers.Length; i++)
            BinaryPrimitives.WriteInt16LittleEndian(record.AsSpan(i * sizeof(short)), (short)numbers[i]);
        return record;
    }
}
