using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The commander that an entry of a list is about, if its key is something else.</summary>
static class ListedCommanders
{
    extension(SortingData place)
    {
        /// <summary>The id of the commander.</summary>
        public long Commander { get => place.Par3; set => place.Par3 = value; }
    }
}
