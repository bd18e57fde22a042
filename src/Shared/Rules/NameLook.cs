using System.Collections.Frozen;

namespace Larkon.Shared;

/// <summary>Compares names by their appearance, so that nobody can take a name that looks like another player's.</summary>
public static class NameLook
{
    /// <summary>Characters that look like the first one of their string. Missing capitals are looked up by their small letters.</summary>
    static readonly FrozenDictionary<char, char> LookAlikes = ((string[])
    [
        "1lIІӀӏΙĺļľł", "LĹĻĽŁ", "3ЗзЭэ", "aаАαΑάàáâãäåāăąạảấầẩẫậắằẳẵặ", "bВΒβьЬß", "cсСçćĉċč", "dđďԁ", "eеЕΕέèéêëēĕėęěẹẻẽếềểễệё", "gĝğġģ", "hНΗһĥħ",
        "iіιίϊìíîïĩīĭįıỉịї", "jјЈĵ", "kкКκΚķќ", "mмМΜ", "nΝηήпПñńņňŋ", "o0оОοΟόσøòóôõöōŏőơọỏốồổỗộớờởỡợ", "pрРρΡ", "rгГŕŗř", "sѕЅśŝşšș",
        "tтТτΤţťŧț", "uυύùúûüũūŭůűųưụủứừửữự", "vνѵ", "wωώŵẁẃẅ", "xхХχΧ", "yуУўγΥýÿŷỳỵỷỹ", "zΖźżž", "иИйЙ",
        "口ロ", "二ニ", "力カ", "工エ", "夕タ", "卜ト", "八ハ", "千チ", "才オ", "一ー", "へヘ", "べベ", "ぺペ", "りリ",
    ]).SelectMany(row => row.Select(letter => (letter, row[0]))).ToFrozenDictionary(one => one.letter, one => one.Item2);

    public static bool AreAlike(string one, string other) => one.Equals(other, StringComparison.OrdinalIgnoreCase) || Of(one) == Of(other);

    static string Of(string name) =>
        string.Concat(name.Replace("rn", "m", StringComparison.Ordinal).Replace("vv", "w", StringComparison.Ordinal).Select(Of));

    static char Of(char letter)
    {
        if (LookAlikes.TryGetValue(letter, out var twin))
            return twin;
        letter = char.ToLowerInvariant(letter);
        return LookAlikes.GetValueOrDefault(letter, letter);
    }
}
