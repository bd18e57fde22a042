using System.Runtime.CompilerServices;

namespace Larkon.Client.Tests;

/// <summary>Tests hear of everything that nobody serves, as those who develop the game do.</summary>
static class Developer
{
    [ModuleInitializer]
    public static void Listen() => Unhandled.IsTold = true;
}
