namespace Larkon.Client;

/// <summary>The coins that rain over the map when silver comes in.</summary>
public sealed partial class CSBackGroundViewController
{
    const double CoinSeconds = 4;

    public void ShowCoinEffect() => Game.Current.Templates.TryBuild("Effect/Environment/CoinParticles/CoinPS")?.Destroy(CoinSeconds);
}
