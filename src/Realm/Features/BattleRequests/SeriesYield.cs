using Larkon.Shared;
using static Larkon.Shared.MailType;

namespace Larkon.Realm;

/// <summary>What a series of battles has brought so far. A player who is offline at its end gets it in a letter.</summary>
sealed record SeriesYield(long Battles = 0, long Experience = 0, long Silver = 0)
{
    public Letter ListFor(Player lord, SeriesKind kind)
    {
        var (type, name, numbers) = kind switch
        {
            SeriesKind.Drill => (MailTYPE_SystemAutoBattleReturn_exp, "Drill", new[] { Experience, 0, 0 }),
            SeriesKind.Trial => (MailTYPE_SystemAutoBattleReturn_pdun, "Auto", [(long)Dun_ReturnType.DG_DROP_SILVER, Silver, 0]),
            _ => (MailTYPE_SystemAutoBattleReturn_sce, "Auto", [Battles, Experience, Silver]),
        };
        return new Letter(lord) { Type = type, Title = $"MSYSM_{name}Title", Text = $"MSYSM_{name}Con", Numbers = numbers };
    }
}

sealed partial class Player
{
    public SeriesYield SeriesYield { get; set => Set(field, value, one => field = one); } = new();
}
