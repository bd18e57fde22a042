namespace Larkon.Client;

/// <summary>Gives the player's data to the rules that client and realm share.</summary>
public sealed partial class CSPlayer : ILord
{
    long ILord.this[long var] => Amount(var);

    long ILord.BuildingLevel(long building) => GetBuildingLV(building);

    /// <inheritdoc/>
    public long CountOf(long item) =>
        MyNation?.GetItems(item).Sum(one => Math.Max(one.GetCount(ENUMLIST._FIN_ITEM_VAL), 1)) ?? 0;

    bool ILord.HasBuff(long buff) => GetMyPlayerBuf(buff) != null;

    bool ILord.HasWon(long front, long position) => own.IsClearTroopsPos(front, position);

    bool ILord.HasFinished(long mission) => MyNation?.QuestComs[mission] != null;
}
