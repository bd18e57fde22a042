/*
 * Keeps, per manager, named functions that answer for a key.
 */
namespace Larkon.Client;
public sealed partial class StringManager
{
    /// <summary>
    /// Starts empty; names match by exact case.
    /// </summary>
    internal Dictionary<string, Func<TextKey, TemplateAnswer>> Functions { get; } = [];
}
