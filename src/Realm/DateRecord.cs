using System.Buffers.Binary;

namespace Larkon.Realm;

/// <summary>A date as eight 16-bit numbers, the form in which clients set their clocks.</summary>
static class DateRecord
{
    public static byte[] Write(DateTime time)
    {
        int[] numbers = [time.Year, time.Month, (int)time.DayOfWeek, time.Day, time.Hour, time.Minute, time.Second, time.Millisecond];
        var record = new byte[numbers.Length * sizeof(short)];
        for (var i = 0; i < numbers.Length; i++)
            BinaryPrimitives.WriteInt16LittleEndian(record.AsSpan(i * sizeof(short)), (short)numbers[i]);
        return record;
    }
}
