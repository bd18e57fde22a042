/*
 * Asks the objects that hold the player's state their public, value-returning methods through
 * reflection, and fails as soon as one of them throws. The test does this in three situations: at
 * the login screen, in the castle with ids that exist, and after records full of extreme values
 * have gone through PacketRouter. AskAll gathers the objects and their methods, and Argument makes
 * a value for each parameter. The state is reached through singletons, so the TestGame has to be
 * started before the first question and is disposed after the test.
 */
using System.Collections;
using System.Reflection;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>
/// Windows can ask the player's state for anything: before the data has arrived, after that, about objects that don't exist, and about records that make no
/// sense. Every call has to return something.
/// </summary>
public sealed class QuestionTests : IDisposable
{
    const long Strange = 31;

    /// <summary>
    /// Methods whose names begin like this are left out although they return something; they are
    /// taken for deeds, not questions.
    /// </summary>
    static readonly string[] Deeds = ["Add", "Delete"];

    /// <summary>
    /// Each row holds the var that names the record's key, the first var of its range and the end
    /// of the range. The end itself is not sent, because the range below is counted as last minus
    /// first.
    /// </summary>
    static readonly (long Kind, long First, long Last)[] Kinds =
    [
        (_FIN_PC_ID, _FIN_PC_START, _FIN_PC_END), (_FIN_GLOBAL_START, _FIN_GLOBAL_START, _FIN_GLOVAR_END),
        (_FIN_NAT_ID, _FIN_NAT_START, _FIN_NAT_END), (_FIN_CMD_ID, _FIN_CMD_START, _FIN_CMD_END),
        (_FIN_ITEM_ID, _FIN_ITEM_START, _FIN_ITEM_END), (_FIN_TROOPS_POS_ID, _FIN_TROOPS_START, _FIN_TROOPS_END),
        (_FIN_POS_UNIQID, _FIN_POS_START, _FIN_POS_END), (_FIN_PC_BLD_ID, _FIN_PC_BLD_START, _FIN_PC_BLD_END),
        (_FIN_COMMAND_ID, _FIN_COMMAND_START, _FIN_COMMAND_END), (_FIN_QUESTING_ID, _FIN_QUESTING_START, _FIN_QUESTING_END),
        (_FIN_QUESTCOM_ID, _FIN_QUESTCOM_START, _FIN_QUESTCOM_END), (_FIN_PBUF_ID, _FIN_PBUF_START, _FIN_PBUF_END),
        (_FIN_HALIDOM_ID, _FIN_HALIDOM_START, _FIN_HALIDOM_END), (_FIN_REPUTE_ID, _FIN_REPUTE_START, _FIN_REPUTE_END),
    ];

    readonly TestGame game = TestGame.Started();

    static CSPlayer Player => CSPlayer.Instance;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_question_has_an_answer()
    {
        game.Until(() => game.Sees("5152_BTN_Select"));
        AskAll(0, -1, long.MaxValue, long.MinValue);

        CSSecuritySocketPolicy.Instance.QuickLoginServerID = 1;
        CSLoginConnector.Instance.LogIn("corunne", "lamplight");
        game.Until(() => game.Sees("5133_LBL_Silver"));
        // These ids need a nation that already has an item and a formation, so they can be read
        // only after the castle has appeared.
        var (item, formation) = (Player.MyNation!.Items[0], Player.MyNation.Formations.Keys[0]);
        AskAll(0, 1, -1, long.MaxValue, Player.LeaderCommander, item.EID, item.ID, formation);

        foreach (var value in (long[])[0, -1, long.MaxValue, long.MinValue])
        {
            foreach (var (kind, first, last) in Kinds)
            {
                // Every var of the range gets the same value: a range from 100 to 103 would give
                // 100, 101 and 102.
                VarDataPair[] fields = [.. Enumerable.Range((int)first, (int)(last - first)).Select(var => new VarDataPair(var, value))];
                // Records of the player and the globals are their own category with key 0; the
                // other kinds are filed under nation 1.
                var category = kind is _FIN_PC_ID or _FIN_GLOBAL_START ? new VarDataPair(kind, 0) : new VarDataPair(_FIN_NAT_ID, 1);
                PacketRouter.Instance.OnRecord(new CategoryRecord(category, new VarDataPair(kind, Strange), fields, 0));
            }
            AskAll(0, 1, Strange, value);
        }
    }

    static void AskAll(params long[] numbers)
    {
        var own = Player.GetPlayerInfo(0);
        // Some of these may be null, before the login for instance. OfType drops the nulls below.
        object?[] state =
        [
            Player, own, GlobalInfo.Instance, CSUsersInfo.Instance, LotteryInfoManager.Instance, own.MyNation,
            own.GetCommander(Player.LeaderCommander), own.GetCommander(Strange), own.MyNation?.UserCommands[Strange],
        ];
        foreach (var one in state.OfType<object>())
        {
            // Getters of properties are methods too and get asked. DeclaredOnly keeps inherited
            // methods out.
            var questions = one.GetType().GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly)
                .Where(method => method.ReturnType != typeof(void) && !Array.Exists(Deeds, deed => method.Name.StartsWith(deed, StringComparison.Ordinal)));
            foreach (var question in questions)
            {
                foreach (var number in numbers)
                {
                    object?[] arguments = [.. question.GetParameters().Select(parameter => Argument(parameter.ParameterType, number))];
                    // A lazy sequence runs its body only when it is walked, so Count is what
                    // brings its exceptions out.
                    var failure = Record.Exception(() => (question.Invoke(one, arguments) as IEnumerable)?.Cast<object>().Count());
                    Assert.True(failure is null, $"{one.GetType().Name}.{question.Name}({number}): {failure?.InnerException}");
                }
            }
        }
    }

    /// <summary>
    /// The number is bent to fit the parameter: long.MaxValue becomes 2147483647 for an int and its
    /// digits for a string. Enums are value types as well, so they have to be tested before the
    /// general case.
    /// </summary>
    static object? Argument(Type type, long number) =>
        type == typeof(long) ? number
        : type == typeof(int) ? (int)Math.Clamp(number, int.MinValue, int.MaxValue)
        : type == typeof(string) ? $"{number}"
        : type == typeof(Commander) ? Player.GetCommander(number) ?? new Commander()
        : type.IsEnum ? Enum.ToObject(type, number)
        : type.IsValueType ? Activator.CreateInstance(type)
        : null;
}
