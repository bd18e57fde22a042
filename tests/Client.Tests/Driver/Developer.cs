using System.Runtime.CompilerServices;

namespace Larkon.Client.Tests;

/// <summary>Switches on the reports about messages and names that no code handles, for all tests.</summary>
static class Developer
{
    [ModuleInitializer]
    public static void Listen() => Unhandled.IsTold = true;
}
