namespace Larkon.Client;

/// <summary>The player's volumes, from 0 to 1. They are kept when the player logs out.</summary>
sealed class ChosenVolumes
{
    public float Effects { get; set; } = 0.5f;

    public float Music { get; set; } = 0.5f;
}
