namespace Larkon.Engine;

/// <summary>What players type may stand among texts with markup, and is shown there letter by letter.</summary>
public static class TypedText
{
    public static string Quote(string typed) => typed.Replace("\\", "\\\\").Replace("{", "{{").Replace("<", "<{}");
}
