using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Names the parameters of entries in lists of items. Their key is the kind of item, or in lists of single items the item's EID.</summary>
static class ListedThings
{
    extension(SortingData place)
    {
        /// <inheritdoc cref="ItemComponent.Index"/>
        public long Index { get => place.Par3; set => place.Par3 = value; }

        /// <summary>The item's own id.</summary>
        public long EID { get => place.Par4; set => place.Par4 = value; }

        /// <summary>The commander who wears it, or 0.</summary>
        public long Wearer { get => place.Par5; set => place.Par5 = value; }
    }

    public static void AddThing(this PnxTextureTable list, int place, ItemComponent thing, long wearer = 0) =>
        list.AddData(place, new SortingData { KeyValue = thing.ID, Index = thing.Index, EID = thing.EID, Wearer = wearer });

    /// <summary>Lists single items in this order, or <see cref="PnxTextureTable.KeepPlaces"/> if there is only a small change.</summary>
    /// <returns>The number of cells that the list needs.</returns>
    public static int AddThings(this PnxTextureTable list, IEnumerable<ItemComponent> things)
    {
        var known = things.ToDictionary(thing => thing.EID);
        var places = list.KeepPlaces([.. known.Keys]);
        foreach (var (place, id) in places.Index())
        {
            if (known.TryGetValue(id, out var thing))
                list.AddThing(place, thing);
        }
        return places.Count;
    }
}
