using System.Reflection;

namespace Larkon.Client;

/// <summary>Records that features keep for themselves, and that others look for by id.</summary>
public enum Sought
{
    /// <summary>A commander in a letter or on the market.</summary>
    Commander,

    /// <summary>An item in a letter or on the market.</summary>
    Item,

    /// <summary>The item in an entry of the market.</summary>
    TradeItem,

    /// <summary>The present battle; the id does not matter.</summary>
    Battle,

    BattleObject,

    /// <summary>A buff of the commander who fights on the left.</summary>
    LeftBattleBuff,

    RightBattleBuff,
}

/// <summary>
/// Finds records of a kind for others. The method takes an id and returns the record or none. Several may look for one kind.
/// </summary>
public sealed class FindsAttribute(Sought kind) : HandlerAttribute(kind)
{
    public override bool IsQuestion => true;

    public override bool Wants(Type answer) => answer.IsAssignableTo(typeof(InventoryBase));
}

/// <summary>Looks for a record wherever a feature may keep it.</summary>
static class Elsewhere
{
    static readonly Lazy<HandlerTable<Sought, Func<long[], InventoryBase?>[]>> Own = new(() =>
        new HandlerTable<Sought, Func<long[], InventoryBase?>[]>("search for a record")
            .With<FindsAttribute>(Handlers.In(typeof(Elsewhere).Assembly), Bind, (first, second) => [.. first, .. second], joinsAnswers: true));

    public static InventoryBase? Find(Sought kind, long id)
    {
        foreach (var find in Own.Value.Find(kind) ?? [])
        {
            if (find([id]) is { } found)
                return found;
        }
        return null;
    }

    static Func<long[], InventoryBase?>[] Bind(MethodInfo method) => [Handlers.BindNumbers<Func<long[], InventoryBase?>>(method)];
}
