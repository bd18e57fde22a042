using System.Linq.Expressions;

namespace Larkon.Client;

/// <summary>
/// Marks a method that is called when news of this type is told: <c>[On&lt;TroopFell&gt;] static void Fall(TroopFell
/// news)</c>. It takes the news or nothing. To find who tells the news and who listens, search for the type.
/// </summary>
public sealed class OnAttribute<T>() : NewsListenerAttribute(typeof(T)) where T : class;

/// <summary>The base of <see cref="OnAttribute{T}"/> for all types of news.</summary>
public abstract class NewsListenerAttribute(Type news) : HandlerAttribute(news)
{
    public override bool Gives(Type parameter) => parameter == news;
}

/// <summary>
/// Tells the upper layers of the client what has happened in the lower ones, without a
/// reference to them. Each kind of news is a record with the details. It needs no listeners.
/// </summary>
public static class News
{
    static readonly Lazy<HandlerTable<Type, Action<object>>> Listeners = new(() =>
        new HandlerTable<Type, Action<object>>("news").With<NewsListenerAttribute>(Handlers.OfClient, method =>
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
