/*
 * Builds a letter from the choices in drop-down lists. Offer fills the lists, and a change in
 * country, skill or grade refills the letter's group, for which the letter's method reads the
 * captions again. The choices are kept only in the lists themselves.
 */
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Sample: drop-down lists whose selections appear in a text.</summary>
sealed class SampleChoices : WindowCode<SampleChoices>
{
    static void Onxxx_9004_DDL_Country(PnxDropDownList list) => Offer(list, "Anywhere", "Kiln", "Reed", "Yoke", "The isles");

    static void Onxxx_9004_DDL_Skill(PnxDropDownList list) => Offer(list,
        "Anything", "Riding", "Soup", "Arrows", "Fine print", "Maps", "Bandages", "Catapults", "Silence", "Cows", "Bridges", "Small talk");

    static void Onxxx_9004_DDL_Grade(PnxDropDownList list) => Offer(list, "Anybody", "A captain", "A general", "A living legend");

    static void Onxxx_9004_DDL_Road(PnxDropDownList list) => Offer(list, "The coast road", "The Weir", "Old Marches", "Somebody's fields");

    [Serves("9004_DDL_Skill", "9004_DDL_Grade")]
    static void Changed_9004_DDL_Country(PnxDropDownList list) => UpdateContentsGroup(list.ParentWindow, "9004_GRP_Letter");

    static void ButtonClicked_9004_BTN_Sign(PnxButton button) =>
        button.ParentWindow?.Text = $"A guest for {button.ParentWindow.GetControl("9004_TXF_Sign")?.Text}";

    static void ButtonClicked_9004_BTN_Send(PnxButton button) => button.Text = "Sent";

    /// <summary>
    /// "A captain", "Kiln" and "Riding" give "looking for a captain from Kiln who is good at
    /// riding". "Anywhere" needs its own case, as "from Anywhere" would keep the capital.
    /// </summary>
    static string Onxxx_9004_LBL_Letter(PnxLabel label)
    {
        var (grade, country, skill) = (Chosen("Grade"), Chosen("Country"), Chosen("Skill"));
        return $"Dear sir or madam, we are looking for {grade.ToLowerInvariant()} {(country == "Anywhere" ? "from anywhere" : "from " + country)} "
            + $"who is good at {skill.ToLowerInvariant()}. There is a bed, and most of a roof.";

        string Chosen(string name) => label.ParentWindow?.GetControlByType<PnxDropDownList>("9004_DDL_" + name)?.GetSelectedCaption() ?? "";
    }

    /// <summary>
    /// Adds the entries with their positions as keys and selects the first. A list that already has
    /// items is left alone, so filling the window again doesn't undo the player's choice.
    /// </summary>
    public static void Offer(PnxDropDownList list, params string[] entries)
    {
        if (list.Items.Count > 0)
            return;
        for (var i = 0; i < entries.Length; i++)
            list.AddItem(i, entries[i]).Selected = i == 0;
    }
}
