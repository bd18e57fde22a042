/*
 * Checks two rules for new names: NameRules decides whether a name may be used, and NameLook
 * whether two names look alike to a reader. The first needs the game's tables, which are taken
 * once from a realm and shared by the cases; the second compares just the two texts.
 */
using Larkon.Shared;

namespace Larkon.Client.Tests;

/// <summary>Names that look like another one are refused.</summary>
public sealed class NameTests
{
    static readonly GameTables Tables = RealmTables();

    static GameTables RealmTables()
    {
        using var realm = new TestRealm();
        return realm.Look(world => world.Tables);
    }

    /// <summary>
    /// Kanji and kana together pass as one script, as Japanese needs both. Accented letters pass as
    /// single characters, but not as a letter with a separate combining mark.
    /// </summary>
    [Theory]
    [InlineData("Arden2", true)]
    [InlineData("Jürgen", true)]
    [InlineData("Weiß", true)]
    [InlineData("Łukasz", true)]
    [InlineData("Ярослав", true)]
    [InlineData("Ελένη", true)]
    [InlineData("등불", true)]
    [InlineData("灯りの城", true)]
    [InlineData("Ard\u0435n", false)] // a Cyrillic letter
    [InlineData("Ar\u200Bden", false)]
    [InlineData("Arden\uFE0F", false)]
    [InlineData("Arde\u0301n", false)]
    [InlineData("\u3164", false)] // a blank that counts as a letter
    [InlineData("\uFF21rden", false)]
    [InlineData("Arden\u00B2", false)]
    [InlineData("", false)]
    [InlineData(" ", false)]
    public void New_names_are_of_one_script_and_can_be_seen(string name, bool isAllowed) => Assert.Equal(isAllowed, NameRules.IsAllowed(Tables, name));

    [Theory]
    [InlineData("Arden", "ARDEN", true)]
    [InlineData("Iris", "lris", true)]
    [InlineData("Oruna", "0runa", true)]
    [InlineData("Arden", "Ardẹn", true)]
    [InlineData("Сосо", "Coco", true)]
    [InlineData("Corna", "Coma", true)]
    [InlineData("ロク", "口ク", true)]
    [InlineData("Ian", "Lan", false)]
    [InlineData("Arden", "Ardon", false)]
    public void Names_that_look_the_same_are_one(string one, string other, bool areAlike) => Assert.Equal(areAlike, NameLook.AreAlike(one, other));
}
