namespace ZPGUIManager;

/// <summary>The controls that the game's windows are known to have, also where nobody has made the window yet.</summary>
static class KnownControls
{
    public static IEnumerable<(Service Service, string Control)> All =>
        Read(File.ReadLines(Path.Combine(ContentFolders.Content, "GUI", "Controls.txt")));

    /// <summary>The names of the methods that are missing for them.</summary>
    public static IEnumerable<string> Unhandled =>
        from known in All
        where !IsServed(known.Service, known.Control)
        select $"control {known.Service}_{known.Control}";

    /// <summary>The column of a grid, "5260_LST_MaillList$0", may also stand in the method's own name, without the sign.</summary>
    static bool IsServed(Service service, string control) =>
        ControlMethods.Find(service, control) != null || ControlMethods.Find(service, control.Replace("$", "")) != null;

    /// <summary>Reads lines such as "5201 BTN Plus PlusMax" below the service that these controls need.</summary>
    static IEnumerable<(Service Service, string Control)> Read(IEnumerable<string> lines)
    {
        var service = Service.ButtonClicked;
        foreach (var line in lines)
        {
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words is [] or ["#", ..])
                continue;
            if (words is [var name])
            {
                service = Enum.Parse<Service>(name);
                continue;
            }
            var (prefix, names) = words[0] == "*" ? ("", words[1..]) : ($"{words[0]}_{words[1]}_", words[2..]);
            foreach (var control in names)
                yield return (service, prefix + control);
        }
    }
}
