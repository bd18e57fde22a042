/*
 * Checks the link between controls and the methods that serve them, which is made by name and
 * signature. Two tests go through the shipped game: one looks up a control for the names served,
 * the other looks for help behind question marks. The third hands unsuitable methods to
 * ControlMethod and expects it to refuse them with the reason.
 */
using Larkon.Engine;
using ZPGUIManager;

namespace Larkon.Client.Tests;

/// <summary>Methods find their controls by name, so a wrong name or parameter would cause no error.</summary>
public sealed class ControlMethodTests
{
    [Fact]
    public void Every_served_name_is_that_of_a_control()
    {
        using var shipped = new ShippedGame();
        var unknown = from one in ControlMethods.Served
                      where !one.Method.ServesOthers || !one.Method.Name.EndsWith("_" + one.Control)
                      let name = one.Control.Replace("$", "")
                      where !shipped.HasControl(name) && !shipped.HasControl(name.TrimEnd("0123456789".ToCharArray()))
                      select $"{one.Method.Name} serves {one.Control}, which there is not.";
        Assert.False(unknown.Any(), string.Join('\n', unknown));
    }

    [Fact]
    public void Every_question_mark_explains_something()
    {
        using var shipped = new ShippedGame();
        var marks = 0;
        foreach (var path in shipped.Windows)
        {
            shipped.Place = path;
            foreach (var mark in (shipped.Game.Templates.TryBuild(path)?.AllBelow<PnxBox>() ?? []).Where(box => box.Image?.Name.EndsWith("icons/unknown") == true))
            {
                marks++;
                if (!GUIManager.Instance.HasSomethingToTell(mark.Name))
                    shipped.Fault($"{mark.Name} tells nothing");
            }
        }
        // Guards the test itself: if the icon were renamed, the loop would find no marks and pass
        // without checking anything.
        Assert.True(marks > 20);
    }

    /// <summary>
    /// Each row breaks one rule: a number where text is needed, a result after a click, a text as
    /// key, and a row placed before the key.
    /// </summary>
    [Theory]
    [InlineData(nameof(Service.Onxxx), nameof(Wrong.A_number_as_text), "can return System.String, ")]
    [InlineData(nameof(Service.ButtonClicked), nameof(Wrong.A_text_after_a_click), "can return System.Void.")]
    [InlineData(nameof(Service.Onxxx), nameof(Wrong.A_text_as_key), "can take the control")]
    [InlineData(nameof(Service.Shown), nameof(Wrong.The_row_before_the_key), "can take the control")]
    public void A_method_that_nobody_can_call_is_refused(string service, string method, string because) =>
        Assert.Contains(because, Assert.Throws<InvalidOperationException>(() =>
            new ControlMethod(Enum.Parse<Service>(service), typeof(Wrong).GetMethod(method)!)).Message);

    /// <summary>
    /// Nobody runs these methods; their signatures are what counts. They must be public, because
    /// GetMethod with a name alone finds no others.
    /// </summary>
    static class Wrong
    {
        public static long A_number_as_text(long key) => key;

        public static string A_text_after_a_click() => "";

        public static void A_text_as_key(string key) => _ = key;

        public static void The_row_before_the_key(int row, long key) => _ = row + key;
    }
}
