using System.Linq.Expressions;
using System.Reflection;
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>What a method does for a control. The method's name begins with this word, followed by the control's name.</summary>
enum Service
{
    /// <summary><c>ButtonClicked_5201_BTN_Plus</c>: handles a click on a button.</summary>
    ButtonClicked,
    /// <summary><c>SpecialButtonClicked_5153_BTN_Confirm</c>: replaces ButtonClicked in the edition whose platform checks what players type.</summary>
    SpecialButtonClicked,
    /// <summary><c>Onxxx_5133_LBL_Gold</c>: returns the content of a control.</summary>
    Onxxx,
    /// <summary><c>CanClick_5554_BTN_Equip</c>: returns whether a button is enabled, for example because something is selected.</summary>
    CanClick,
    /// <summary><c>Rows_5260_LST_MaillList</c>: returns the keys of a list's rows.</summary>
    Rows,
    /// <summary><c>Shown_5260_LST_MaillList</c>: a row or cell has become visible; sets its colours and marks.</summary>
    Shown,
    /// <summary><c>Closed_5577_WIN_TradeRegistration</c>: a window closes. Not called if it ends with its scene.</summary>
    Closed,
    /// <summary><c>Enabled_5554_WIN_Troops</c>: a window can be used again after it was disabled.</summary>
    Enabled,
    /// <summary>
    /// <c>Clicked_5202_TXT_Gear</c>: a row or cell was selected by a click, a key or code, or clicked if the list has no selection. For controls
    /// other than lists and buttons: a click.
    /// </summary>
    Clicked,
    /// <summary><c>Touched_5202_TXT_Gear</c>: the player has clicked a row or cell, whether or not this changes the selection.</summary>
    Touched,
    /// <summary><c>DoubleClicked_5202_TXT_Gear</c>: a double click or a right click.</summary>
    DoubleClicked,
    /// <summary><c>Held_5202_TXT_Gear</c>: called each half second while the right button is held on a row or cell, until it returns false.</summary>
    Held,
    /// <summary><c>MayChoose_5202_TXT_Gear</c>: returns whether a click can select or deselect a row or cell. Without this method it always can.</summary>
    MayChoose,
    /// <summary><c>Unselected_5554_TXT_General</c>: a row or cell was deselected.</summary>
    Unselected,
    /// <summary>
    /// <c>Over_5562_BTN_CityProperty</c>: the pointer enters a control, even a disabled one, or a row or cell. Replaces the tooltip that the tables
    /// name.
    /// </summary>
    Over,
    /// <summary><c>Out_5562_BTN_CityProperty</c>: the pointer leaves a control, row or cell. Its tooltips are already closed.</summary>
    Out,
    /// <summary><c>Tip_5142_BTN_CWar</c>: returns the text of a control's tooltip. Replaces the text in the table "Description".</summary>
    Tip,
    /// <summary><c>Lifted_5202_TXT_Gear</c>: the player begins to drag the content of a control, row or cell.</summary>
    Lifted,
    /// <summary>
    /// <c>Takes_5554_PIC_Weapon</c>: returns whether the dragged cargo can be dropped on a control or cell, which is then highlighted. Without this
    /// method it always can.
    /// </summary>
    Takes,
    /// <summary><c>Dropped_5554_PIC_Weapon</c>: cargo was dropped on a control or cell.</summary>
    Dropped,
    /// <summary><c>Changed_5381_TXF_InputText</c>: the value of a field, toggle, slider or list has changed.</summary>
    Changed,
    /// <summary><c>Entered_5516_TXF_Search</c>: Enter was pressed in a field.</summary>
    Entered,
}

/// <summary>
/// Finds the methods that serve controls by their names. A method can take these parameters, in this order: the control (in its own type), the var
/// and the key to which it is bound (a single <c>long</c> is the key), and the row as an <c>int</c>.
/// </summary>
static class ControlMethods
{
    static readonly Lazy<Dictionary<(Service, string), ControlMethod>> All = new(Read);

    public static ControlMethod? Find(Service service, string control) => All.Value.GetValueOrDefault((service, control));

    /// <summary>Reads all methods now. Throws an exception if one of them is invalid.</summary>
    public static void Check() => _ = All.Value;

    /// <summary>All controls that methods serve.</summary>
    public static IEnumerable<(Service Service, string Control, ControlMethod Method)> Served =>
        All.Value.Select(served => (served.Key.Item1, served.Key.Item2, served.Value));

