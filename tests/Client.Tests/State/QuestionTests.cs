using System.Reflection;
using Larkon.Shared;

namespace Larkon.Client.Tests;

/// <summary>Windows ask the player's state whatever they like, before it came in, with it, and about things that there are not.</summary>
public sealed class QuestionTests : IDisposable
{
    static readonly string[] Deeds = ["Add", "Delete", "Request", "Pop", "Find_New"];

    readonly TestGame game = TestGame.Started();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_question_has_an_answer()
    {
        game.Until(() => game.Sees("5152_BTN_Select"));
        AskAll(0, -1, long.MaxValue, long.MinValue);
        CSSecuritySocketPolicy.Instance.QuickLoginServerID = 1;
        CSLoginConnector.Instance.LogIn("corunne", "lamplight");
        game.Until(() => game.Sees("5133_LBL_Silver"));
        var nation = CSPlayer.Instance.MyNation!;
        AskAll(0, 1, -1, long.MaxValue, CSPlayer.Instance.LeaderCommander, nation.Items[0].EID, nation.Items[0].ID, nation.Formations.Keys[0]);
    }

    static void AskAll(params long[] numbers)
    {
        var player = CSPlayer.Instance;
        var own = player.GetPlayerInfo(0);
        object?[] all =
        [
            player, own, GlobalInfo.Instance, CSUsersInfo.Instance, LotteryInfoManager.Instance, own.MyNation, player.GetCommander(player.LeaderCommander),
            own.MyNation?.UserCommands.FirstOrDefault().Value,
        ];
        var failures = new List<string>();
        foreach (var one in all.OfType<object>())
        {
            foreach (var method in one.GetType().GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly))
            {
                if (method.ReturnType == typeof(void) || method.IsGenericMethod || Array.Exists(Deeds, deed => method.Name.StartsWith(deed, StringComparison.Ordinal)))
                    continue;
                foreach (var number in numbers)
                {
                    try
                    {
                        var answer = method.Invoke(one, [.. method.GetParameters().Select(parameter => Argument(parameter.ParameterType, number))]);
                        if (answer is System.Collections.IEnumerable list)
                            list.Cast<object>().Count();
                    }
                    catch (Exception failure)
                    {
                        failures.Add($"{one.GetType().Name}.{method.Name}({number}): {failure.InnerException ?? failure}");
                    }
                }
            }
        }
        Assert.Empty(failures);
    }

    static object? Argument(Type type, long number) =>
        type.IsByRef ? null
        : type == typeof(string) ? $"{number}"
        : type == typeof(Commander) ? CSPlayer.Instance.GetCommander(CSPlayer.Instance.LeaderCommander) ?? new Commander()
        : type.IsEnum ? Enum.ToObject(type, number)
        : type == typeof(long) ? number
        : type == typeof(int) ? (int)Math.Clamp(number, int.MinValue, int.MaxValue)
        : type.IsValueType ? Activator.CreateInstance(type)
        : null;
}
