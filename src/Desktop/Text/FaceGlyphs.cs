using System.Numerics;
using Larkon.Engine;

namespace Larkon.Desktop;

/// <summary>The letters of one font that were drawn so far, by size, outline and position within a pixel.</summary>
sealed class FaceGlyphs(FontFace face, GlyphAtlas atlas) : IDisposable
{
    /// <summary>Letters can begin at each quarter of a pixel. This keeps their distances even at small sizes.</summary>
    public const int Shifts = 4;

    const int FastCharacters = 128;

    readonly GlyphRasterizer rasterizer = new(face);
    readonly Dictionary<(float, float), Sheet> sheets = [];

    /// <summary>The letters of one size and outline.</summary>
    public sealed class Sheet(GlyphRasterizer rasterizer, GlyphAtlas atlas, float size, float edge)
    {
        readonly Glyph?[] fast = new Glyph?[FastCharacters * Shifts];
        readonly Dictionary<int, Glyph> others = [];

        public Glyph Find(int character, int shift)
        {
            var key = character * Shifts + shift;
            if ((uint)character < FastCharacters)
                return fast[key] ??= Draw(character, shift);
            if (!others.TryGetValue(key, out var glyph))
                others[key] = glyph = Draw(character, shift);
            return glyph;
        }

        Glyph Draw(int character, int shift)
        {
            var (bitmap, x, y) = rasterizer.Draw(character, size, shift / (float)Shifts, edge);
            if (bitmap.Width == 0)
                return Glyph.Blank;
            var (page, place) = atlas.Add(bitmap);
            var whole = new Vector2(page.Width, page.Height);
            var piece = new Piece(page, new Vector2(place.Left, place.Top) / whole, new Vector2(place.Right, place.Bottom) / whole);
            return new Glyph(piece, new Rect(x, y, bitmap.Width, bitmap.Height));
        }
    }

    public bool BelongsTo(GlyphAtlas other) => atlas == other;

    public Sheet Find(float size, float edge)
    {
        if (!sheets.TryGetValue((size, edge), out var sheet))
            sheets[(size, edge)] = sheet = new Sheet(rasterizer, atlas, size, edge);
        return sheet;
    }

    public void Dispose() => rasterizer.Dispose();
}
