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

/// <summary>
/// Marks what a <see cref="Player"/> is told when he comes into the world, after his records and before the world opens. What has
/// to be earlier or later than others says so by its order.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class OnEnterAttribute(int order = 0) : Attribute
{
    public int Order => order;
}

/// <summary>Marks what happens when a <see cref="Player"/>'s client is gone.</summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class OnLeaveAttribute : Attribute;

/// <summary>
/// Marks what <see cref="World.At(DateTime, string, long[])"/> books under this name. The method gets the numbers; when its first
/// parameter is a <see cref="Player"/>, the first number is his, and without him nothing happens.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class OnTimeAttribute(string name) : Attribute
{
    public string Name => name;
}
