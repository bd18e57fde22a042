/*
 * Finds the methods of an assembly that carry OnVarChangedAttribute or OnRecordChangedAttribute
 * and keeps them in two tables, by var and by kind of record. CSObserverProcess looks up each
 * change there and calls what it finds with an array of numbers. Bind decides when a method runs:
 * one with parameters during that call, one without at the end of the step.
 */
using System.Collections.Concurrent;
using System.Reflection;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>The methods that wait for changes of the state.</summary>
public sealed class Observers(Assembly assembly)
{
    /// <summary>The values that windows, sounds and maps follow.</summary>
    static readonly long[] KnownVars =
    [
        _FIN_GLO_CWARING, _FIN_GLO_GWAR_STATE, _FIN_GLO_FREEWARSTATE, _FIN_GLOVAR_TRADE_CHARGE, _FIN_GLOVAR_ATTENDING,
        _FIN_GLOVAR_FLAGWAR_STEALPERCENT, _FIN_GLOVAR_SHARE_SERVER_OPENSTATE, _FIN_PC_MAX_ITEMSLOT, _FIN_PC_PROVINCEID,
        _FIN_PC_GUILD_ID, _FIN_PC_GOLD, _FIN_PC_SILVERCHECK, _FIN_PC_SILVER, _FIN_PC_FAME, _FIN_PC_TROOPS, _FIN_PC_ORDER,
        _FIN_PC_STIPEND_COUNT, _FIN_PC_JUSTICE, _FIN_PC_POS_UNIQID, _FIN_SYSTEM_STATE, _FIN_PC_REQ_PVP, _FIN_PC_PUBLIC_OFFICE,
        _FIN_LAST_PLAYSCENARO_NATID, _FIN_COMPE_CONWIN, _FIN_PC_KEEPSAKE, _FIN_PC_COUNTRY, _FIN_PC_DEFPOS_UNIQID,
        _FIN_PC_CWAR_JOINING, _FIN_PC_CWAR_MATCHING, _FIN_PC_HALIDOM_ISHAVING, _FIN_PC_DROPED_HALIID, _FIN_PC_LEFT_PRESENT,
        _FIN_PC_ACC_PRESENT, _FIN_PC_DUN_LEFTCOUNT, _FIN_PC_COMPETE_MONEY, _FIN_PC_EXPAND_TRADESLOT, _FIN_PC_ATTACK_POWER,
        _FIN_PC_PDUN_LEFTCOUNT, _FIN_AUTO_BAT_LEFTTURN, _FIN_PC_OPTION_ENTRUST, _FIN_PC_CURRENT_POWER, _FIN_PC_CASHPOINT,
        _FIN_PC_GOLD_MILEAGE, _FIN_NAT_CLEAR, _FIN_TROOPS_POS_TODAY_LEFT, _FIN_HALIDOM_COUNT, _FIN_PC_BLD_LV, _FIN_COMMAND_PAR1,
        _FIN_QUESTING_FLAG, _FIN_GLD_MASTERAID, _FIN_GLD_CURSCORE, _FIN_GLD_FLAG_ID, _FIN_GLD_GWAR_POINT, _FIN_GLD_JOINTYPE,
        _FIN_GMEM_DUTY, _FIN_GMEM_PRESENT, _FIN_GMEM_CONTRI, _FIN_GMEM_GWAR_APPLY_STATE, _FIN_GCBLD_EXP,
    ];

    /// <summary>
    /// Kinds are named by a var too, so both tables can take their names from the same function.
    /// </summary>
    static readonly long[] KnownRecords =
    [
        _FIN_GLOBAL_START, _FIN_PBUF_ID, _FIN_CMD_ID, _FIN_ITEM_ID, _FIN_HALIDOM_ID, _FIN_POS_UNIQID, _FIN_QUESTING_ID,
    ];

    /// <summary>One for each method, however many values it waits for: so it runs once for all of them.</summary>
    static readonly ConcurrentDictionary<MethodInfo, Action> Refreshes = [];

    /// <summary>
    /// Put off until first use, so the assembly is searched once, and not before somebody asks for
    /// OfClient.
    /// </summary>
    static readonly Lazy<Observers> Own = new(() => new Observers(typeof(Observers).Assembly));

    /// <summary>Those of the client itself.</summary>
    public static Observers OfClient => Own.Value;

    /// <summary>
    /// Handlers get the new value, the old one and the key, in this order.
    /// </summary>
    public HandlerTable<long, Action<long[]>> Vars { get; } = Read<OnVarChangedAttribute>("value", KnownVars, assembly);

    /// <summary>
    /// Handlers get nation, key, type, index and commander, in this order.
    /// </summary>
    public HandlerTable<long, Action<long[]>> Records { get; } = Read<OnRecordChangedAttribute>("record", KnownRecords, assembly);

    /// <summary>The known values and records that nobody waits for.</summary>
    public IEnumerable<string> Unhandled => Vars.Unhandled.Concat(Records.Unhandled).Select(name => "changed " + name);

    static HandlerTable<long, Action<long[]>> Read<TAttribute>(string kind, long[] known, Assembly assembly)
        where TAttribute : HandlerAttribute =>
        new HandlerTable<long, Action<long[]>>(kind, known, PacketHandlers.NameOfVar)
            .With<TAttribute>(Handlers.In(assembly), Bind);

    /// <summary>
    /// CheckUpgradeBLD_MSG, for example, takes three numbers and so runs at once, for each change.
    /// </summary>
    static Action<long[]> Bind(MethodInfo method)
    {
        var run = Handlers.BindNumbers(method);
        if (method.GetParameters().Length > 0)
            return run;
        // A method found under several vars, or in both tables, gets the same Action object each
        // time.
        var refresh = Refreshes.GetOrAdd(method, _ => () => run([]));
        // The numbers are dropped here. The method runs after the caller's try block has ended, so
        // that block does not catch its failures.
        return _ => Game.Current.AtEndOfStep(refresh);
    }
}
