namespace Larkon.Shared;

/// <summary>What the player pays with.</summary>
public enum MoneyType
{
    MoneyType_SilverCheck = 10,
    MoneyType_Silver = 20,
    MoneyType_Food = 30,
    MoneyType_Iron = 60,
    MoneyType_RealGold = 100,
}
