namespace Larkon.Desktop;

/// <summary>The text for players when the game can't start or has failed: what is wrong, what helps, and details for engineers.</summary>
static class Trouble
{
    const string NoGraphics = """
        Larkon can't open its window.

        It needs a graphics driver with OpenGL 3.
        Get the newest driver from the pages of your graphics
        card's maker, restart the computer, and start again.
        """;

    const string NoFiles = """
        Some of the game's files are missing.

        Copy or unpack its whole folder once more,
        and start the game from there.
        """;

    const string NoAccess = """
        Larkon can't use a file or a folder that it needs.

        Look whether the disk is full, and whether you may
        write in your own folders. Then start the game again.
        """;

    const string Fault = """
        Larkon has made a mistake and had to end.

        Start it again. If this happens once more, show these
        lines to whoever gave you the game.
        """;

    /// <summary>The number of lines of the stack trace. A message box has no room for more.</summary>
    const int LinesOfFault = 8;

    public static string With(Exception failure)
    {
        var cause = failure.GetBaseException();
        return (failure, cause) switch
        {
            (NoWindowException, PlatformNotSupportedException) => "No window can be opened on this machine: there is no screen.",
            (NoWindowException, _) => $"{NoGraphics}\n\nThe system says: {failure.Message}",
            (_, DirectoryNotFoundException or FileNotFoundException or DllNotFoundException) => $"{NoFiles}\n\nThe system says: {cause.Message}",
            (_, IOException or UnauthorizedAccessException) => $"{NoAccess}\n\nThe system says: {cause.Message}",
            _ => $"{Fault}\n\n{cause.GetType().Name}: {cause.Message}\n{string.Join('\n', (cause.StackTrace ?? "").Split('\n').Take(LinesOfFault))}",
        };
    }
}
