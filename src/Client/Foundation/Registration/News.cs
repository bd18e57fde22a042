using System.Linq.Expressions;

namespace Larkon.Client;

/// <summary>
/// Runs at once when the lower folders tell that something has happened: <c>[On&lt;TroopFell&gt;] static void Lay(TroopFell news)</c>.
/// The method takes the news, or nothing. A search for the type finds who tells of it and who listens.
/// </summary>
public sealed class OnAttribute<T>() : NewsListenerAttribute(typeof(T)) where T : class;

/// <summary>What all listeners have in common, whatever they listen to.</summary>
public abstract class NewsListenerAttribute(Type news) : HandlerAttribute(news)
{
    public override bool Gives(Type parameter) => parameter == news;
}

/// <summary>
/// Carries what happens from those who know it to those who show it. A kind of news is a record of its own that holds what it is
/// about; whoever tells it knows none of the listeners, and does the same if there are none.
/// </summary>
public static class News
{
    static readonly Lazy<HandlerTable<Type, Action<object>>> Listeners = new(() =>
        new HandlerTable<Type, Action<object>>("news").With<NewsListenerAttribute>(Handlers.In(typeof(News).Assembly), method =>
        {
            var news = Expression.Parameter(typeof(object));
            return Handlers.Bind<Action<object>>(method, news, parameter => Expression.Convert(news, parameter.ParameterType));
        }));

    public static void Tell(object news)
    {
        try
        {
            Listeners.Value.Find(news.GetType())?.Invoke(news);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"[NEWS] {news.GetType().Name}");
        }
    }
}
