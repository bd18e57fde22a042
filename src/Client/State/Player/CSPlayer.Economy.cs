using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>What the castle brings in and can hold.</summary>
public sealed partial class CSPlayer
{
    /// <summary>Whether the player is a patron, who has more room and more choices.</summary>
    public bool IsHavingVIPbuf => Stores.IsPatron(this);

    /// <summary>The percentage that the player's country adds to silver.</summary>
    public long CountrySilverBuff => Math.Max(0, CSCountryManager.Instance.FindCountry(MyCountryID)?.GetVarValue(_FIN_COUNTRY_SILVERBUF) ?? 0);

    /// <summary>The people who live in the castle and pay taxes.</summary>
    public long PeopleCount => Taxes.People(GetBuildingLV, Percent(_FIN_PC_CIVILIAN_PRO));

    /// <summary>What comes on top of the taxes, in percent.</summary>
    public long PlusTaxPercent => Taxes.Percent(
        GetBuildingLV(GlobalVar.AccountHall_BID), Percent(_FIN_PC_TAX_PRO), GlobalInfo.Instance.GetCount(_FIN_GLOVAR_TAX_PLUSPRO),
        MyCountryID == GlobalVar.CONST_COUNTRY_Share ? 0 : CountrySilverBuff);

    /// <summary>The silver of one round of taxes.</summary>
    public long CollectTaxAmount => Taxes.Amount(PeopleCount, PlusTaxPercent);

    /// <summary>The silver of the player's public office.</summary>
    public long PlusStipendMoney => Taxes.Salary(Tables, Amount(_FIN_PC_PUBLIC_OFFICE), Percent(_FIN_PC_STIPEND_PRO));

    /// <summary>How many troops the player can have.</summary>
    public long MaxCallUpCount => Stores.Troops(Tables, this);

    /// <summary>Whether the player has a tenth of them at least.</summary>
    public bool CheckMinTroops => Amount(_FIN_PC_TROOPS) >= MaxCallUpCount / 10;

    /// <summary>How many troops come when the player calls them up himself.</summary>
    public long MaxSelfCallUpCount => BarracksRules.Muster(GetBuildingLV(GlobalVar.CallUPBuildingID));

    /// <summary>How many troops can be called up now, with the food that there is.</summary>
    public long PossibleCallUpCount
    {
        get
        {
            var room = BarracksRules.Missing(Tables, this);
            return Food < GetFoodOfTroops(room) ? GetTroopsOfFood(Food) : room;
        }
    }

    public long MaxFood => Stores.Food(Tables, this);

    public long MaxIron => Stores.Iron(Tables, this);

    /// <summary>A building's level, 0 when it is not built.</summary>
    public long GetBuildingLV(long id) => MyNation?.Buildings[id]?.GetCount(_FIN_PC_BLD_LV) ?? 0;

    /// <summary>The food that so many troops cost.</summary>
    public long GetFoodOfTroops(long troops) => BarracksRules.Food(troops, Percent(_FIN_PC_REFORCE_PRO));

    long GetTroopsOfFood(long food) => food * BarracksRules.SoldiersPerFood;

    /// <summary>Whether the next level of the castle can be paid.</summary>
    public bool IsMainBuildingResource(long level) =>
        BuildingRules.Price(Tables, GlobalVar.MainBuildingID, level + 1) is var price && Silver >= price[_FIN_PC_SILVER] && Iron >= price[_FIN_PC_IRON];

    /// <summary>Whether the player is famous enough for the next level of the castle.</summary>
    public bool IsCanMainBuildingLevelUP(long level) =>
        Amount(_FIN_PC_FAME) >= BuildingRules.Price(Tables, GlobalVar.MainBuildingID, level + 1)[_FIN_PC_FAME];

    static GameTables Tables => CSVDataParser.Instance.Tables;

    static long Cell(string table, string column, long key) => CSVDataParser.Instance.GetCSVIntData(table, column, key);
}
