using System.Globalization;
using System.Reflection;
using System.Text;

namespace Larkon.Shared;

/// <summary>
/// The table of all var ids by name, made from <see cref="ENUMLIST"/>, so that the two can't differ. What a value of the game's state
/// was before its last change has a name and an id too, 10,000 above its own.
/// </summary>
static class VarNames
{
    public const string Table = "EnumList";

    /// <summary>What it was before has one more underscore in front.</summary>
    const string Odd = nameof(ENUMLIST._FIN_PC_ACHIEVE_PAGE_UNLOCK);

    public static readonly CSVStream All = Read();

    static CSVStream Read()
    {
        const long before = 10_000;
        var text = new StringBuilder("ENUM_NAME\tENUM_CID\n");
        foreach (var field in typeof(ENUMLIST).GetFields(BindingFlags.Public | BindingFlags.Static))
        {
            var id = Convert.ToInt64(field.GetRawConstantValue(), CultureInfo.InvariantCulture);
            text.Append(field.Name).Append('\t').Append(id).Append('\n');
            if (id is >= 2 * before and < 3 * before)
                text.Append(field.Name == Odd ? "_" : "").Append(field.Name).Append("_OLD\t").Append(id + before).Append('\n');
        }
        return new CSVStream(Table, text.ToString());
    }
}
