using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>The values by which offers are found and sorted.</summary>
/// <param name="Row">The row id in the table "Item" or "Commander".</param>
/// <param name="Kind">The <see cref="ItemType"/>, or the type of a commander's troops.</param>
/// <param name="Steps">The steps by which an item was strengthened.</param>
/// <param name="Troops">The text id with the name of a commander's troops.</param>
/// <param name="Talent">The name of a commander's talent.</param>
sealed record Traits(long Row, long Level, long Grade, long Kind, long Steps = 0, long Country = 0, long Troops = 0, string Talent = "");

sealed partial class World
{
    /// <summary>The traits of an offer. They are calculated only once, because a search goes through thousands of offers.</summary>
    public Traits TraitsOf(Offer offer) =>
        offer.Traits ??= offer.Type == TRADE_TYPE.TRADE_TYPE_ITEM ? TraitsOfThing(offer.Shown) : TraitsOfCommander(offer.Shown);

    Traits TraitsOfThing(Record thing)
    {
        var row = thing[_FIN_ITEM_ID];
        return new Traits(row, Cell("Item", "ITEM_REQ_UP_LV", row), Cell("Item", "ITEM_GRADE", row), Cell("Item", "ITEM_TYPE", row), thing[_FIN_ITEM_CUR_ENCHANT]);
    }

    Traits TraitsOfCommander(Record commander)
    {
        var (row, troops) = (commander[_FIN_ORIGIN_ID], commander[_FIN_CUR_TMOS]);
        var country = Cell("Commander", "CMD_NATION", row) is >= 1 and < GameConstants.CONST_COUNTRY_Share and var own ? own : GameConstants.CONST_COUNTRY_Share;
        var talent = Tables["String"]?.GetStringData(Cell("Skill_Passive", "PSK_NAME", commander[_FIN_TPSK_SP]), "STR_STRING_KR");
        return new Traits(row, commander[_FIN_LV], Cell("Commander", "CMD_GRADE", row), Cell("Mos", "MOS_TYPE", troops),
            Country: country, Troops: Cell("Mos", "MOS_NAME", troops), Talent: talent ?? "");
    }
}
