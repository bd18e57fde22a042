using System.Numerics;
using Larkon.Engine;
using Microsoft.Xna.Framework.Graphics;
using Xna = Microsoft.Xna.Framework;

namespace Larkon.Desktop;

/// <summary>A piece of a texture on its way to the window: two corners in the texture, from 0 to 1.</summary>
readonly record struct Piece(Texture2D Texture, Vector2 From, Vector2 To);

/// <summary>
/// Collects four-cornered pieces of textures in the order in which they lie, and sends them off together wherever neighbours
/// share texture and clip.
/// </summary>
sealed class QuadBatch : IDisposable
{
    const int MostQuads = 16384;

    readonly GraphicsDevice device;
    readonly SpriteEffect effect;
    readonly IndexBuffer indices;
    readonly List<Run> runs = [];
    DynamicVertexBuffer buffer;
    VertexPositionColorTexture[] vertices = new VertexPositionColorTexture[4096];
    int count;

    static readonly RasterizerState Clipped = new() { CullMode = CullMode.None, ScissorTestEnable = true };

    /// <summary>Sharp as long as pictures are not drawn at half their size or less; then the next smaller version is taken.</summary>
    static readonly SamplerState Sampling = new()
    {
        Filter = TextureFilter.LinearMipPoint, MipMapLevelOfDetailBias = -0.4f,
        AddressU = TextureAddressMode.Clamp, AddressV = TextureAddressMode.Clamp,
    };

    record struct Run(Texture2D Texture, Xna.Rectangle Clip, int Start, int Count);

    public QuadBatch(GraphicsDevice device)
    {
        this.device = device;
        effect = new SpriteEffect(device);
        buffer = new DynamicVertexBuffer(device, VertexPositionColorTexture.VertexDeclaration, vertices.Length, BufferUsage.WriteOnly);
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

    /// <summary>Adds a piece whose rectangle is placed by a transform into the window.</summary>
    public void Add(in Piece piece, in Rect target, in Matrix3x2 place, Xna.Color color, in Xna.Rectangle clip)
    {
        if (count + 4 > vertices.Length)
            Array.Resize(ref vertices, vertices.Length * 2);
        if (runs.Count == 0 || runs[^1] is var last && (last.Texture != piece.Texture || last.Clip != clip || last.Count == MostQuads))
            runs.Add(new Run(piece.Texture, clip, count, 0));
        runs[^1] = runs[^1] with { Count = runs[^1].Count + 1 };
        var corner = vertices.AsSpan(count, 4);
        Set(ref corner[0], target.X, target.Y, piece.From.X, piece.From.Y, place, color);
        Set(ref corner[1], target.Right, target.Y, piece.To.X, piece.From.Y, place, color);
        Set(ref corner[2], target.X, target.Bottom, piece.From.X, piece.To.Y, place, color);
        Set(ref corner[3], target.Right, target.Bottom, piece.To.X, piece.To.Y, place, color);
        count += 4;
    }

    /// <summary>Draws what was added.</summary>
    public void Send()
    {
        if (count == 0)
            return;
        if (buffer.VertexCount < count)
        {
            buffer.Dispose();
            buffer = new DynamicVertexBuffer(device, VertexPositionColorTexture.VertexDeclaration, vertices.Length, BufferUsage.WriteOnly);
        }
        buffer.SetData(vertices, 0, count, SetDataOptions.Discard);
        device.SetVertexBuffer(buffer);
        device.Indices = indices;
        device.BlendState = BlendState.AlphaBlend;
        device.DepthStencilState = DepthStencilState.None;
        device.RasterizerState = Clipped;
        device.SamplerStates[0] = Sampling;
        effect.CurrentTechnique.Passes[0].Apply();
        for (var i = 0; i < runs.Count; i++)
        {
            var run = runs[i];
            device.Textures[0] = run.Texture;
            device.ScissorRectangle = run.Clip;
            device.DrawIndexedPrimitives(PrimitiveType.TriangleList, run.Start, 0, run.Count * 2);
        }
        runs.Clear();
        count = 0;
    }

    public void Dispose()
    {
        buffer.Dispose();
        indices.Dispose();
        effect.Dispose();
    }

    static void Set(ref VertexPositionColorTexture vertex, float x, float y, float u, float v, in Matrix3x2 place, Xna.Color color)
    {
        vertex.Position = new Xna.Vector3(x * place.M11 + y * place.M21 + place.M31, x * place.M12 + y * place.M22 + place.M32, 0);
        vertex.Color = color;
        vertex.TextureCoordinate = new Xna.Vector2(u, v);
    }
}
