using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>Players who have the mission to take their first field are told about the farmland when they first see it.</summary>
static class FirstField
{
    const long LooksForOne = 2;
    const long HasSeenThem = 3;

    public static void Begin(Player lord, Deed goal)
    {
        if (goal == Deed.TakeField && lord[_FIN_PC_TPHASE] < LooksForOne)
            lord[_FIN_PC_TPHASE] = LooksForOne;
    }

    public static void Look(Player lord, Land land)
    {
        if (land == Land.Farm && lord[_FIN_PC_TPHASE] == LooksForOne)
            lord[_FIN_PC_TPHASE] = HasSeenThem;
    }
}