    static Dictionary<(Service, string), ControlMethod> Read()
    {
        var found = new Dictionary<(Service, string), ControlMethod>();
        foreach (var method in WindowCode.Methods)
        {
            var end = method.Name.IndexOf('_');
            if (end <= 0 || !Enum.TryParse<Service>(method.Name.AsSpan(0, end), out var service))
                continue;
            var serving = new ControlMethod(service, method);
            foreach (var control in (string[])[method.Name[(end + 1)..], .. method.GetCustomAttribute<ServesAttribute>()?.Controls ?? []])
            {
                if (!found.TryAdd((service, control), serving))
                    throw new InvalidOperationException($"{found[(service, control)].Name} and {method.Name} both serve {control}.");
            }
        }
        return found;
    }
}

sealed class ControlMethod
{
    /// <summary>After this number of calls a delegate is compiled. It is faster, because it doesn't box the numbers.</summary>
    const int CallsBeforeCompiling = 100;

    readonly MethodInfo method;
    readonly MethodInvoker invoker;
    readonly ParameterInfo[] parameters;
    readonly int numbers;
    Func<PnxControl, long, long, int, object?>? compiled;
    Func<object?>? owner;
    int calls;

    /// <exception cref="InvalidOperationException">The method has invalid parameters or an invalid return type.</exception>
    public ControlMethod(Service service, MethodInfo method)
    {
        (this.method, invoker, parameters) = (method, MethodInvoker.Create(method), method.GetParameters());
        var types = parameters.Select(parameter => parameter.ParameterType).ToArray();
        numbers = types.Count(type => type == typeof(long));
        var places = types.Select(type => type.IsAssignableTo(typeof(PnxControl)) ? 0 : type == typeof(long) ? 1 : type == typeof(int) ? 2 : -1).ToArray();
        if (numbers > 2 || places.Contains(-1) || !places.SequenceEqual(places.Order())
            || places.Count(place => place != 1) != places.Where(place => place != 1).Distinct().Count())
            throw new InvalidOperationException($"{method.Name} can take the control, the key var, the key and the row, in this order, and nothing else.");
        if (HasAnswer && !AnswersTo(service).Any(method.ReturnType.IsAssignableTo))
            throw new InvalidOperationException(
                $"{method.Name} returns {method.ReturnType}. A method with this prefix can return {string.Join(", ", [.. AnswersTo(service), typeof(void)])}.");
    }

    public string Name => method.Name;

    /// <summary>Whether the method has a <see cref="ServesAttribute"/>. Then there need not be a control with the method's own name.</summary>
    public bool ServesOthers => method.IsDefined(typeof(ServesAttribute));

    public bool HasAnswer => method.ReturnType != typeof(void);

    public object? Call(PnxControl control, long keyVar, long key, int row = 0)
    {
        if (compiled is null && ++calls > CallsBeforeCompiling)
            compiled = CompileCall();
        owner ??= Handlers.OwnerOf(method);
        var number = numbers;
        var answer = compiled != null ? compiled(control, keyVar, key, row) : parameters.Length switch
        {
            0 => invoker.Invoke(owner()),
            1 => invoker.Invoke(owner(), Next(0)),
            2 => invoker.Invoke(owner(), Next(0), Next(1)),
            3 => invoker.Invoke(owner(), Next(0), Next(1), Next(2)),
            _ => invoker.Invoke(owner(), Next(0), Next(1), Next(2), Next(3)),
        };
        return answer is string text ? new ControlContent(text) : answer;

        object Next(int parameter) => parameters[parameter].ParameterType is var type && type == typeof(long) ? number-- == 2 ? keyVar : key
            : type == typeof(int) ? row
            : control;
    }

    Func<PnxControl, long, long, int, object?> CompileCall()
    {
        var control = Expression.Parameter(typeof(PnxControl));
        var (keyVar, key, row) = (Expression.Parameter(typeof(long)), Expression.Parameter(typeof(long)), Expression.Parameter(typeof(int)));
        var number = numbers;
        var given = parameters.Select(parameter => parameter.ParameterType).Select(Expression (type) =>
            type == typeof(long) ? number-- == 2 ? keyVar : key : type == typeof(int) ? row : Expression.Convert(control, type));
        var call = Expression.Call(Handlers.InstanceFor(method), method, given);
        Expression answer = HasAnswer ? Expression.Convert(call, typeof(object)) : Expression.Block(call, Expression.Constant(null));
        return Expression.Lambda<Func<PnxControl, long, long, int, object?>>(answer, control, keyVar, key, row).Compile();
    }

    /// <summary>The types that a method can return, besides void.</summary>
    static Type[] AnswersTo(Service service) => service switch
    {
        Service.Onxxx or Service.Tip => [typeof(string), typeof(ControlContent)],
        Service.CanClick or Service.Takes or Service.Held or Service.MayChoose => [typeof(bool)],
        Service.Rows => [typeof(RowKeys), typeof(IReadOnlyList<long>)],
        _ => [],
    };
}
