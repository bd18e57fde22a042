using Larkon.Engine;
using SkiaSharp;

namespace Larkon.Pictures;

/// <summary>Draws all pictures that have changed. Several builds can use the same folder at the same time.</summary>
sealed class Draughtsman(string content, string folder)
{
    /// <summary>The build starts this program if a drawing is newer than this file.</summary>
    readonly string done = Path.Combine(folder, "drawn");

    readonly Lock consoleLock = new();
    bool succeeded = true;

    /// <summary>Limits the number of pictures drawn at the same time. A large one needs nearly a gigabyte of memory.</summary>
    static ParallelOptions Parallelism => new()
    {
        MaxDegreeOfParallelism = (int)Math.Clamp(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 31, 1, Environment.ProcessorCount),
    };

    public void DrawWhatChanged()
    {
        Directory.CreateDirectory(folder);
        using var folderLock = WaitForOthers();
        var started = DateTime.UtcNow;
        var pictures = Catalogue.Read(content, Complain);
        var drawn = 0;
        var alike = pictures.Values.AsParallel().GroupBy(picture => picture.Source).ToList();
        Parallel.ForEach(alike.OrderByDescending(same => same.First().Drawing.Text.Length), Parallelism, same =>
        {
            var first = same.MinBy(picture => picture.Name, StringComparer.Ordinal)!;
            if (DrawIfChanged(first))
                Interlocked.Increment(ref drawn);
            foreach (var other in same.Where(picture => picture != first))
                NameIfChanged(other, first);
        });

        foreach (var file in Directory.EnumerateFiles(folder, "*" + PictureFile.Ending, SearchOption.AllDirectories))
        {
            if (!pictures.ContainsKey(Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/')))
                File.Delete(file);
        }
        if (drawn > 0)
            Console.WriteLine($"Drew {drawn} of {alike.Count} pictures.");
        File.Delete(done);
        if (!succeeded) // Without the file, the next build tries again and repeats the warnings.
            return;
        File.WriteAllText(done, "");
        File.SetLastWriteTimeUtc(done, started); // A drawing that was changed meanwhile must count as newer.
    }

    bool DrawIfChanged(Picture picture)
    {
        var file = FileOf(picture);
        if (Holds(file, picture, file))
            return false;
        try
        {
            var mistakes = picture.Drawing.Mistakes().ToList();
            foreach (var (line, what) in mistakes)
                Complain(picture.Drawing.File, line, what);
            if (mistakes.Count == 0)
            {
                Draw(picture, file);
                return true;
            }
        }
        catch (Exception failure)
        {
            Complain(picture.Drawing.File, 1, failure.Message);
        }
        File.Delete(file);
        return false;
    }

    /// <summary>Writes the file of a picture that looks like another one, which has been drawn.</summary>
    void NameIfChanged(Picture picture, Picture drawn)
    {
        var (file, home) = (FileOf(picture), FileOf(drawn));
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        if (!File.Exists(home))
            File.Delete(file);
        else if (!Holds(file, picture, home))
            PictureFile.WriteName(file, home);
    }

    string FileOf(Picture picture) => Path.GetFullPath(Path.Combine(folder, picture.Name + PictureFile.Ending));

    /// <summary>Whether a file shows the picture's current drawing, and has the pixels in the file <paramref name="home"/>.</summary>
    static bool Holds(string file, Picture picture, string home)
    {
        try
        {
            return File.Exists(file) && PictureFile.Open(file) is var found && found.Source == picture.Source && found.File == home;
        }
        catch (Exception failure) when (failure is IOException or InvalidDataException)
        {
            return false;
        }
    }

    static void Draw(Picture picture, string file)
    {
        using var read = picture.Drawing.Read(picture.Cloth, picture.Without);
        var drawing = read.Picture!;
        var part = picture.Part?.Rect ?? drawing.CullRect;
        var zoom = picture.Width / part.Width ?? 1;
        var (width, height) = ((int)MathF.Ceiling(part.Width * zoom), (int)MathF.Ceiling(part.Height * zoom));

        using var bitmap = new SKBitmap(new SKImageInfo(width * PictureFile.Scale, height * PictureFile.Scale, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        canvas.Scale(zoom * PictureFile.Scale);
        canvas.Translate(-part.Left, -part.Top);
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)(picture.Opacity * 255 / 100)) };
        canvas.DrawPicture(drawing, picture.Opacity < 100 ? paint : null);
        canvas.Flush();

        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        var draft = file + ".draft";
        using (var stream = File.Create(draft))
            PictureFile.Write(stream, width, height, picture.Source, bitmap.Bytes);
        File.Move(draft, file, overwrite: true);
    }

    /// <summary>Prints a fault in the format that the build reads as a warning.</summary>
    void Complain(string file, int line, string what)
    {
        lock (consoleLock)
        {
            succeeded = false;
            Console.WriteLine($"{Path.GetFullPath(file)}({line}): warning PIC001: {what}");
        }
    }

    FileStream WaitForOthers()
    {
        while (true)
        {
            try
            {
                return new FileStream(Path.Combine(folder, "lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException)
            {
                Thread.Sleep(50);
            }
        }
    }
}
