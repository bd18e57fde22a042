using System.Globalization;
using System.Text.RegularExpressions;

namespace Larkon.Pictures;

/// <summary>
/// Reads additional names for pictures from "Img/aliases.txt". A line is "name = picture", with the picture's path below "Img". After it can
/// follow: a part "#x,y,width,height", a width in design units "64", an opacity "35%", and ids to leave out by their beginning "-land". A star
/// on both sides stands for the same text. It also matches the aliases of earlier lines.
/// </summary>
static class Aliases
{
    public static void Read(string file, Dictionary<string, Picture> pictures, Action<string, int, string> complain)
    {
        foreach (var (index, line) in File.ReadLines(file).Index())
        {
            if (line.Length == 0 || line[0] == '#')
                continue;
            try
            {
                foreach (var picture in Of(line, pictures).ToList())
                    pictures.Add(picture.Name, picture);
            }
            catch (Exception mistake) when (mistake is FormatException or ArgumentException)
            {
                complain(file, index + 1, mistake.Message);
            }
        }
    }

    static IEnumerable<Picture> Of(string line, Dictionary<string, Picture> pictures)
    {
        if (line.Split('=', StringSplitOptions.TrimEntries) is not [var path, var source])
            throw new FormatException("A line is 'path = picture'.");
        var words = source.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var (name, part) = Part.Split(words[0]);
        if (!name.Contains('*'))
            return [Changed(pictures.GetValueOrDefault($"Img/{name}") ?? throw new FormatException($"There is no picture '{name}'."), path)];

        var pattern = new Regex($"^Img/{Regex.Escape(name).Replace(@"\*", "(.+)")}$", RegexOptions.IgnoreCase);
        var found = pictures.Values.Select(picture => (picture, match: pattern.Match(picture.Name))).Where(pair => pair.match.Success).ToList();
        return found.Count > 0
            ? found.Select(pair => Changed(pair.picture, path.Replace("*", pair.match.Groups[1].Value)))
            : throw new FormatException($"There is no picture like '{name}'.");

        Picture Changed(Picture picture, string alias)
        {
            picture = picture with { Name = alias, Part = part ?? picture.Part };
            foreach (var word in words.Skip(1))
            {
                picture = word switch
                {
                    ['-', .. var id] => picture with { Without = picture.Without + id + " " },
                    [.. var percent, '%'] => picture with { Opacity = int.Parse(percent, CultureInfo.InvariantCulture) },
                    _ => picture with { Width = int.Parse(word, CultureInfo.InvariantCulture) },
                };
            }
            return picture;
        }
    }
}
