using System.Numerics;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

// Who comes, who goes, and who is cut off.
sealed partial class Field
{
    /// <summary>Lords whose screens show a battle.</summary>
    readonly HashSet<Player> watching = [];

    /// <summary>Beaten lords who have gone home before they got up. Whoever comes in again until then lies there still.</summary>
    readonly Dictionary<Player, DateTime> beaten = [];

    /// <summary>Whether a lord sees the field. Others may have been cut off, and stayed at home.</summary>
    public bool IsHere(Player lord) => Audience.Has(lord);

    /// <summary>Leads a lord who plays onto the field. Wherever else he was, he leaves that.</summary>
    /// <param name="place">Where he comes in, if not where the others of his team do.</param>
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

    /// <summary>Shows a lord the field, when he comes or when he has found his way back.</summary>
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

    /// <summary>He goes into a battle, wherever it is fought. Nobody attacks him meanwhile.</summary>
    public void StepOut(Player lord)
    {
        watching.Add(lord);
        if (TroopOf(lord) is { State: TroopState.Ready } troop)
            Hold(troop);
    }

    /// <summary>Back from a battle, where he has not seen who went where. It may have been fought elsewhere while the field waited for him.</summary>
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
            // A battle that was none of the field's has left him standing there.
            if (troop.State == TroopState.InBattle)
                troop.State = TroopState.Ready;
            GoOn(troop, Aim.Courtesy);
        }
        Check();
    }

    /// <summary>A lord goes home for good.</summary>
    public void Leave(Player lord)
    {
        if (lord.Field != this)
            return;
        Part(lord);
        if (!Lords.Any() && Aim.Patience is not null)
            Close();
        else
            CloseIfEmpty();
    }

    /// <summary>The troop of a lord who isn't here any more leaves the field as soon as its fight is over.</summary>
    public void CallHome(Player lord)
    {
        if (!IsHere(lord) && TroopOf(lord) is { } troop)
            troop.IsCalledHome = true;
    }

    /// <summary>Whether a lord who isn't here can't come back, because his troop leaves the field after its fight.</summary>
    public bool SendsHome(Player lord) => WhenCutOff(TroopOf(lord)!) == Absence.Leaves;

    Absence WhenCutOff(FieldTroop troop) => troop.IsCalledHome ? Absence.Leaves : Aim.WhenCutOff;

    /// <summary>A lord's client is gone. What becomes of his troop is up to the aim.</summary>
    public void Lose(Player lord)
    {
        Forget(lord);
        Aim.Lose(lord);
        Check();
        CloseIfEmpty();
        GoOn(TroopOf(lord)!);
    }

    void Part(Player lord)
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
        if (Audience.Members.Count > 0 || Aim.Patience is not { } patience)
            return;
        After(patience, () =>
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
    /// <summary>The field that he is on, also while his client is gone for a moment.</summary>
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
