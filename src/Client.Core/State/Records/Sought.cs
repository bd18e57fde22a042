using System.Reflection;

namespace Larkon.Client;

/// <summary>The kinds of records that features keep themselves and other code can look up by id.</summary>
public enum Sought
{
    /// <summary>A commander in a letter or at the trading post.</summary>
    Commander,

    /// <summary>An item in a letter or at the trading post.</summary>
    Item,

    /// <summary>The item of an offer at the trading post. The id is that of the offer.</summary>
    TradeItem,

    /// <summary>The current battle. The id is ignored.</summary>
    Battle,

    BattleObject,

    /// <summary>A buff of the commander who is shown on the left.</summary>
    LeftBattleBuff,

    RightBattleBuff,
}

/// <summary>
/// Finds records for <see cref="Elsewhere"/>. The method takes an id and returns the record or null. Several methods can serve the same kind.
/// </summary>
public sealed class FindsAttribute(Sought kind) : HandlerAttribute(kind)
{
    public override bool IsQuestion => true;

    public override bool Wants(Type answer) => answer.IsAssignableTo(typeof(InventoryBase));
}

/// <summary>Looks up a record in all features, with their <see cref="FindsAttribute"/> methods.</summary>
static class Elsewhere
{
    static readonly Lazy<HandlerTable<Sought, Func<long[], InventoryBase?>[]>> Own = new(() =>
        new HandlerTable<Sought, Func<long[], InventoryBase?>[]>("search for a record")
            .With<FindsAttribute>(Handlers.OfClient, Bind, (first, second) => [.. first, .. second], joinsAnswers: true));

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
