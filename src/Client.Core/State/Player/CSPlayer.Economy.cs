using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>The castle's income and its limits.</summary>
public sealed partial class CSPlayer
{
    /// <summary>Whether the player has a patron's pass, which gives higher limits and more options.</summary>
    public bool IsHavingVIPbuf => Stores.IsPatron(this);

    /// <summary>The percentage by which the player's country raises silver income.</summary>
    public long CountrySilverBuff => Math.Max(0, CSCountryManager.Instance.FindCountry(MyCountryID)?.GetVarValue(_FIN_COUNTRY_SILVERBUF) ?? 0);

    /// <summary>The number of people who live in the castle and pay taxes.</summary>
    public long PeopleCount => Taxes.People(GetBuildingLV, Percent(_FIN_PC_CIVILIAN_PRO));

    /// <summary>The percentage that is added to the taxes.</summary>
    public long PlusTaxPercent => Taxes.Percent(
        GetBuildingLV(GlobalVar.AccountHall_BID), Percent(_FIN_PC_TAX_PRO), GlobalInfo.Instance.GetCount(_FIN_GLOVAR_TAX_PLUSPRO),
        MyCountryID == GlobalVar.CONST_COUNTRY_Share ? 0 : CountrySilverBuff);

    /// <summary>The silver that one tax collection brings.</summary>
    public long CollectTaxAmount => Taxes.Amount(PeopleCount, PlusTaxPercent);

    /// <summary>The daily silver of the player's public office.</summary>
    public long PlusStipendMoney => Taxes.Salary(Tables, Amount(_FIN_PC_PUBLIC_OFFICE), Percent(_FIN_PC_STIPEND_PRO));

    /// <summary>The highest number of soldiers that the player can have.</summary>
    public long MaxCallUpCount => Stores.Troops(Tables, this);

    /// <summary>Whether the player has at least a tenth of the soldiers that he can have.</summary>
    public bool CheckMinTroops => Amount(_FIN_PC_TROOPS) >= MaxCallUpCount / 10;

    /// <summary>The number of soldiers that a muster brings. It costs no food.</summary>
    public long MaxSelfCallUpCount => BarracksRules.Muster(GetBuildingLV(GlobalVar.CallUPBuildingID));

    /// <summary>The number of soldiers that can be called up now, limited by room and food.</summary>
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

    /// <summary>The level of a building; 0 if it doesn't exist.</summary>
    public long GetBuildingLV(long id) => MyNation?.Buildings[id]?.GetCount(_FIN_PC_BLD_LV) ?? 0;

    /// <summary>The food that this number of soldiers costs.</summary>
    public long GetFoodOfTroops(long troops) => BarracksRules.Food(troops, Percent(_FIN_PC_REFORCE_PRO));

    long GetTroopsOfFood(long food) => food * BarracksRules.SoldiersPerFood;

    /// <summary>Whether the player has the silver and iron for the castle's next level.</summary>
    public bool IsMainBuildingResource(long level) =>
        BuildingRules.Price(Tables, GlobalVar.MainBuildingID, level + 1) is var price && Silver >= price[_FIN_PC_SILVER] && Iron >= price[_FIN_PC_IRON];

    /// <summary>Whether the player has the fame for the castle's next level.</summary>
    public bool IsCanMainBuildingLevelUP(long level) =>
        Amount(_FIN_PC_FAME) >= BuildingRules.Price(Tables, GlobalVar.MainBuildingID, level + 1)[_FIN_PC_FAME];

    static GameTables Tables => CSVDataParser.Instance.Tables;

    static long Cell(string table, string column, long key) => CSVDataParser.Instance.GetCSVIntData(table, column, key);
}
