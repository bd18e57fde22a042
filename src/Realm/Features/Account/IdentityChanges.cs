/*
 * Handles two requests that each use up an item from the player's bag, one for a new name and one
 * for a new country. Both look for the item with Find, then check the wish, and only then make the
 * change and remove the item. A refused request therefore costs the player nothing.
 */
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Changes a player's name or country, for an item from the bag.</summary>
sealed class IdentityChanges(World world)
{
    [Request(PacketCommandID.PCCOMMAND_CG_CHANGENAME_BIN)]
    void Rename(Player player, long item, long place, string name)
    {
        // The client names the item itself, so it must be of the renaming kind and lie at the
        // given place; otherwise there is no answer.
        if (item != GameConstants.CONST_CHANGED_ITEMID || Find(player, item, place) is not { } letter)
            return;
        if (!Naming.IsAllowed(world, name) || !Naming.IsFree(world, name))
        {
            player.Command(PacketCommandID.PCCOMMAND_GC_CHANGE_NAME_ERROR_PAR0);
            return;
        }
        player.Name = name;
        world.Everybody.Words(new(PacketCommandID.PCCOMMAND_GC_CHANGENAME_BIN, player.Id), name);
        player.Bag.Remove(letter[ENUMLIST._FIN_ITEM_EID]);
    }

    /// <summary>Changes the player's country. The request doesn't say which item is used up for that, so it is any of the right kind.</summary>
    [Request(PacketCommandID.PCCOMMAND_CG_REQ_CHANGE_COUNTRY_VAR1)]
    void Emigrate(Player player, long country)
    {
        // An unknown country or a missing item gets no answer, while the refusals below send a
        // message.
        if (country is < GameConstants.CONST_COUNTRY_YUI or > GameConstants.CONST_COUNTRY_O
            || Find(player, GameConstants.CONST_CHANGECONTRY_ITEMID) is not { } letter)
            return;
        if (player[ENUMLIST._FIN_PC_GUILD_ID] > 0)
            player.Message("NSYS_CANNT_CHANGECOUNTRY_GUILD");
        else if (player[ENUMLIST._FIN_PC_COUNTRY] == country)
            player.Message("NSYS_CANNT_SAMECOUNTRY");
        else if (world.State.Globals[ENUMLIST._FIN_GLO_CWARING] == 1)
            player.Message("NSYS_CWAR_LOYALTY");
        else
        {
            player[ENUMLIST._FIN_PC_COUNTRY] = country;
            player.Bag.Remove(letter[ENUMLIST._FIN_ITEM_EID]);
            player.Serialized(PacketCommandID.PCCOMMAND_GC_ACK_HANGE_COUNTRY_VAR1, country);
        }
    }

    /// <summary>
    /// Without a place the first item of the kind counts; with place 3, only one whose index is 3.
    /// </summary>
    static Record? Find(Player player, long item, long? place = null) => player.Bag.Values.FirstOrDefault(
        one => one[ENUMLIST._FIN_ITEM_ID] == item && (place is null || one[ENUMLIST._FIN_ITEM_INDEX] == place));
}
