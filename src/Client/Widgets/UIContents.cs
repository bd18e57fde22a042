namespace Larkon.Client;

/// <summary>What a part of a window was last filled for.</summary>
public sealed class UIContents : Behaviour
{
    public long KeyName { get; set; }

    public long KeyValue { get; set; }

    public long[] Params { get; set; } = [];

    /// <summary>One of the numbers that came along, or -1 when there were fewer.</summary>
    public long GetParam(int index) => (uint)index < (uint)Params.Length ? Params[index] : -1;

    /// <summary>The key of the cell or window to which a part belongs.</summary>
    public static long KeyOf(SceneObject part) => part.Get<UIContents>()?.KeyValue ?? 0;
}
