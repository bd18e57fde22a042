namespace Larkon.Client;

/// <summary>
/// What the player carries with the pointer from one control to another: an item out of a bag, a commander out of a list. It
/// stays known until the next one, so that whoever receives it can ask where it came from.
/// </summary>
/// <param name="Source">The list, or the control itself.</param>
/// <param name="Index">The place in the list.</param>
public sealed record Cargo(PnxControl Source, int Index, SortingData Data, Texture? Picture)
{
    const float PictureSize = 48;

    IPointerTarget? handle;

    /// <summary>What is carried now, or was carried last.</summary>
    public static Cargo? Current => PnxFormsManager.Instance.Cargo;

    /// <param name="handle">What was pressed: the cargo is on its way as long as that is dragged.</param>
    internal static void Take(IPointerTarget handle, PnxControl source, int index, SortingData data, Texture? picture) =>
        PnxFormsManager.Instance.Cargo = new Cargo(source, index, data, picture) { handle = handle };

    /// <summary>Whether this event brings the cargo. Others end drags of scroll bars, windows and selected texts.</summary>
    internal static bool IsIn(in PointerEvent e) => Current is { handle: { } carried } && carried == e.Dragged;

    internal void Draw(Canvas canvas)
    {
        if (Picture is null || handle != Game.Current.Router.Dragged)
            return;
        var size = new System.Numerics.Vector2(PictureSize);
        canvas.Picture(Picture, new Rect(Game.Current.Input.Pointer - size / 2, size), Color.White.WithAlpha(0.85f));
    }
}
