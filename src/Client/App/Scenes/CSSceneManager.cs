using ZPGUIManager;

namespace Larkon.Client;

/// <summary>
/// Leads from one scene to the next: the title, the map, the empty scene between two game servers, and one for events. Each has a component of
/// its own that sets it up.
/// </summary>
public sealed class CSSceneManager : TSingleton<CSSceneManager>
{
    static readonly Dictionary<string, Func<CSSceneBase>> Scenes = new()
    {
        ["SCN_Title_Extra"] = () => new CSSceneTitle(),
        ["SCN_MAP"] = () => new CSSceneMap(),
        ["SCN_Temp"] = () => new CSSceneTemp(),
        ["EventScenes"] = () => new CSSceneEvents(),
    };

    /// <summary>The scene that is shown, or none while one is on its way.</summary>
    public CSSceneBase? CurrentScene { get; private set; }

    public T? Get_CurScene<T>() where T : CSSceneBase => CurrentScene as T;

    /// <summary>Leaves the present scene for another one.</summary>
    public void LoadScene(string name)
    {
        if (CurrentScene.Exists())
            CurrentScene.Owner.Destroy();
        CurrentScene = null;
        GUIManager.Instance.AllClearGUIInventory();
        CSSoundController.Instance.EndBGM();
        Game.Current.Scene.Load(name);
    }

    /// <summary>The preparations are over: the title turns from loading to the login.</summary>
    public void Login_Start() => Get_CurScene<CSSceneTitle>()?.StartLogin();

    protected override void OnCreated() => Scene.Loaded += SetCurrentScene;

    protected override void OnDestroyed() => Scene.Loaded -= SetCurrentScene;

    void SetCurrentScene(string name)
    {
        if (Scenes.TryGetValue(name, out var make))
            CurrentScene = new SceneObject(name, Owner).Add(make());
    }
}
