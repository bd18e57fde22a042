namespace Larkon.Client;

/// <summary>The icons in dialogs, which show what a message is about.</summary>
sealed class DialogPictures
{
    /// <summary>Each line has an icon, and parts of the ids of the messages for which it is used.</summary>
    public string[][] Lines { get; } = [.. (Game.Current.Assets.Text("GUI/CompulsoryGUI/MessageUI/DialogPictures") ?? "")
        .Split('\n')
        .Where(line => !line.StartsWith('#'))
        .Select(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        .Where(line => line.Length > 1)];

    /// <summary>Shows the icon, unless the dialog has a picture of its own, such as a warning.</summary>
    public void Fill(PnxWindow dialog, string message)
    {
        if (dialog.GetControlByTypes<PnxDrawTexture>().Find(picture => picture.Name is "140_PIC_Icon" or "160_PIC_Icon") is { } picture
            && Array.Find(Lines, line => line.Skip(1).Any(message.Contains)) is [var icon, ..])
            picture.Image = ImgFactory.LoadImage("Img/icons/" + icon);
    }
}
