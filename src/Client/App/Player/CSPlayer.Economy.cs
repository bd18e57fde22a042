using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>What the castle brings in and can hold.</summary>
public sealed partial class CSPlayer
{
    /// <summary>The buffs of patrons, the best first.</summary>
    static readonly long[] PatronBuffs = [40145, 40144, 40143, 40142, 40141];

    /// <summary>Whether the player is a patron, who has more room and more choices.</summary>
    public bool IsHavingVIPbuf => MyNation is { } nation && Array.Exists(PatronBuffs, buff => nation.PlayerBufs[buff] != null);

    /// <summary>The percentage that the player's country adds to silver.</summary>
    public long CountrySilverBuff => PlayerCalls.Ask(PlayerCall.GetCountrySilverBuf, MyCountryID);

    /// <summary>The people who live in the castle and pay taxes.</summary>
    public long PeopleCount => Taxes.People(GetBuildingLV, Percent(_FIN_PC_CIVILIAN_PRO));

    /// <summary>What comes on top of the taxes, in percent.</summary>
    public long PlusTaxPercent
    {
        get
        {
            var percent = GetBuildingLV(GlobalVar.AccountHall_BID) + Percent(_FIN_PC_TAX_PRO)
                + GlobalInfo.Instance.GetCount(_FIN_GLOVAR_TAX_PLUSPRO);
            if (MyCountryID != GlobalVar.CONST_COUNTRY_Share)
                percent += percent * CountrySilverBuff / 100;
            return Math.Min(percent, Taxes.HighestPercent);
        }
    }

    /// <summary>The silver of one round of taxes.</summary>
    public long CollectTaxAmount => Taxes.Amount(PeopleCount, PlusTaxPercent);

    /// <summary>The silver of the player's public office.</summary>
    public long PlusStipendMoney =>
        Math.Max(Cell("Stipend", "STIPEND_GET", Amount(_FIN_PC_PUBLIC_OFFICE)), 0) * (100 + Percent(_FIN_PC_STIPEND_PRO)) / 100;

    /// <summary>How many troops the player can have.</summary>
    public long MaxCallUpCount =>
        RoomIn(GlobalVar.CallUPBuildingID, "BldBarracks", "BLD_BARC_MAX_TROOPS", without: 4000) * (IsHavingVIPbuf ? 5 : 1);

    /// <summary>How many troops come when the player calls them up himself.</summary>
    public long MaxSelfCallUpCount => BarracksRules.Muster(GetBuildingLV(GlobalVar.CallUPBuildingID));

    /// <summary>How many troops can be called up now, with the food that there is.</summary>
    public long PossibleCallUpCount
    {
        get
        {
            var room = Math.Max(MaxCallUpCount - Amount(_FIN_PC_TROOPS), 0);
            return Food < GetFoodOfTroops(room) ? GetTroopsOfFood(Food) : room;
        }
    }

    public long MaxFood => RoomIn(GlobalVar.CONST_Bread_BID, "BldBreadbasket", "BLD_BRED_MAX_FOOD", without: 5000) * (IsHavingVIPbuf ? 3 : 1);

    public long MaxIron =>
        (6000 + RoomIn(GlobalVar.CONST_IronStorage_BID, "BldIronStorage", "BLD_IRON_MAX_IRON", without: 0)) * (IsHavingVIPbuf ? 2 : 1);

    /// <summary>A building's level, 0 when it is not built.</summary>
    public long GetBuildingLV(long id) => MyNation?.Buildings[id]?.GetCount(_FIN_PC_BLD_LV) ?? 0;

    /// <summary>The food that so many troops cost.</summary>
    public long GetFoodOfTroops(long troops) => BarracksRules.Food(troops, Percent(_FIN_PC_REFORCE_PRO));

    public long GetTroopsOfFood(long food) => food * BarracksRules.SoldiersPerFood;

    /// <summary>Whether the next level of the castle can be paid.</summary>
    public bool IsMainBuildingResource(long level) =>
        Silver >= Cell("BldCastle", "BLD_CAST_REQ_SILVER", level + 1) && Iron >= Cell("BldCastle", "BLD_CAST_REQ_IRON", level + 1);

    /// <summary>Whether the player is famous enough for the next level of the castle.</summary>
    public bool IsCanMainBuildingLevelUP(long level) => Amount(_FIN_PC_FAME) >= Cell("BldCastle", "BLD_CAST_REQ_FAME", level + 1);

    long RoomIn(long building, string table, string column, long without) =>
        GetBuildingLV(building) is >= 1 and var level ? Cell(table, column, level) : without;

    static long Cell(string table, string column, long key) => CSVDataParser.Instance.GetCSVIntData(table, column, key);
}
