using Larkon.Client;

namespace ZPGUIManager;

/// <summary>What the shelves of the stores keep of a ware; the key is its kind. Stock and shelf call it the same.</summary>
static class ListedWares
{
    extension(SortingData ware)
    {
        /// <summary>What is said about it: an <see cref="OfferMark"/>.</summary>
        public long Flag { get => ware.Par3; set => ware.Par3 = value; }

        /// <summary>Which of the two things that are taken for it is meant, where stores take things.</summary>
        public long Option { get => ware.Par5; set => ware.Par5 = value; }
    }

    extension(LongSortingData ware)
    {
        public long Flag => ware.Key2;

        public long Option => ware.Key3;
    }
}
