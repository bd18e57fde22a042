namespace Larkon.Client;

/// <summary>
/// Commands that run some time later, in the order in which they were added. Whoever adds one can put it off or take it back.
/// </summary>
public sealed class CMDQUEUE(Action<CMDPARAM> run)
{
    readonly List<CMDPARAM> commands = [];

    public void AddCommand(double delayTime, CMDPARAM param)
    {
        param.ExeTime = Game.Current.Time.Now + delayTime;
        commands.Add(param);
    }

    /// <summary>The first waiting command of a kind.</summary>
    public CMDPARAM? SearchCommand(CMDID_TYPE kind) => commands.Find(command => command.CMDID == kind);

    /// <summary>All waiting commands of a kind.</summary>
    public List<CMDPARAM> SearchCommandS(CMDID_TYPE kind) => commands.FindAll(command => command.CMDID == kind);

    /// <summary>Puts off all commands of a kind.</summary>
    public void PostPoneCommand(CMDID_TYPE kind, double delayTime) => SearchCommandS(kind).ForEach(command => command.ExeTime += delayTime);

    /// <summary>Takes back the first command of a kind.</summary>
    public bool DeleteCommand(CMDID_TYPE kind) => SearchCommand(kind) is { } command && commands.Remove(command);

    /// <summary>Takes back all commands of a kind.</summary>
    public bool DeleteCommandS(CMDID_TYPE kind) => commands.RemoveAll(command => command.CMDID == kind) > 0;

    /// <summary>Takes back all commands of a kind that are about the same thing.</summary>
    public bool DeleteCommandS(CMDID_TYPE kind, long par1) => commands.RemoveAll(command => command.CMDID == kind && command.par1 == par1) > 0;

    /// <summary>
    /// Runs what is due, also what these commands add themselves. Each runs once, and one that fails costs only itself.
    /// </summary>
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
