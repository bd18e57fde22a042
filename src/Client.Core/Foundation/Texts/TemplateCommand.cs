namespace Larkon.Client;

/// <summary>What a text is about: a key, and the var that says what kind of thing it stands for.</summary>
readonly record struct TextKey(long Var, long Value);

/// <summary>A command in a template: three letters and an argument in brackets.</summary>
abstract class TemplateCommand
{
    public static TemplateCommand Read(string name, string argument) => name switch
    {
        "GLO" => new OwnValue(argument),
        "FUN" => new DisplayFunction(argument),
        "VAL" or "STR" or "PIC" when TableCell.Read(argument) is { } cell => new CellValue(name, cell),
        _ => new Unknown(),
    };

    public abstract TemplateAnswer Answer(TextKey key, StringManager texts);

    /// <summary>A value of the player.</summary>
    sealed class OwnValue(string var) : TemplateCommand
    {
        public override TemplateAnswer Answer(TextKey key, StringManager texts) =>
            TemplateAnswer.Of(texts.Source.GetPlayerData(texts.Source.GetEnum(var), key.Value));
    }

    /// <summary>The result of a <see cref="TextFunctionAttribute"/> method. An unknown function counts as 0.</summary>
    sealed class DisplayFunction(string name) : TemplateCommand
    {
        public override TemplateAnswer Answer(TextKey key, StringManager texts)
        {
            try
            {
                if (TextFunctions.Find(name) is { } function)
                    return function(key);
                Unhandled.Report("text function", name);
                return TemplateAnswer.Of(0);
            }
            catch (Exception failure)
            {
                Log.Exception(failure, $"Text function {name}");
                return default;
            }
        }
    }

    /// <summary>The value of a cell: as a number, as a text by its id, or as the path of a picture.</summary>
    sealed class CellValue(string kind, TableCell cell) : TemplateCommand
    {
        public override TemplateAnswer Answer(TextKey key, StringManager texts) => (kind, cell.Text(key, texts.Source)) switch
        {
            (_, null) => default,
            ("VAL", var number) => TemplateAnswer.Of(PlainInteger.Read(number) ?? 0),
            ("PIC", var path) => TemplateAnswer.Of(path, AnswerKind.Picture),
            (_, var name) when cell.IsTyped => TemplateAnswer.Of(name, AnswerKind.TypedText),
            (_, var id) => TemplateAnswer.Of(texts.GetString_KR(id)),
        };
    }

    sealed class Unknown : TemplateCommand
    {
        public override TemplateAnswer Answer(TextKey key, StringManager texts) => default;
    }
}
