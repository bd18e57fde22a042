namespace Larkon.Client;

/// <summary>The coins that fall over the map when the player receives silver.</summary>
public sealed partial class CSBackGroundViewController
{
    const double CoinSeconds = 4;

    public void ShowCoinEffect() => Game.Current.Templates.TryBuild("Effect/Environment/CoinParticles/CoinPS")?.Destroy(CoinSeconds);
}
