using ZPGUIManager;

namespace Larkon.Client;

/// <summary>A script of the <see cref="ScriptLibrary"/>. It begins in the frame after it was made.</summary>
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
