namespace Larkon.Shared;

/// <summary>The kinds of money in requests.</summary>
public enum MoneyType
{
    MoneyType_SilverCheck = 10,
    MoneyType_Silver = 20,
    MoneyType_Food = 30,
    MoneyType_Iron = 60,
    MoneyType_RealGold = 100,
}
