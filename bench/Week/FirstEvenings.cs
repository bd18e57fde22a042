using Larkon.Client.Tests;
using Larkon.Shared;

/// <summary>A new lord who only follows the pointers of the game, an hour each evening.</summary>
static class FirstEvenings
{
    public static void Play(int evenings) => throw new NotImplementedException();
}
