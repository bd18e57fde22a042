/*
 * Looks up what tables, sprites, effects and source code refer to, and reports what is missing.
 * Tables are checked by the kind that the list of columns gives to each column. Source code is
 * read as plain text, and regular expressions pick out the literals and numbers that look like
 * paths, controls, messages or text ids. Each test sets Place before it checks something, because
 * Fault puts it in front of the report. Nothing fails at once: disposing the ShippedGame at the
 * end of a test fails it with the collected faults.
 */
using System.Text.RegularExpressions;
using Larkon.Engine;
using Larkon.Shared;
using ZPGUIManager;

namespace Larkon.Client.Tests;

/// <summary>Checks that everything exists to which tables and code refer.</summary>
public partial class ReferenceTests
{
    [Fact]
    public void Every_row_text_picture_sound_and_sprite_that_a_table_names_is_there()
    {
        using var shipped = new ShippedGame();
        var sprites = new CSVStream("sprites", shipped.Game.Assets.Text("Img/sprites")!);
        foreach (var (table, column, kind) in ShippedGame.Columns)
        {
            // The first word is the kind, the others are its arguments: "row Item" gives "row" and
            // ["Item"], and a kind such as "picture" can have several path patterns.
            var (what, where) = kind.Split(' ') is [var first, .. var rest] ? (first, rest) : (kind, []);
            foreach (var row in shipped.Parser.Tables.Rows(table))
            {
                shipped.Place = $"{table} {row.Key}, {column}";
                var cell = row.Text(column) ?? "";
                bool All(Func<string, bool> isThere) => where.All(path => isThere(path.Replace("*", cell)));
                // A cell "-" means that there is nothing to check, whatever the kind. Some kinds
                // have a further value for nothing: "row" accepts numbers below 1, and "string"
                // accepts "0". A "control" cell is only looked up if it has the form of a
                // control's name. Kinds without a case of their own just need a cell that isn't
                // empty.
                var isThere = cell is "-" || what switch
                {
                    "number" => long.TryParse(cell, out _),
                    "row" => row.Number(column) < 1 || HasRow(shipped, where[0], cell),
                    "string" => cell is "0" || HasRow(shipped, "String", cell),
                    "picture" => All(path => shipped.Game.Assets.Has(AssetKind.Texture, path)),
                    "template" => All(path => shipped.Game.Assets.Has(AssetKind.Template, path)),
                    "window" => shipped.Game.Assets.Has(AssetKind.Template, cell) || shipped.HasControl(cell),
                    "effect" => EffectFactory.Instance.Score.ContainsKey(cell),
                    "sound" => shipped.Game.Assets.Has(AssetKind.Sound, cell),
                    "talk" => HasTalk(shipped, cell),
                    "control" => !Control().IsMatch(cell) || shipped.HasControl(cell),
                    "menu" => BuildingMenu.Openers.Value.Find(cell) != null,
                    "sprite" => sprites.GetStringData(cell, "picture") != null,
                    _ => cell.Length > 0,
                };
                if (!isThere)
                    shipped.Fault($"there is no {what} {cell}");
            }
        }
        foreach (var sprite in sprites.Rows)
        {
            shipped.Place = sprite.Key;
            // Sprites with cloth in the colours of a country have a picture for each country.
            var country = sprite.Text("cloth") switch { "-" => "", "own" => "-1", var one => "-" + one };
            // With the cloth "3", the picture "figures/a" becomes "figures/a-3". For "own" the
            // suffix is "-1", so only that one picture is looked up.
            var picture = sprite.Text("picture") + country;
            if (!shipped.Game.Assets.Has(AssetKind.Texture, "Img/" + picture))
                shipped.Fault($"there is no picture {picture}");
            else if (picture.Split('/')[0] is "figures" or "buildings" && SpriteSheets.Instance.Find(picture) is null)
                shipped.Fault($"nothing tells what lies where in {picture}");
        }
    }

    [Fact]
    public void Every_effect_of_the_score_has_its_pictures_and_sounds()
    {
        using var shipped = new ShippedGame();
        foreach (var (effect, parts) in EffectFactory.Instance.Score)
        {
            shipped.Place = effect;
            foreach (var part in parts)
            {
                // A sound may exist under its own name or with "_01" behind it. A picture may be a
                // file of its own or lie in a sprite sheet, where "-1" is the first one asked for.
                var isThere = part.Way == EffectWay.Sound
                    ? shipped.Game.Assets.Has(AssetKind.Sound, "Sound/" + part.Picture) || shipped.Game.Assets.Has(AssetKind.Sound, $"Sound/{part.Picture}_01")
                    : shipped.Game.Assets.Has(AssetKind.Texture, "Img/" + part.Picture) || SpriteSheets.Instance.Find(part.Picture + "-1") != null;
                if (!isThere)
                    shipped.Fault($"there is no {part.Way} {part.Picture}");
            }
        }
    }

