namespace Larkon.Client;

/// <summary>The var, key and parameters for which a part of a window was last filled.</summary>
public sealed class UIContents : Behaviour
{
    public long KeyName { get; set; }

    public long KeyValue { get; set; }

    public long[] Params { get; set; } = [];

    /// <summary>A parameter, or -1 if there is none with this index.</summary>
    public long GetParam(int index) => (uint)index < (uint)Params.Length ? Params[index] : -1;

    /// <summary>The key for which a part was last filled; 0 for none.</summary>
    public static long KeyOf(SceneObject part) => part.Get<UIContents>()?.KeyValue ?? 0;
}
