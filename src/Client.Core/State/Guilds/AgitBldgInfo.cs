using System.Buffers.Binary;

namespace Larkon.Client;

/// <summary>A slot in a building of a guild house, and the job that runs there.</summary>
/// <param name="DT">When the job ends, in server time; null if there is no job.</param>
/// <param name="itemOID">The row id of the item that is made or taken apart; 0 for none.</param>
public sealed record AgitBldgSlot(JOB_TYPE jobType, DateTime? DT, int itemOID)
{
    /// <summary>The number of bytes for a slot in a packet.</summary>
    public const int Size = 16;

    /// <summary>The time until the job ends; zero if it is over or there is none.</summary>
    public TimeSpan GetCurRemainTime => DT - CSPlayer.Instance.CurSyncTime is { Ticks: > 0 } left ? left : default;

    public static AgitBldgSlot FromBinary(ReadOnlySpan<byte> record)
    {
        var seconds = BinaryPrimitives.ReadInt64LittleEndian(record[4..]);
        return new(
            (JOB_TYPE)BinaryPrimitives.ReadInt32LittleEndian(record), seconds > 0 ? CSPlayer.Instance.CurSyncTime.AddSeconds(seconds) : null,
            BinaryPrimitives.ReadInt32LittleEndian(record[12..]));
    }
}

/// <summary>The slots of the building whose window is open. The object belongs to that window and is destroyed with it.</summary>
public sealed class AgitBldgInfo : Behaviour
{
    readonly Dictionary<JOB_TYPE, AgitBldgSlot> m_slots = [];

    public AgitBldgSlot? GetSlot(JOB_TYPE type) => m_slots.GetValueOrDefault(type);

    /// <summary>Replaces all slots by those of a packet. An incomplete record at the end is ignored.</summary>
    public void ReadSlots(ReadOnlySpan<byte> records)
    {
        m_slots.Clear();
        for (; records.Length >= AgitBldgSlot.Size; records = records[AgitBldgSlot.Size..])
        {
            var slot = AgitBldgSlot.FromBinary(records);
            m_slots[slot.jobType] = slot;
        }
    }

    /// <summary>Replaces one slot, after a job has begun or ended there.</summary>
    public void UpdateSlot(AgitBldgSlot slot)
    {
        if (m_slots.ContainsKey(slot.jobType))
            m_slots[slot.jobType] = slot;
        else
            Log.Error($"UpdateSlot error type:{slot.jobType}");
    }
}
