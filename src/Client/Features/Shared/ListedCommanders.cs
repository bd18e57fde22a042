using Larkon.Client;

namespace ZPGUIManager;

/// <summary>What lists keep in a place that tells something about a commander, whatever its key is.</summary>
static class ListedCommanders
{
    extension(SortingData place)
    {
        /// <summary>The commander, by his own number.</summary>
        public long Commander { get => place.Par3; set => place.Par3 = value; }
    }
}
