using BenchmarkDotNet.Attributes;
using Larkon.Engine;
using ZPGUIManager;

namespace Larkon.Bench;

/// <summary>Making a window of 100 controls from a template that was read before. It has to stay under 1 ms.</summary>
[MemoryDiagnoser]
public class WindowBuilding
{
    readonly Game game = Templates.Open(Templates.Rows(20));

    [Benchmark]
    public void Build100() => game.Templates.TryBuild(Templates.Path)!.Destroy();

    [Benchmark]
    public void OpenAndClose100()
    {
        GUIManager.Instance.AddGUIObject(Templates.Path);
        GUIManager.Instance.DeleteGUIObject(Templates.Path);
    }
}
