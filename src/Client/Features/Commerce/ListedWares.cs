using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Names for the additional numbers of an item in the lists of the stores. The key is the item's id.</summary>
static class ListedWares
{
    extension(SortingData ware)
    {
        /// <summary>The item's <see cref="OfferMark"/>; 0 for none.</summary>
        public long Flag { get => ware.Par3; set => ware.Par3 = value; }

        /// <summary>Which of two prices is meant, 1 or 2, in stores that take items instead of money.</summary>
        public long Option { get => ware.Par5; set => ware.Par5 = value; }
    }

    extension(LongSortingData ware)
    {
        public long Flag => ware.Key2;

        public long Option => ware.Key3;
    }
}
