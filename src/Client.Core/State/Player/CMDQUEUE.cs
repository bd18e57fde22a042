namespace Larkon.Client;

/// <summary>Delayed commands, in the order in which they were added. They can be postponed and removed.</summary>
public sealed class CMDQUEUE(Action<CMDPARAM> run)
{
    readonly List<CMDPARAM> commands = [];

    public void AddCommand(double delayTime, CMDPARAM param)
    {
        param.ExeTime = Game.Current.Time.Now + delayTime;
        commands.Add(param);
    }

    /// <summary>The first command of a kind; null if there is none.</summary>
    public CMDPARAM? SearchCommand(CMDID_TYPE kind) => commands.Find(command => command.CMDID == kind);

    public List<CMDPARAM> SearchCommandS(CMDID_TYPE kind) => commands.FindAll(command => command.CMDID == kind);

    /// <summary>Postpones all commands of a kind, by seconds.</summary>
    public void PostPoneCommand(CMDID_TYPE kind, double delayTime) => SearchCommandS(kind).ForEach(command => command.ExeTime += delayTime);

    /// <summary>Removes the first command of a kind.</summary>
    public bool DeleteCommand(CMDID_TYPE kind) => SearchCommand(kind) is { } command && commands.Remove(command);

    /// <summary>Removes all commands of a kind.</summary>
    public bool DeleteCommandS(CMDID_TYPE kind) => commands.RemoveAll(command => command.CMDID == kind) > 0;

    /// <summary>Removes all commands of a kind with this parameter.</summary>
    public bool DeleteCommandS(CMDID_TYPE kind, long par1) => commands.RemoveAll(command => command.CMDID == kind && command.par1 == par1) > 0;

    /// <summary>Runs all commands that are due, including those that they add. An exception is reported, and the next command runs.</summary>
    public void CheckCommand()
    {
        while (commands.Find(command => command.ExeTime <= Game.Current.Time.Now) is { } due)
        {
            commands.Remove(due);
            try
            {
                run(due);
            }
            catch (Exception failure)
            {
                CSClientErrorReporter.Instance.ReportAndLog($"[CMDQ] ProcessCommand failed cmdID={due.CMDID}\n{failure}");
            }
        }
    }
}
