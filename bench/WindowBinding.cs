using BenchmarkDotNet.Attributes;
using Larkon.Client;
using Larkon.Engine;
using ZPGUIManager;

namespace Larkon.Bench;

/// <summary>Updates the contents of 200 controls, as each change of data does. It should take less than 1 ms.</summary>
[MemoryDiagnoser]
public class WindowBinding
{
    readonly Game game = Templates.Open(Templates.Rows(40));
    readonly PnxWindow window = GUIManager.Instance.AddGUIObject(Templates.Path)!;

    [Benchmark]
    public void Controls200() => GUIManager.Instance.UpdateContents(window, 22303, 1105);
}
