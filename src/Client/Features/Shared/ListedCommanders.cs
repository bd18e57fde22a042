using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Names the parameter in which entries of lists keep a commander, whatever their key is.</summary>
static class ListedCommanders
{
    extension(SortingData place)
    {
        /// <summary>The id of the commander.</summary>
        public long Commander { get => place.Par3; set => place.Par3 = value; }
    }
}
