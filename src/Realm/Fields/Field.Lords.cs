using System.Numerics;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

// Players who join, leave or disconnect.
sealed partial class Field
{
    /// <summary>Players whose clients show a battle.</summary>
    readonly HashSet<Player> watching = [];

    /// <summary>Defeated players who have left, with the time at which they would be revived. If they join again earlier, they are still defeated.</summary>
    readonly Dictionary<Player, DateTime> beaten = [];

    /// <summary>The end of the field if no client comes back before.</summary>
    Appointment? closing;

    /// <summary>Whether a player's client shows the field. After a disconnection he can be elsewhere while his troop is still here.</summary>
    public bool IsHere(Player lord) => Audience.Has(lord);

    /// <summary>Adds a player with a client to the field, and shows it to him. He leaves the field that he was on.</summary>
    /// <param name="place">Where he comes in, if there is room; null for the usual position of his team.</param>
    public FieldTroop Join(Player lord, long team, Vector2? place = null)
    {
        lord.Field?.Leave(lord);
        var troop = Bring(lord, team, place);
        lord.Field = this;
        if (beaten.Remove(lord, out var rises) && rises > world.Now)
        {
            troop.Fall();
            LieDown(troop, rises);
        }
        Enter(lord);
        return troop;
    }

    /// <summary>Shows the field to a player who has just joined or who returns.</summary>
    public void Enter(Player lord)
    {
        Aim.Announce(lord);
        foreach (var other in troops.Where(one => one.Lord is not null && one.Lord != lord))
            Aim.Introduce(lord, other.Lord!);
        Audience.Join(lord);
        if (Aim.CircleOf(lord) is not Aim.Everybody and var circle)
            Circle(circle);
        if (TroopOf(lord) is { } troop)
        {
            troop.IsCalledHome = false;
            if (troop.State == TroopState.Rests)
                troop.State = TroopState.Ready;
        }
        Return(lord);
        if (TroopOf(lord) is { State: TroopState.Down, Rises: { } rises })
            lord.Command(PCCOMMAND_GC_TROOP_RISES_PAR1, (long)(rises - world.Now).TotalMilliseconds);
        Aim.Greet(lord);
    }

    /// <summary>Called when a player's client shows a battle, on this field or elsewhere. His troop stops, and can't be attacked meanwhile.</summary>
    public void StepOut(Player lord)
    {
        if (IsHere(lord))
            watching.Add(lord);
        if (TroopOf(lord) is { State: TroopState.Ready } troop)
            Hold(troop);
    }

    /// <summary>
    /// Called when a player is back from a battle, on this field or elsewhere. His client gets all positions again, because it has missed changes.
    /// </summary>
    public void Return(Player lord)
    {
        watching.Remove(lord);
        if (lord.Client is not null && IsHere(lord))
        {
            foreach (var one in troops.Where(one => one.SeenBy.Has(lord)))
                lord.Binary(MoveOf(one, PCCOMMAND_GC_DUNTOBJ_TRANSFORMINFO_BIN), one.Move(world.Now));
            lord.TellPlace(Aim.Place);
        }
        if (TroopOf(lord) is { Foe: null } troop && lord.Battle is null)
        {
            // A battle elsewhere has left the troop in this state.
            if (troop.State == TroopState.InBattle)
                troop.State = TroopState.Ready;
            GoOn(troop, Aim.Courtesy);
        }
        Check();
    }

    /// <summary>Removes a player from the field for good.</summary>
    public void Leave(Player lord)
    {
        if (lord.Field != this)
            return;
        RemoveFromField(lord);
        if (!Lords.Any() && Aim.Patience is not null)
            Close();
        else
            CloseIfEmpty();
    }

    /// <summary>Called when a player who isn't here gives up the field. His troop leaves as soon as its fight is over.</summary>
    public void CallHome(Player lord)
    {
        if (!IsHere(lord) && TroopOf(lord) is { } troop)
            troop.IsCalledHome = true;
    }

    /// <summary>Whether a disconnected player's troop leaves after its fight, so that he can't return to the field.</summary>
    public bool SendsHome(Player lord) => WhenCutOff(TroopOf(lord)!) == Absence.Leaves;

    Absence WhenCutOff(FieldTroop troop) => troop.IsCalledHome ? Absence.Leaves : Aim.WhenCutOff;

    /// <summary>Called when a player's client has disconnected.</summary>
    public void Lose(Player lord)
    {
        Forget(lord);
        Aim.Lose(lord);
        Check();
        CloseIfEmpty();
        GoOn(TroopOf(lord)!);
    }

    void RemoveFromField(Player lord)
    {
        Aim.Leave(lord);
        var isHere = IsHere(lord);
        if (TroopOf(lord) is { State: TroopState.Down, Rises: { } rises })
            beaten[lord] = rises;
        Remove(TroopOf(lord)!);
        Forget(lord);
        lord.Field = null;
        if (isHere && lord.Battle is null)
            lord.TellPlace(Place.Home);
    }

    void Forget(Player lord)
    {
        Audience.Leave(lord);
        foreach (var circle in circles.Values)
            circle.Leave(lord);
        watching.Remove(lord);
    }

    void CloseIfEmpty()
    {
        world.Cancel(closing);
        if (Audience.Members.Count > 0 || Aim.Patience is not { } patience)
            return;
        closing = After(patience, () =>
        {
            if (Audience.Members.Count > 0)
                return;
            if (Lords.Any(lord => lord.Battle is not null))
                CloseIfEmpty();
            else
                Close();
        });
    }
}

sealed partial class Player
{
    /// <summary>The field that the player has joined, even while he is disconnected; null for none.</summary>
    [System.Text.Json.Serialization.JsonIgnore]
    public Field? Field
    {
        get;
        set
        {
            var before = field;
            Attempt.IfItFails(() => field = before);
            field = value;
        }
    }
}
