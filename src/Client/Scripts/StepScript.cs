using ZPGUIManager;

namespace Larkon.Client;

/// <summary>A running script of the <see cref="ScriptLibrary"/>. It begins in the frame after its creation.</summary>
sealed class StepScript(string name, IReadOnlyList<ScriptStep> steps) : EventHandlerBase
{
    public string Name => name;

    public override int StepCount => steps.Count;

    protected override string Title => name;

    protected override void OnStarted()
    {
        Begin();
        SpeechWindow.ClearStageForTalk();
        MapArrows.ClearArrowBtns();
    }

    protected override void Run(int step) => steps[step](this);
}
