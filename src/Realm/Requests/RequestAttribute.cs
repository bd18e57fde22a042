namespace Larkon.Realm;

/// <summary>
/// Marks a method that answers a request. It takes the <see cref="Player"/>, or the <see cref="Connection"/> if nobody plays there yet, then the numbers of the
/// request, and a string or byte[] if the request has one.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
sealed class RequestAttribute(int command) : Attribute
{
    public int Command => command;
}
