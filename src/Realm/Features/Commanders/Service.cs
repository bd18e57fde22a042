/*
 * Answers requests about single commanders and the room for them. Most look up the commander by
 * the id that was sent and do nothing, or send a message, if he isn't found. Show and ShowThing
 * look in another player's records instead, send the record to the asking player's client, and
 * then send the command that names it.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>Requests about commanders in service: the leader, more places, skills for automatic play, dismissal, and links in the chat.</summary>
sealed class Service(World world)
{
    [Request(PCCOMMAND_CG_REQ_CHANGE_LEADERCMD_PAR1)]
    static void Lead(Player lord, long commander)
    {
        if (lord.Commander(commander) is { } leader)
            lord.Lead(leader);
    }

    /// <summary>Ticks a skill, or removes the tick. Ticked skills can be used in automatic play.</summary>
    [Request(PCCOMMAND_CG_CMDSKILL_ENT_OPTION_PAR3)]
    static void Tick(Player lord, long commander, long skill, long isOn)
    {
        // The skill is the number of the variable to be written, so IsTick must limit it to ticks;
        // otherwise a request could overwrite other values of the commander. Any isOn except 0 is
        // stored as 1.
        if (lord.Commander(commander) is { } found && Muster.IsTick(skill))
            found[skill] = isOn == 0 ? 0 : 1;
    }

    [Request(PCCOMMAND_CG_REQ_ADD_CMDSLOT)]
    static void BuyBeds(Player lord)
    {
        // Beds are sold in whole steps. A step that would end above the limit is refused before
        // payment, not cut down.
        if (lord[_FIN_PC_MAX_CMDSLOT] + CommanderBeds.AtOnce > CommanderBeds.Most)
        {
            lord.Message("NSYS_NOADDSLOT_COMMANDER");
            return;
        }
        if (!lord.Pay(Goods.Gold(CommanderBeds.Price)))
            return;
        lord[_FIN_PC_MAX_CMDSLOT] += CommanderBeds.AtOnce;
        lord.World.Happened(lord, Deed.BuyBeds);
        lord.Command(PCCOMMAND_GC_ACK_ADD_CMDSLOT);
    }

    [Request(PCCOMMAND_CG_REQ_FIRE_PAR1)]
    static void Dismiss(Player lord, long commander)
    {
        if (lord.Commander(commander) is null)
            return;
        // Reasons against leaving are asked for first, because LetGo is called without further
        // tests.
        if (lord.WhyNotLeave(commander) is { } refusal)
            lord.Message(refusal);
        else
            lord.LetGo(commander);
    }

    /// <summary>Shows a commander whom another player has linked in the chat.</summary>
    [Request(PCCOMMAND_CG_REQUEST_OTHER_CMDINFO_PAR2)]
    void Show(Player lord, long owner, long commander)
    {
        if (world.State.Players.GetValueOrDefault(owner) is not { } other || other.Commander(commander) is not { } found)
        {
            lord.Message("CHATLOG_Link_Gone");
            return;
        }
        // The owner's id goes along with the record, since it belongs to him and not to the player
        // who sees it. Without a connected client nothing is sent here.
        lord.Client?.Record(other.Commanders.Whole(found), owner);
        lord.Command(PCCOMMAND_GC_SENDED_OTHER_CMDINFO_PAR1, commander);
    }

    [Request(PCCOMMAND_CG_REQUEST_OTHER_ITEMINFO_PAR2)]
    void ShowThing(Player lord, long owner, long thing)
    {
        // The thing may lie in the owner's bag or be worn by one of his commanders. The bag is
        // searched first, then the gear of each, and the first collection that holds the id is
        // used.
        if (world.State.Players.GetValueOrDefault(owner) is not { } other
            || other.Gear.Values.Prepend(other.Bag).FirstOrDefault(records => records.ContainsKey(thing)) is not { } place)
        {
            lord.Message("CHATLOG_Link_Gone");
            return;
        }
        lord.Client?.Record(place.Whole(place[thing]), owner);
        lord.Command(PCCOMMAND_GC_SENDED_OTHER_ITEMINFO_PAR1, thing);
    }
}
