/*
 * Turns the text of an attribute into a function that yields the field's value. Read parses and
 * looks names up right away through the four delegates, so a bad text throws FormatException
 * before the returned function exists. Styles and arrays are made anew on each call of that
 * function, while other values are parsed by ReadSingle once and handed out again.
 * Templates.ReadStyle calls the function at once and logs the FormatException, so failures here
 * should keep that type.
 */
using System.Globalization;
using System.Numerics;

namespace Larkon.Engine;

/// <summary>Converts the text of an attribute to the type of its field.</summary>
sealed class TemplateValues(Func<string, Texture?> texture, Func<string, SoundClip?> sound, Func<string, Style?> style, Func<string, SpriteSheet?> sheet)
{
    /// <summary>Parses the text once. The result gives the value for each built object, because some values must not be shared.</summary>
    /// <exception cref="FormatException">The text does not fit the type.</exception>
    public Func<object?> Read(Type type, string text)
    {
        if (type == typeof(Style))
        {
            // The lookup happens once, but Copy is bound to the style found, so each call of the
            // result runs it again.
            var named = style(text) ?? throw new FormatException($"There is no style '{text}'.");
            return named.Copy;
        }
        if (type.IsArray)
        {
            var element = type.GetElementType()!;
            // Blank parts are dropped: "1; 2;" gives two elements and an empty text an empty
            // array. Parts go through Read, not ReadSingle, so that an array of styles gets a
            // function for each element.
            var parts = text.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
                .Select(part => Read(element, part)).ToArray();
            return () =>
            {
                var array = Array.CreateInstance(element, parts.Length);
                for (var i = 0; i < parts.Length; i++)
                    array.SetValue(parts[i](), i);
                return array;
            };
        }
        // Convert.ChangeType cannot convert to a nullable type, so the type inside it is used.
        var value = ReadSingle(Nullable.GetUnderlyingType(type) ?? type, text);
        return () => value;
    }

    object? ReadSingle(Type type, string text)
    {
        if (type == typeof(string))
            return text.Replace("\\n", "\n");
        if (type.IsEnum)
            return Enum.TryParse(type, text, ignoreCase: true, out var value) ? value
                : throw new FormatException($"'{text}' is none of {string.Join(", ", Enum.GetNames(type))}.");
        if (type == typeof(Texture))
            return texture(text) ?? throw new FormatException($"There is no picture '{text}'.");
        if (type == typeof(SoundClip))
            return sound(text) ?? throw new FormatException($"There is no sound '{text}'.");
        if (type == typeof(SpriteSheet))
            return sheet(text) ?? throw new FormatException($"There is no sheet '{text}'.");
        if (type == typeof(Color))
            return Color.Parse(text);
        // The pattern with var matches whatever Numbers returns and only names the array. A wrong
        // count has thrown by then.
        if (type == typeof(Vector2))
            return Numbers(text, 2) is var v ? new Vector2(v[0], v[1]) : default;
        if (type == typeof(Vector3))
            return Numbers(text, 3) is var w ? new Vector3(w[0], w[1], w[2]) : default;
        if (type == typeof(Rect))
            return Numbers(text, 4) is var r ? new Rect(r[0], r[1], r[2], r[3]) : default;
        if (type == typeof(Edges))
        {
            // A single number counts for all four sides: "4" becomes 4, 4, 4, 4. The casts below
            // cut off fractions.
            var sides = text.Contains(' ') ? Numbers(text, 4) : [.. Enumerable.Repeat(Numbers(text, 1)[0], 4)];
            return new Edges((int)sides[0], (int)sides[1], (int)sides[2], (int)sides[3]);
        }
        try
        {
            return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        }
        catch (Exception failure) when (failure is OverflowException or InvalidCastException)
        {
            // ChangeType reports a malformed number as FormatException itself. Overflow, such as
            // "300" for a byte, and types it cannot convert to are brought to the same exception
            // here.
            throw new FormatException($"'{text}' is no {type.Name}.", failure);
        }
    }

    static float[] Numbers(string text, int count)
    {
        var parts = text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        var numbers = new float[count];
        for (var i = 0; i < count; i++)
        {
            // The count is compared before parts[i] is read, so a short list throws the
            // FormatException and not an index error.
            if (parts.Length != count || !float.TryParse(parts[i], CultureInfo.InvariantCulture, out numbers[i]))
                throw new FormatException($"'{text}' should be {count} numbers.");
        }
        return numbers;
    }
}
