/*
 * Turns text commands into textured rectangles for a QuadBatch. Paint picks a glyph size for each
 * run, gets the matching sheet through GlyphsOf, and passes the run to PaintUpright, which places
 * letters on window pixels, or to PaintStretched, which leaves the placing to the matrix. Glyphs
 * and the white area share one atlas, so Begin must run between frames, before anything refers to
 * its textures.
 */
using System.Numerics;
using Larkon.Engine;
using Microsoft.Xna.Framework.Graphics;
using Xna = Microsoft.Xna.Framework;

namespace Larkon.Desktop;

/// <summary>Draws text at its size in the window, on whole rows of pixels. Only rotated, moving and very large letters are scaled.</summary>
sealed class TextPainter(GraphicsDevice device) : IDisposable
{
    const float LargestSize = 240;

    GlyphAtlas atlas = new(device);
    Piece? white;

    /// <summary>A white area in the same texture as the letters, so that coloured areas are drawn in the same run.</summary>
    public Piece White => white ??= MakeWhite();

    /// <summary>Called before each frame. Replaces a full atlas.</summary>
    public void Begin()
    {
        if (!atlas.IsFull)
            return;
        atlas.Dispose();
        atlas = new GlyphAtlas(device);
        // The old piece points into a disposed texture. Glyphs of the old atlas are replaced
        // later, when GlyphsOf meets them.
        white = null;
    }

    public void Paint(in DrawCommand command, in Matrix3x2 place, in Xna.Rectangle clip, in Xna.Rectangle whole, QuadBatch batch)
    {
        // All outlines come first. Otherwise each would cover the letter before it.
        if (command.Outline > 0)
            Paint(command, command.Outline, place, clip, whole, batch);
        Paint(command, 0, place, clip, whole, batch);
    }

    void Paint(in DrawCommand command, float outline, in Matrix3x2 place, in Xna.Rectangle clip, in Xna.Rectangle whole, QuadBatch batch)
    {
        var runs = command.Text!.Runs;
        var isUpright = command.Zoom == 1 && place is { M12: 0, M21: 0, M11: > 0 } && Math.Abs(place.M11 - place.M22) < 1e-4f;
        // The determinant is a ratio of areas, so its root is one of lengths: doubling both axes
        // gives 4, and so 2.
        var scale = MathF.Sqrt(Math.Abs(place.GetDeterminant())) / command.Zoom;
        for (var i = 0; i < runs.Count; i++)
        {
            var run = runs[i];
            // Steps of an eighth keep the number of sheets small: size 12 at scale 1.33 is 15.96
            // and becomes 16.
            var size = Math.Min(LargestSize, MathF.Round(run.Size * scale * 8) / 8);
            if (size < 1)
                continue;
            var sheet = GlyphsOf(run.Face).Find(size, MathF.Round(outline * scale * 4) / 4);
            var ink = (command.IsPlain ? null : run.Color) ?? command.Ink;
            var color = Painter.ColorOf((outline > 0 ? command.Edge.Times(Color.White with { A = ink.A }) : ink).Times(command.Tint));
            // A size at the limit may have been cut down, so its letters must be stretched to
            // their real size.
            if (isUpright && size < LargestSize)
                PaintUpright(run, sheet, command.Target.Position, place, color, clip, whole, batch);
            else
                PaintStretched(run, sheet, command.Target.Position, place, size / run.Size, color, clip, whole, batch);
        }
    }

    public void Dispose() => atlas.Dispose();

    static void PaintUpright(GlyphRun run, FaceGlyphs.Sheet sheet, Vector2 at, in Matrix3x2 place,
        Xna.Color color, in Xna.Rectangle clip, in Xna.Rectangle whole, QuadBatch batch)
    {
        var line = MathF.Round((at.Y + run.Baseline) * place.M22 + place.M32);
        // A surrogate pair takes two places in the text but one in run.X, hence two counters.
        for (int i = 0, letter = 0; i < run.Text.Length; i++, letter++)
        {
            var character = CharacterAt(run.Text, ref i);
            // Half a step is added so that cutting off rounds to the nearest quarter: 10.3 becomes
            // column 10, shift 1, and 10.9 becomes column 11, shift 0.
            var pen = (at.X + run.X[letter]) * place.M11 + place.M31 + 0.5f / FaceGlyphs.Shifts;
            var column = MathF.Floor(pen);
            var glyph = sheet.Find(character, (int)((pen - column) * FaceGlyphs.Shifts));
            if (glyph != Glyph.Blank)
                batch.Add(glyph.Piece, glyph.Bounds.Moved(new Vector2(column, line)), Matrix3x2.Identity, color, clip, whole);
        }
    }

    static void PaintStretched(GlyphRun run, FaceGlyphs.Sheet sheet, Vector2 at, in Matrix3x2 place, float scale,
        Xna.Color color, in Xna.Rectangle clip, in Xna.Rectangle whole, QuadBatch batch)
    {
        for (int i = 0, letter = 0; i < run.Text.Length; i++, letter++)
        {
            var glyph = sheet.Find(CharacterAt(run.Text, ref i), 0);
            if (glyph == Glyph.Blank)
                continue;
            var pen = new Vector2(at.X + run.X[letter], at.Y + run.Baseline);
            var (piece, bounds) = glyph.WithEdge;
            // Glyph bounds are in pixels of the sheet's size. Dividing brings them back to the
            // text's units, which the matrix then scales.
            batch.Add(piece, new Rect(pen + bounds.Position / scale, bounds.Size / scale), place, color, clip, whole);
        }
    }

    static int CharacterAt(string text, ref int index) =>
        char.IsSurrogatePair(text, index) ? char.ConvertToUtf32(text[index], text[++index]) : text[index];

    FaceGlyphs GlyphsOf(FontFace face)
    {
        // The face itself keeps its glyphs, and they are valid only for the atlas they were drawn
        // into.
        if (face.Handle is FaceGlyphs known && known.BelongsTo(atlas))
            return known;
        (face.Handle as IDisposable)?.Dispose();
        var glyphs = new FaceGlyphs(face, atlas);
        face.Handle = glyphs;
        return glyphs;
    }

    Piece MakeWhite()
    {
        var (page, place) = atlas.Add(new Pixels(3, 3, [.. Enumerable.Repeat((byte)255, 36)]));
        // Both corners are the centre of the middle pixel, so smoothing can't mix in the
        // transparent surroundings.
        var middle = new Vector2(place.Center.X + 0.5f, place.Center.Y + 0.5f) / new Vector2(page.Width, page.Height);
        return new Piece(page, middle, middle);
    }
}
