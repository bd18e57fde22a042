using BenchmarkDotNet.Attributes;
using Larkon.Engine;
using ZPGUIManager;

namespace Larkon.Bench;

/// <summary>Builds a window with 100 controls from a template that was read before. It should take less than 1 ms.</summary>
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
