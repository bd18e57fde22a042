using Larkon.Client;

namespace ZPGUIManager;

/// <summary>What lists of things keep in a place: the key is the kind of the thing, or where only single pieces are listed the thing itself.</summary>
static class ListedThings
{
    extension(SortingData place)
    {
        /// <summary>Where the thing lies in the bag.</summary>
        public long Index { get => place.Par3; set => place.Par3 = value; }

        /// <summary>The thing itself, by its own number.</summary>
        public long EID { get => place.Par4; set => place.Par4 = value; }

        /// <summary>The commander who wears it, or 0.</summary>
        public long Wearer { get => place.Par5; set => place.Par5 = value; }
    }

    /// <summary>Puts a thing into a place of a list.</summary>
    public static void AddThing(this PnxTextureTable list, int place, ItemComponent thing, long wearer = 0) =>
        list.AddData(place, new SortingData { KeyValue = thing.ID, Index = thing.Index, EID = thing.EID, Wearer = wearer });
}
