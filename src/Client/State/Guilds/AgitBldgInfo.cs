using System.Buffers.Binary;

namespace Larkon.Client;

/// <summary>A place in a guild house, and what is being done there. When that ends is told by the time of the server.</summary>
/// <param name="DT">The end of the job, or none.</param>
/// <param name="itemOID">The row of what is taken apart or made, or 0.</param>
public sealed record AgitBldgSlot(JOB_TYPE jobType, DateTime? DT, int itemOID)
{
    /// <summary>So many bytes tell of one.</summary>
    public const int Size = 16;

    /// <summary>The time left, none when the job is over.</summary>
    public TimeSpan GetCurRemainTime => DT - CSPlayer.Instance.CurSyncTime is { Ticks: > 0 } left ? left : default;

    public static AgitBldgSlot FromBinary(ReadOnlySpan<byte> record)
    {
        var seconds = BinaryPrimitives.ReadInt64LittleEndian(record[4..]);
        return new(
            (JOB_TYPE)BinaryPrimitives.ReadInt32LittleEndian(record), seconds > 0 ? CSPlayer.Instance.CurSyncTime.AddSeconds(seconds) : null,
            BinaryPrimitives.ReadInt32LittleEndian(record[12..]));
    }
}

/// <summary>The places that the open window of a building shows. It is a part of that window, and goes with it.</summary>
public sealed class AgitBldgInfo : Behaviour
{
    readonly Dictionary<JOB_TYPE, AgitBldgSlot> m_slots = [];

    public AgitBldgSlot? GetSlot(JOB_TYPE type) => m_slots.GetValueOrDefault(type);

    /// <summary>Takes in all places, of which the server tells at once. A piece of one at the end is left out.</summary>
    public void ReadSlots(ReadOnlySpan<byte> records)
    {
        m_slots.Clear();
        for (; records.Length >= AgitBldgSlot.Size; records = records[AgitBldgSlot.Size..])
        {
            var slot = AgitBldgSlot.FromBinary(records);
            m_slots[slot.jobType] = slot;
        }
    }

    /// <summary>Something has begun or ended at a place that is shown.</summary>
    public void UpdateSlot(AgitBldgSlot slot)
    {
        if (m_slots.ContainsKey(slot.jobType))
            m_slots[slot.jobType] = slot;
        else
            Log.Error($"UpdateSlot error type:{slot.jobType}");
    }
}
