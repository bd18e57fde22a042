namespace Larkon.Client;

/// <summary>How loud the player likes it, from 0 to 1. The title keeps to it after he has logged out.</summary>
sealed class ChosenVolumes
{
    public float Effects { get; set; } = 0.5f;

    public float Music { get; set; } = 0.5f;
}
