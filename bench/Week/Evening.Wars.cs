using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GWAR_APPLY_COMMAND;
using static Larkon.Shared.PacketCommandID;

// The player joins each war and stays until it ends.
sealed partial class Evening
{
    /// <summary>The results of this evening's wars, by kind and start time.</summary>
    public Dictionary<(string Kind, DateTime Since), (long Won, long Fought)> Wars { get; } = [];

    /// <summary>The time from the beginning of the evening to the first battle in a war; null if there was none.</summary>
    public TimeSpan? FirstEnemy { get; private set; }

    /// <summary>When the next war begins that the player can join or apply for.</summary>
    DateTime NextWar => new[] { WarCalendar.OfCountryWar, WarCalendar.OfFreeWar, WarCalendar.OfGuildWar }.Min(war => war.Next(World.Now));

    bool JoinWar()
    {
        if (Lord.Field is { Aim: GuildMatch })
            FightForGuild();
        else if (IsLate)
            return false;
        else if (World.State.Globals[_FIN_GLO_GWAR_STATE] == (long)GuildWarState.Applications && Lord.Guild is { } guild && !guild.Fighters().Contains(Lord))
            resident.Ask(PCCOMMAND_CG_GWAR_APPLY_PAR3, (long)GWAR_APPLY_COMMAND_APPLY, Lord.Id, 0);
        else if (World.State.Globals[_FIN_GLO_CWARING] == 1)
            Fight(Sources.CountryWar, PCCOMMAND_CG_REQUEST_JOIN_CWAR_PAR1, _FIN_PC_CWAR_JOINING, WarTerm.CountryWar);
        else if (World.State.Globals[_FIN_GLO_FREEWARSTATE] == 1)
            Fight(Sources.FreeWar, PCCOMMAND_CG_REQUEST_JOIN_FREEWAR_PAR1, _FIN_PC_REQ_PVP, WarTerm.FreeWar);
        else
            return false;
        return true;
    }

    /// <summary>Takes part in a war. While waiting for an opponent, the player does other things.</summary>
    void Fight(string war, int request, long joined, WarTerm term)
    {
        resident.Ask(request, 1);
        while (Lord[joined] == 1 || Lord.Battle is not null)
        {
            resident.Source = war;
            if (Lord.Battle is not null)
                FirstEnemy ??= World.Now - begun;
            else if (IsLate)
                resident.Ask(request, 0);
            if (Lord.Battle is not null || !duties.Skip(1).Any(duty => duty()))
                resident.Pass(1);
        }
        if (Lord.Tallies.GetValueOrDefault(term) is { } tally)
            Wars[(war, tally.Since)] = (tally.Wins, tally.Wins + tally.Losses);
    }

    void FightForGuild()
    {
        var field = Lord.Field!;
        resident.Source = Sources.GuildWar;
        FirstEnemy ??= World.Now - begun;
        Hunt(field, DateTime.MaxValue);
        while (Lord.Field == field)
            resident.Pass(1);
        if (Lord.Guild?.Members[Lord.Id] is { } member && member[_FIN_GMEM_LAST_GWAR_WIN_COUNT] is var won)
            Wars[(Sources.GuildWar, WarCalendar.OfGuildWar.Latest(World.Now))] = (won, won + member[_FIN_GMEM_LAST_GWAR_LOSE_COUNT]);
    }
}
