using System.Globalization;
using System.Reflection;
using System.Text;

namespace Larkon.Shared;

/// <summary>
/// The table of all vars by name. It is generated from <see cref="ENUMLIST"/>. Vars of the game's state have a twin for their previous value, whose
/// id is higher by 10,000.
/// </summary>
static class VarNames
{
    public const string Table = "EnumList";

    /// <summary>The only var whose twin has another underscore in front of its name.</summary>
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
