using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>One of the three countries: its war points, and whether it accepts new players.</summary>
public sealed class CSCountry() : InventoryBase(_FIN_COUNTRY_START, _FIN_COUNTRY_END);

/// <summary>The countries, as the server has sent them.</summary>
public sealed class CSCountryManager : IAccountState
{
    readonly RecordMap<CSCountry> countries = new(_FIN_COUNTRY_ID);

    public static CSCountryManager Instance => Singleton<CSCountryManager>.Instance;

    CSCountry GetNewCountry(long CountryID, out bool IsNew) => countries.FindOrAdd(CountryID, out IsNew);

    public CSCountry? FindCountry(long CountryID) => countries[CountryID];

    [OnRecord(_FIN_COUNTRY_ID)]
    void CountryArrived(CategoryRecord record)
    {
        var country = GetNewCountry(record.Category.Value, out _);
        country.UpdateDataPair([record.Category, record.Sub]);
        country.UpdateDataPair(record.Fields);
    }
}
