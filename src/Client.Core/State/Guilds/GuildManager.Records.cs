/*
 * Applies what the server sends about guilds to the shared guild map and reports changed records
 * to CSObserverProcess. Records create missing guilds and entries, while texts and removals do
 * nothing if their target isn't known. Until the player's data is downloaded, records are stored
 * without a report. Two handlers react to changed variables instead and clear a left guild's
 * records or the country war points.
 */
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client;

/// <summary>Receives the records and texts of guilds, and their removal.</summary>
public sealed partial class GuildManager
{
    [OnRecord(_FIN_GLD_ID)]
    void OnGuildDataArrived(CategoryRecord record)
    {
        // The category value is the guild's id. With kind _FIN_GLD_ID the fields belong to the
        // guild itself, otherwise to the entry with this key in one of its maps.
        var (kind, key) = record.Sub;
        var guild = GetNewGuild(record.Category.Value, out var isNew);
        InventoryBase found = guild;
        if (kind != _FIN_GLD_ID)
        {
            if (guild.RecordsOf(kind) is not { } records)
            {
                Unhandled.Report("record of a guild", $"{kind}");
                return;
            }
            // From here isNew is about the entry, no longer about the guild.
            found = records.FindOrAdd(key, out isNew);
            found.UpdateVar(kind, key);
        }
        // Only a known record that changes after the download is updated through the observer.
        if (isNew || !Player.IsDBDataDownLoaded)
            found.UpdateDataPair(record.Fields);
        else
            CSObserverProcess.Instance.Update(found, record.Fields, key);
        if (Player.IsDBDataDownLoaded)
            CSObserverProcess.Instance.RecordChanged(kind, record.Category.Value, key, isNew ? ListDataUpdateType.ADD : ListDataUpdateType.CONTENTS);
    }

    [OnVarChanged(_FIN_PC_GUILD_ID)]
    void ForgetLeftGuild(long guild, long before)
    {
        // The guild itself stays in the map, so its name can still be found.
        if (guild != before)
            FindGuild(before)?.Forget();
    }

    [OnVarChanged(_FIN_GLO_CWARING)]
    void CountryWarChanged(long state, long before)
    {
        // Acts only on the change to 1, so a repeated 1 doesn't clear the points again.
        if (state == 1 && state != before)
            ResetGuildCwarPSum();
    }

    [OnBinary(PCCOMMAND_GC_GLDNOTICE_BIN)]
    void OnReceiveGLDNotice(Packet packet) => FindGuild(packet.Param.par1)?.GuildNotice = packet.UnicodeText;

    [OnBinary(PCCOMMAND_GC_GLDINTRO_BIN)]
    void OnReceiveGLDIntro(Packet packet) => FindGuild(packet.Param.par1)?.GuildIntro = packet.UnicodeText;

    [OnBinary(PCCOMMAND_GC_FLAGNAME_BIN)]
    void OnReceiveGLDFlagName(Packet packet) => FindGuild(packet.Param.par1)?.FlagName = packet.UnicodeText;

    [OnBinary(PCCOMMAND_GC_GLDMEMBER_INTRO_BIN)]
    void OnReceiveGLDMemberIntro(Packet packet) => FindGuildMember(GetMyGuildID(), packet.Param.par1)?.MemberIntro = packet.UnicodeText;

    [OnCommand(PCCOMMAND_GC_WITHDRAW_GUILD_PAR1)]
    void OnWithdrawn(long account)
    {
        var guild = GetMyGuildID();
        if (FindGuild(guild)?.Members.Remove(account) == true)
            CSObserverProcess.Instance.RecordChanged(_FIN_GMEM_AID, guild, account, ListDataUpdateType.DELETE);
    }

    [OnCommand(PCCOMMAND_GC_DELETED_GUILD_PAR1)]
    void DeleteGuild(long guildID)
    {
        // The record is the guild itself, so its id is passed both as the owner and as the key.
        if (m_GuildH.Remove(guildID))
            CSObserverProcess.Instance.RecordChanged(_FIN_GLD_ID, guildID, guildID, ListDataUpdateType.DELETE);
    }

    [OnCommand(PCCOMMAND_GC_DELETED_GUILDSKILL_PAR1)]
    void DeleteSkill(long building)
    {
        if (FindGuild(GetMyGuildID())?.Buildings.Remove(building) == true)
            CSObserverProcess.Instance.RecordChanged(_FIN_GBLD_ID, GetMyGuildID(), building, ListDataUpdateType.DELETE);
    }
}
