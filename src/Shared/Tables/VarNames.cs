using System.Reflection;
using System.Text;

namespace Larkon.Shared;

/// <summary>The table of all var ids by name, made from <see cref="ENUMLIST"/>, so that the two can't differ.</summary>
static class VarNames
{
    public const string Table = "EnumList";

    public static readonly CSVStream All = Read();

    static CSVStream Read()
    {
        var text = new StringBuilder("ENUM_NAME\tENUM_CID\n");
        foreach (var field in typeof(ENUMLIST).GetFields(BindingFlags.Public | BindingFlags.Static))
            text.Append(field.Name).Append('\t').Append(field.GetRawConstantValue()).Append('\n');
        return new CSVStream(Table, text.ToString());
    }
}
