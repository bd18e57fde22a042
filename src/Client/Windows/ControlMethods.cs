using System.Linq.Expressions;
using System.Reflection;
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>What a method of a window's code does for a control; the method's name begins with it.</summary>
enum Service
{
    /// <summary><c>ButtonClicked_5201_BTN_Plus</c>: what a click does.</summary>
    ButtonClicked,
    /// <summary><c>SpecialButtonClicked_5153_BTN_Confirm</c>: what it does instead where the platform checks what players type.</summary>
    SpecialButtonClicked,
    /// <summary><c>Onxxx_5133_LBL_Gold</c>: what a control shows.</summary>
    Onxxx,
    /// <summary><c>CanClick_5554_BTN_Equip</c>: whether a button can be used now, for example because something is chosen for it.</summary>
    CanClick,
    /// <summary><c>Rows_5260_LST_MaillList</c>: which rows a list has.</summary>
    Rows,
    /// <summary><c>Shown_5260_LST_MaillList</c>: a row or cell came into view, and gets its colours and marks.</summary>
    Shown,
    /// <summary><c>Closed_5577_WIN_TradeRegistration</c>: what happens when a window closes; not when it ends with its scene.</summary>
    Closed,
    /// <summary><c>Enabled_5554_WIN_Troops</c>: a window can be used again after something else had the player's attention.</summary>
    Enabled,
    /// <summary>
    /// <c>Clicked_5202_TXT_Gear</c>: a row or cell has been chosen, by a click, by a key or by the code; in a list without choice it was clicked.
    /// For a control that is neither list nor button: what a click does.
    /// </summary>
    Clicked,
    /// <summary><c>Touched_5202_TXT_Gear</c>: the player has clicked something in a row or cell, whether that changes the choice or not.</summary>
    Touched,
    /// <summary><c>DoubleClicked_5202_TXT_Gear</c>: what a double click or a right click does.</summary>
    DoubleClicked,
    /// <summary><c>Held_5202_TXT_Gear</c>: what goes on each half second while the right button is held on a row or cell, until it says no.</summary>
    Held,
    /// <summary><c>MayChoose_5202_TXT_Gear</c>: whether a click may choose or free a row or cell. Without it every one may.</summary>
    MayChoose,
    /// <summary><c>Unselected_5554_TXT_General</c>: a row or cell is no longer chosen.</summary>
    Unselected,
    /// <summary>
    /// <c>Over_5562_BTN_CityProperty</c>: the pointer comes to a control, also to a disabled one, or to a row or cell. It replaces
    /// the tooltip that the tables name.
    /// </summary>
    Over,
    /// <summary><c>Out_5562_BTN_CityProperty</c>: the pointer leaves it. Its tooltips are closed already.</summary>
    Out,
    /// <summary><c>Tip_5142_BTN_CWar</c>: what the pointer is told about a control, in place of the text in the table "Description".</summary>
    Tip,
    /// <summary><c>Lifted_5202_TXT_Gear</c>: somebody has begun to carry away what lies in a control, row or cell.</summary>
    Lifted,
    /// <summary>
    /// <c>Takes_5554_PIC_Weapon</c>: whether something that is carried fits here, or into this place of a list, which then lights up.
    /// Without it everything does.
    /// </summary>
    Takes,
    /// <summary><c>Dropped_5554_PIC_Weapon</c>: what happens when something is let go here.</summary>
    Dropped,
    /// <summary><c>Changed_5381_TXF_InputText</c>: a field, toggle, slider or list has a new value.</summary>
    Changed,
    /// <summary><c>Entered_5516_TXF_Search</c>: Enter was pressed in a field.</summary>
    Entered,
}

/// <summary>
/// Finds the methods that serve controls by their names. A method takes what it needs, in this order: the control (in its own
/// type), the key var, the key (the first of two whole numbers is the var), and the row as an <c>int</c>.
/// </summary>
static class ControlMethods
{
    static readonly Lazy<Dictionary<(Service, string), ControlMethod>> All = new(Read);

    public static ControlMethod? Find(Service service, string control) => All.Value.GetValueOrDefault((service, control));

    /// <summary>Reads all methods now, and fails if there is one that could never serve.</summary>
    public static void Check() => _ = All.Value;

    /// <summary>The name of every control that somebody serves, with what, and the method.</summary>
    public static IEnumerable<(Service Service, string Control, ControlMethod Method)> Served => All.Value.Select(one => (one.Key.Item1, one.Key.Item2, one.Value));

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
    /// <summary>Whoever is called more often, such as for each row of a list, is worth a way that packs no numbers into objects.</summary>
    const int CallsUntilWorth = 100;

    readonly MethodInfo method;
    readonly MethodInvoker invoker;
    readonly ParameterInfo[] parameters;
    readonly int numbers;
    Func<PnxControl, long, long, int, object?>? shortWay;
    Func<object?>? owner;
    int calls;

    /// <exception cref="InvalidOperationException">The method wants or answers what nobody can give or use.</exception>
    public ControlMethod(Service service, MethodInfo method)
    {
        (this.method, invoker, parameters) = (method, MethodInvoker.Create(method), method.GetParameters());
        var types = parameters.Select(parameter => parameter.ParameterType).ToArray();
        numbers = types.Count(type => type == typeof(long));
        var places = types.Select(type => type.IsAssignableTo(typeof(PnxControl)) ? 0 : type == typeof(long) ? 1 : type == typeof(int) ? 2 : -1).ToArray();
        if (numbers > 2 || places.Contains(-1) || !places.SequenceEqual(places.Order())
            || places.Count(place => place != 1) != places.Where(place => place != 1).Distinct().Count())
            throw new InvalidOperationException($"{method.Name} can take the control, the key var, the key and the row, in this order, and nothing else.");
        if (HasAnswer && !IsWanted(service, method.ReturnType))
            throw new InvalidOperationException($"{method.Name} answers with a {method.ReturnType.Name}, which nobody can show.");
    }

    public string Name => method.Name;

    /// <summary>Whether the method serves other controls than the one in its own name, which may then be no control's.</summary>
    public bool ServesOthers => method.IsDefined(typeof(ServesAttribute));

    public bool HasAnswer => method.ReturnType != typeof(void);

    public object? Call(PnxControl control, long keyVar, long key, int row = 0)
    {
        if (shortWay is null && ++calls > CallsUntilWorth)
            shortWay = MakeShortWay();
        owner ??= Handlers.OwnerOf(method);
        var number = numbers;
        var answer = shortWay != null ? shortWay(control, keyVar, key, row) : parameters.Length switch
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

    Func<PnxControl, long, long, int, object?> MakeShortWay()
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

    static bool IsWanted(Service service, Type answer) => service switch
    {
        Service.Onxxx or Service.Tip => answer == typeof(string) || answer == typeof(ControlContent),
        Service.CanClick or Service.Takes or Service.Held or Service.MayChoose => answer == typeof(bool),
        Service.Rows => answer == typeof(RowKeys) || answer.IsAssignableTo(typeof(IReadOnlyList<long>)),
        _ => false,
    };
}
