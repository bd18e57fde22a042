namespace Larkon.Realm;

/// <summary>
/// Marks the method that answers a request. Its first parameter is the <see cref="Player"/> who asks, or the
/// <see cref="Connection"/> where nobody plays yet; then follow the request's numbers, and a text or bytes if it has some.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
sealed class RequestAttribute(int command) : Attribute
{
    public int Command => command;
}
