/*
 * Turns textured rectangles into vertices on the processor and hands them to the graphics device
 * at once. Add cuts or transforms each part, and FindRun assigns it to a run by texture, blending
 * and clip, while the vertices stay in the order of adding. Send sorts the vertices by run,
 * uploads them and issues one draw call for each run, then empties the batch for the next round.
 * Later parts must cover earlier ones they overlap, so a part may only move to an earlier run if
 * it passes nothing that it touches.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;
using Xna = Microsoft.Xna.Framework;

namespace Larkon.Desktop;

/// <summary>A part of a texture that is drawn in the window: two corners, from 0 to 1.</summary>
/// <param name="IsOpaque">Whether it hides everything below.</param>
readonly record struct Piece(Texture2D Texture, Vector2 From, Vector2 To, bool IsOpaque = false);

/// <summary>Draws parts of textures in few runs, which are one call of the graphics device each. A part joins an earlier run with the same texture if nothing between the two overlaps it.</summary>
sealed class QuadBatch : IDisposable
{
    /// <summary>
    /// A quad has four vertices, and 16384 * 4 = 65536 is just what 16-bit indices can address. It
    /// limits a run, not the batch.
    /// </summary>
    const int MostQuads = 16384;

    /// <summary>The number of runs that are searched for one with the same texture.</summary>
    const int LookBack = 16;

    readonly GraphicsDevice device;
    readonly SpriteEffect effect;
    readonly IndexBuffer indices;
    readonly List<Run> runs = [];
    DynamicVertexBuffer buffer;
    /// <summary>
    /// Holds four vertices for each entry of runOf. Next enlarges both together to keep that ratio.
    /// </summary>
    VertexPositionColorTexture[] vertices = new VertexPositionColorTexture[4096];
    VertexPositionColorTexture[] sorted = new VertexPositionColorTexture[4096];
    int[] runOf = new int[1024];
    int quads;

    /// <summary>
    /// Without culling, mirrored parts stay visible although their corners run the other way round.
    /// The scissor test makes the clip of each run take effect.
    /// </summary>
    static readonly RasterizerState Clipped = new() { CullMode = CullMode.None, ScissorTestEnable = true };

    /// <summary>Keeps pictures sharp until they are drawn at half their size or less. Then the next smaller version is used.</summary>
    static readonly SamplerState Sampling = new()
    {
        Filter = TextureFilter.LinearMipPoint, MipMapLevelOfDetailBias = -0.4f,
        AddressU = TextureAddressMode.Clamp, AddressV = TextureAddressMode.Clamp,
    };

    struct Run
    {
        public Texture2D Texture;
        public Xna.Rectangle Clip;
        public bool IsOpaque;
        /// <summary>
        /// Least and Most enclose all parts of the run, so the gaps between them also count as
        /// covered. That can prevent a join but never allows a wrong one.
        /// </summary>
        public Vector2 Least;
        public Vector2 Most;
        /// <summary>
        /// The first quad of the run in the sorted vertices. It is only valid after Sort.
        /// </summary>
        public int Start;
        public int Count;

        /// <summary>
        /// The comparisons are strict, so parts that merely share an edge, such as 0 to 10 and 10
        /// to 20, don't touch.
        /// </summary>
        public readonly bool Touches(Vector2 least, Vector2 most) => Least.X < most.X && Least.Y < most.Y && Most.X > least.X && Most.Y > least.Y;
    }

    public QuadBatch(GraphicsDevice device)
    {
        this.device = device;
        effect = new SpriteEffect(device);
        buffer = new DynamicVertexBuffer(device, VertexPositionColorTexture.VertexDeclaration, vertices.Length, BufferUsage.WriteOnly);
        // The indices are the same for every run and never change. Quad 1, for example, gets 4, 5,
        // 6, 6, 5, 7: two triangles that share the diagonal.
        var order = new ushort[MostQuads * 6];
        for (var quad = 0; quad < MostQuads; quad++)
        {
            ReadOnlySpan<int> corners = [0, 1, 2, 2, 1, 3];
            for (var i = 0; i < 6; i++)
                order[quad * 6 + i] = (ushort)(quad * 4 + corners[i]);
        }
        indices = new IndexBuffer(device, IndexElementSize.SixteenBits, order.Length, BufferUsage.WriteOnly);
        indices.SetData(order);
    }

    /// <summary>Adds a part of a texture.</summary>
    /// <param name="clip">The area that may be changed. A part without rotation is cut to fit; others need a run with this clip.</param>
    /// <param name="whole">The clip that most parts have in common.</param>
    public void Add(Piece piece, in Engine.Rect target, in Matrix3x2 place, Xna.Color color, in Xna.Rectangle clip, in Xna.Rectangle whole)
    {
        // Only parts that are moved or enlarged without rotation or mirroring can be cut by moving
        // their corners.
        if (place is { M12: 0, M21: 0, M11: > 0, M22: > 0 })
        {
            var from = new Vector2(target.X * place.M11 + place.M31, target.Y * place.M22 + place.M32);
            var to = new Vector2(target.Right * place.M11 + place.M31, target.Bottom * place.M22 + place.M32);
            var (least, most) = (Vector2.Max(from, new Vector2(clip.Left, clip.Top)), Vector2.Min(to, new Vector2(clip.Right, clip.Bottom)));
            if (least.X >= most.X || least.Y >= most.Y)
                return;
            if (least != from || most != to)
            {
                // The share of the texture for each window pixel. If a part from 0 to 100 shows 0
                // to 1 and the clip begins at 25, across is 0.01 and the part now starts at 0.25
                // in the texture. The check above ensures that the divisor is positive.
                var across = (piece.To - piece.From) / (to - from);
                piece = piece with { From = piece.From + (least - from) * across, To = piece.To - (to - most) * across };
            }
            // The part already fits its clip, so it can use the common one and join runs of parts
            // that had other clips.
            var upright = Next(piece, color, least, most, whole);
            Set(ref upright[0], least.X, least.Y, piece.From.X, piece.From.Y, color);
            Set(ref upright[1], most.X, least.Y, piece.To.X, piece.From.Y, color);
            Set(ref upright[2], least.X, most.Y, piece.From.X, piece.To.Y, color);
            Set(ref upright[3], most.X, most.Y, piece.To.X, piece.To.Y, color);
            return;
        }
        var bounds = target.Transformed(place);
        var (low, high) = (bounds.Position, bounds.Position + bounds.Size);
        if (low.X >= clip.Right || low.Y >= clip.Bottom || high.X <= clip.Left || high.Y <= clip.Top)
            return;
        // A part that lies completely inside its clip needs no cutting, so it too can use the
        // common clip. Otherwise the scissor rectangle has to cut it, which takes a run with that
        // clip.
        var isInside = low.X >= clip.Left && low.Y >= clip.Top && high.X <= clip.Right && high.Y <= clip.Bottom;
        var corner = Next(piece with { IsOpaque = false }, color, low, high, isInside ? whole : clip);
        Set(ref corner[0], target.X, target.Y, piece.From.X, piece.From.Y, color, place);
        Set(ref corner[1], target.Right, target.Y, piece.To.X, piece.From.Y, color, place);
        Set(ref corner[2], target.X, target.Bottom, piece.From.X, piece.To.Y, color, place);
        Set(ref corner[3], target.Right, target.Bottom, piece.To.X, piece.To.Y, color, place);
    }

    /// <summary>Draws what was added.</summary>
    public void Send()
    {
        if (quads == 0)
            return;
        // Must come before the upload and the drawing, because it fills the sorted vertices and
        // the start of each run.
        Sort();
        if (buffer.VertexCount < quads * 4)
        {
            buffer.Dispose();
            buffer = new DynamicVertexBuffer(device, VertexPositionColorTexture.VertexDeclaration, vertices.Length, BufferUsage.WriteOnly);
        }
        // Discard lets the device go on reading the former content for earlier draw calls while
        // the new vertices are written.
        buffer.SetData(sorted, 0, quads * 4, SetDataOptions.Discard);
        device.SetVertexBuffer(buffer);
        device.Indices = indices;
        device.DepthStencilState = DepthStencilState.None;
        device.RasterizerState = Clipped;
        device.SamplerStates[0] = Sampling;
        effect.CurrentTechnique.Passes[0].Apply();
        foreach (ref readonly var run in CollectionsMarshal.AsSpan(runs))
        {
            device.BlendState = run.IsOpaque ? BlendState.Opaque : BlendState.AlphaBlend;
            device.Textures[0] = run.Texture;
            device.ScissorRectangle = run.Clip;
            // The base vertex shifts the indices, so each run begins at index 0 of the shared
            // buffer and stays within the 16-bit range.
            device.DrawIndexedPrimitives(PrimitiveType.TriangleList, run.Start * 4, 0, run.Count * 2);
        }
        runs.Clear();
        quads = 0;
    }

    public void Dispose()
    {
        buffer.Dispose();
        indices.Dispose();
        effect.Dispose();
    }

    /// <summary>Returns the vertices for one more part, which is added to the right run.</summary>
    Span<VertexPositionColorTexture> Next(in Piece piece, Xna.Color color, Vector2 least, Vector2 most, in Xna.Rectangle clip)
    {
        // At 1024 quads, for example, there is then room for 2048 quads and 8192 vertices.
        // Enlarging replaces the array, so a returned span must be filled before the next call.
        if (quads == runOf.Length)
        {
            Array.Resize(ref runOf, quads * 2);
            Array.Resize(ref vertices, quads * 8);
        }
        // A translucent colour needs blending even if the picture itself is opaque.
        runOf[quads] = FindRun(piece.Texture, piece.IsOpaque && color.A == 255, least, most, clip);
        return vertices.AsSpan(4 * quads++, 4);
    }

    int FindRun(Texture2D texture, bool isOpaque, Vector2 least, Vector2 most, in Xna.Rectangle clip)
    {
        var all = CollectionsMarshal.AsSpan(runs);
        // Goes from the newest run to older ones, since joining an older run means being drawn
        // before all runs after it.
        for (var i = all.Length - 1; i >= Math.Max(0, all.Length - LookBack); i--)
        {
            ref var run = ref all[i];
            if (run.Texture == texture && run.IsOpaque == isOpaque && run.Count < MostQuads && run.Clip == clip)
            {
                (run.Least, run.Most) = (Vector2.Min(run.Least, least), Vector2.Max(run.Most, most));
                run.Count++;
                return i;
            }
            // The part has to be drawn after this run, so older runs are out of the question. The
            // test comes after the attempt to join, because within a run the order of adding is
            // kept and overlaps do no harm.
            if (run.Touches(least, most))
                break;
        }
        runs.Add(new Run { Texture = texture, Clip = clip, IsOpaque = isOpaque, Least = least, Most = most, Count = 1 });
        return runs.Count - 1;
    }

    /// <summary>Sorts the vertices by their runs.</summary>
    void Sort()
    {
        // The old content isn't copied, as every used place is written again below.
        if (sorted.Length < vertices.Length)
            sorted = new VertexPositionColorTexture[vertices.Length];
        var all = CollectionsMarshal.AsSpan(runs);
        var start = 0;
        // Turns the counts into starts: 2, 1 and 3 quads give 0, 2 and 3. Count then restarts at
        // zero and serves as the next free place in the run, so it is complete again at the end.
        foreach (ref var run in all)
        {
            run.Start = start;
            start += run.Count;
            run.Count = 0;
        }
        for (var quad = 0; quad < quads; quad++)
        {
            ref var run = ref all[runOf[quad]];
            vertices.AsSpan(4 * quad, 4).CopyTo(sorted.AsSpan(4 * (run.Start + run.Count++)));
        }
    }

    static void Set(ref VertexPositionColorTexture vertex, float x, float y, float u, float v, Xna.Color color)
    {
        vertex.Position = new Xna.Vector3(x, y, 0);
        vertex.Color = color;
        vertex.TextureCoordinate = new Xna.Vector2(u, v);
    }

    static void Set(ref VertexPositionColorTexture vertex, float x, float y, float u, float v, Xna.Color color, in Matrix3x2 place) =>
        Set(ref vertex, x * place.M11 + y * place.M21 + place.M31, x * place.M12 + y * place.M22 + place.M32, u, v, color);
}
