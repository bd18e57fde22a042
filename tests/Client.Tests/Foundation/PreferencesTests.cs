/*
 * Checks that Preferences writes each value to its file at once, survives files it cannot read or
 * write, and keeps the settings of accounts apart. The file tests work in a temporary folder that
 * is made for each test and deleted by Dispose.
 */
using Larkon.Engine;
using Larkon.Shared;

namespace Larkon.Client.Tests;

public sealed class PreferencesTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("larkon-").FullName;

    /// <summary>
    /// Nothing creates the Larkon folder beforehand, so saving has to create it.
    /// </summary>
    string Saved => Path.Combine(folder, "Larkon", "preferences.json");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void A_value_outlives_the_program_as_soon_as_it_is_set()
    {
        var first = new Preferences(Saved) { ["ID"] = "anna" };
        var second = new Preferences(Saved) { ["DName7"] = "Crypt \"3\"\n" };
        // The first instance was loaded before DName7 was written. Both values must survive, so
        // saving may not simply overwrite the file with what this instance knows.
        first["ID"] = "bert";

        var next = new Preferences(Saved);
        Assert.Equal(("bert", "Crypt \"3\"\n", ""), (next["ID"], next["DName7"], next["DName8"]));
        // A single file means that no temporary file stays behind after saving.
        Assert.Single(Directory.GetFiles(Path.GetDirectoryName(Saved)!));
    }

    [Fact]
    public void A_broken_file_or_a_full_disk_stops_nobody()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Saved)!);
        File.WriteAllText(Saved, "{ \"ID\": ");
        Assert.Equal("", new Preferences(Saved)["ID"]);

        // A path below a regular file cannot be created, yet the value stays readable in memory.
        var nowhere = new Preferences(Path.Combine(Saved, "below-a-file")) { ["ID"] = "anna" };
        Assert.Equal("anna", nowhere["ID"]);

        Directory.CreateDirectory(Path.Combine(folder, "taken"));
        _ = new Preferences(Path.Combine(folder, "taken")) { ["ID"] = "anna" };
        Assert.Empty(Directory.GetFiles(folder)); // no part of a file is left either
    }

    [Fact]
    public void Each_account_has_settings_of_its_own()
    {
        using var game = new Game();
        var own = PlayerPrefsInfo.Instance;
        GlobalVar.Instance.UpdateMyVarOne(VarTypeDef.VTD_AID, 7);
        (own.DungeonName, own.AutoBattleOptionInDungeon) = ("Crypt", true);
        GlobalVar.Instance.UpdateMyVarOne(VarTypeDef.VTD_AID, 8);

        Assert.Equal(("", false), (own.DungeonName, own.AutoBattleOptionInDungeon));
        // The account number is part of the key: DungeonName of account 7 is stored as DName7.
        Assert.Equal("Crypt", Preferences.Instance["DName7"]);
    }
}
