using System.Diagnostics;
using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;
using Larkon.Client;
using Larkon.Engine;

namespace Larkon.Desktop.Tests;

/// <summary>A player with the real window: he sees its pixels, and has a pointer and a keyboard.</summary>
sealed class WindowPlayer(TestWindow window)
{
    // A busy machine paints only a few frames a second, and the game needs many of them.
    static readonly TimeSpan Patience = TimeSpan.FromMinutes(3);

    const int Across = 16;
    const int Down = 10;
    // Buildings and characters on the map change each tile a little.
    const float Alike = 0.05f;

    /// <summary>Waits until the window shows this picture in the background instead of the other one.</summary>
    public void SeeBackground(string picture, string insteadOf)
    {
        var (expected, former) = window.Do(host => (Tiles(host.Game!.Assets.Texture(picture)!.Read()), Tiles(host.Game.Assets.Texture(insteadOf)!.Read())));
        Until($"the picture '{picture}'", host =>
        {
            var seen = Tiles(host.Capture());
            return Difference(seen, expected) < Alike && Difference(seen, former) > 2 * Alike;
        });
    }

    public void Click(string control)
    {
        var at = Vector2.Zero;
        Until(control, host =>
        {
            if (Find(control) is not { } place)
                return false;
            at = Vector2.Transform(place, host.Window.Input.View.ToWindow);
            return true;
        });
        foreach (var type in new[] { SdlEventType.PointerMoved, SdlEventType.ButtonDown, SdlEventType.ButtonUp })
            Put(new SdlEvent { Type = type, Button = (byte)(type == SdlEventType.PointerMoved ? 0 : 1), X = (int)at.X, Y = (int)at.Y });
    }

    public void Type(string text)
    {
        var typed = new SdlEvent { Type = SdlEventType.Text };
        Encoding.UTF8.GetBytes(text, MemoryMarshal.AsBytes(new Span<SdlEvent>(ref typed))[12..]);
        Put(typed);
    }

    void Put(SdlEvent e) => window.Do(host =>
    {
        host.Window.Input.Hear(e);
        return true;
    });

    public void Until(string what, Func<DesktopHost, bool> happened)
    {
        var start = Stopwatch.GetTimestamp();
        while (!window.Do(happened))
        {
            if (Stopwatch.GetElapsedTime(start) > Patience)
                throw new TimeoutException($"{what} has not come.");
        }
    }

    /// <summary>The middle of a control on the virtual screen; null if it can't be clicked now.</summary>
    static Vector2? Find(string name)
    {
        foreach (var form in PnxFormsManager.Instance.Forms)
        {
            var control = form.Owner.AllBelow<PnxControl>(inactiveToo: false).Find(control => control.Name == name);
            if (control is { Visible: true, Enabled: true } && control.ParentWindow?.Owner.Get<KXWindowAction>() is not { IsMoving: true })
                return Vector2.Transform(control.CurViewPosition.Centre, form.Transform);
        }
        return null;
    }

    /// <summary>The mean colours of a picture's tiles, independent of its size and brightness.</summary>
    static Vector3[] Tiles(Pixels pixels)
    {
        var tiles = new Vector3[Across * Down];
        var (width, height) = (pixels.Width / Across, pixels.Height / Down);
        for (var y = 0; y < height * Down; y++)
        {
            for (var x = 0; x < width * Across; x++)
            {
                var at = (y * pixels.Width + x) * 4;
                tiles[y / height * Across + x / width] += new Vector3(pixels.Data[at], pixels.Data[at + 1], pixels.Data[at + 2]);
            }
        }
        return Array.ConvertAll(tiles, Vector3.Normalize);
    }

    /// <summary>The median difference between the tiles of two pictures. Windows can cover up to half of the tiles.</summary>
    static float Difference(Vector3[] one, Vector3[] other) =>
        one.Zip(other, Vector3.Distance).Order().ElementAt(one.Length / 2);
}