    [Fact]
    public void Every_row_message_text_and_picture_that_the_code_names_is_there()
    {
        using var shipped = new ShippedGame();
        // The beginnings of the message ids, up to the first underscore. A literal that looks like
        // a message but has none of these beginnings is taken for something else and not reported.
        var kinds = shipped.Parser.Tables["MsgSystem"]!.tablekeyList.Select(id => id.Split('_')[0]).ToHashSet();
        foreach (var file in ShippedGame.Sources)
        {
            shipped.Place = Path.GetFileName(file);
            var source = File.ReadAllText(file);
            foreach (var name in Literal().Matches(source).Select(literal => literal.Groups[1].Value))
            {
                // Control matches only up to the last letter, so "12_LBL_Row_01" is looked up as
                // "12_LBL_Row", and any control that begins like this will do.
                if ((Asset().IsMatch(name) && !HasAsset(shipped, name)) || (Control().Match(name) is { Success: true, Value: var control } && !shipped.HasControls(control)))
                    shipped.Fault($"there is no {name}");
                if (Message().IsMatch(name) && kinds.Contains(name.Split('_')[0]) && !HasRow(shipped, "MsgSystem", name))
                    shipped.Fault($"there is no message {name}");
            }
            // This searches the whole source and not only its literals, because code mostly has
            // text ids as plain numbers.
            foreach (Match text in Text().Matches(source))
            {
                if (!HasRow(shipped, "String", text.Value))
                    shipped.Fault($"there is no text {text.Value}");
            }
        }
        foreach (var constant in typeof(GameConstants).GetFields())
        {
            shipped.Place = constant.Name;
            // The value is only read if the name of the constant points to a table, so other
            // fields are passed over.
            if (TableOf(constant.Name) is { } table && !HasRow(shipped, table, $"{constant.GetRawConstantValue()}"))
                shipped.Fault($"{table} has no row {constant.GetRawConstantValue()}");
        }
    }

    [Fact]
    public void Each_picture_beside_a_question_is_there_and_means_one()
    {
        using var shipped = new ShippedGame();
        // The spaces keep a piece from matching across the border of two ids. A piece counts as
        // found if it occurs anywhere within an id.
        var messages = string.Join(' ', shipped.Parser.Tables["MsgSystem"]!.tablekeyList);
        foreach (var line in new DialogPictures().Lines)
        {
            shipped.Place = line[0];
            if (!shipped.Game.Assets.Has(AssetKind.Texture, "Img/icons/" + line[0]))
                shipped.Fault("there is no such picture");
            foreach (var piece in line.Skip(1).Where(piece => !messages.Contains(piece)))
                shipped.Fault($"no message is called {piece}");
        }
    }

    [Fact]
    public void Somebody_hears_the_answer_to_every_question()
    {
        using var shipped = new ShippedGame();
        foreach (var message in ShippedGame.Sources.SelectMany(file => Literal().Matches(File.ReadAllText(file))).Select(literal => literal.Groups[1].Value).Distinct())
        {
            shipped.Place = message;
            // A literal that is no message id has no prefab, and is skipped here like a message
            // whose window isn't one for choosing.
            if (shipped.Parser.Tables["MsgSystem"]!.GetStringData(message, "MSGS_PREFAB")?.Contains("_WIN_Select") == true
                && MessageHandlers.Answers.Find(message) is null)
                shipped.Fault("nobody hears the answer");
        }
    }

    /// <summary>The table that contains the row of a constant; null if the constant is no row id.</summary>
    static string? TableOf(string constant) => constant switch
    {
        _ when constant.Contains("ITEMID") || constant.Contains("SILVERBOX") => "Item",
        _ when constant.EndsWith("BuildingID") || constant.Contains("_BID") || constant.Contains("HouseBID") => "BldBase",
        _ when constant.Contains("COMMAND_ID_") => "TimeLine",
        _ when constant.Contains("RAID_NATIONID") => "Nation",
        _ when constant.Contains("GDUNGEON_BUFFID") => "GWar",
        _ when constant.EndsWith("_BUFFID") => "PBuff",
        _ when constant.EndsWith("TROOPS_START") => "TroopsPosition",
        _ => null,
    };

    /// <summary>
    /// Reads the key column of the row, which has a value if the row exists. If the table itself is
    /// missing, the row counts as missing too.
    /// </summary>
    static bool HasRow(ShippedGame shipped, string name, string key) =>
        shipped.Parser.Tables[name] is { } table && table.GetStringData(key, table.KeyColumn) != null;

    /// <summary>A dialog is a script, or the messages with its name and 1, 2 and so on.</summary>
    static bool HasTalk(ShippedGame shipped, string name) =>
        ScriptLibrary.Instance.Find(name) != null || HasRow(shipped, "MsgSystem", name + "1");

    /// <summary>If code adds something to a path, only the path's beginning can be checked.</summary>
    static bool HasAsset(ShippedGame shipped, string path) =>
        (from kind in new[] { AssetKind.Texture, AssetKind.Template, AssetKind.Text }
         from folder in new[] { "", "Img/" }
         select shipped.Game.Assets.Paths(kind, folder + path.Split('{')[0]).Any()).Any(isThere => isThere);

    /// <summary>
    /// A backslash is taken together with the sign after it, so an escaped quote doesn't end the
    /// literal. Group 1 is the content as written in the source, with its escapes.
    /// </summary>
    [GeneratedRegex("\"((?:[^\"\\\\\\n]|\\\\.)*)\"")]
    private static partial Regex Literal();

    // A text that ends like a folder is only a part of a path.
    [GeneratedRegex("^(Img|CompulsoryImg|Item|StartView|SecondBundles|Scenes|GUI|skin)/.*[^/_]$")]
    private static partial Regex Asset();

    // Code often adds the end of a control's name, such as a number.
    [GeneratedRegex("^\\d+_[A-Z]{3}_\\w*[A-Za-z](?=[_\\d]*$)")]
    private static partial Regex Control();

    [GeneratedRegex("^[A-Z]+SYS_[A-Za-z0-9_]+$|^CHATLOG_[A-Za-z0-9_]+$|^USERLOG_[A-Za-z0-9_]+$")]
    private static partial Regex Message();

    // The ids of texts in code. A number to which code adds something isn't an id itself.
    [GeneratedRegex(@"\b(39\d{5}|\d{4}9\d\d)\b(?! \+)")]
    private static partial Regex Text();
}
