using ZPGUIManager;

namespace Larkon.Client;

/// <summary>Changes between the scenes: the title, the map, an empty one between two game servers, and one for events.</summary>
public sealed class CSSceneManager : TSingleton<CSSceneManager>
{
    static readonly Dictionary<string, Func<CSSceneBase>> Scenes = new()
    {
        ["SCN_Title_Extra"] = () => new CSSceneTitle(),
        ["SCN_MAP"] = () => new CSSceneMap(),
        ["SCN_Temp"] = () => new CSSceneTemp(),
        ["EventScenes"] = () => new CSSceneEvents(),
    };

    /// <summary>The present scene; null while another one is being loaded.</summary>
    public CSSceneBase? CurrentScene { get; private set; }

    public T? Get_CurScene<T>() where T : CSSceneBase => CurrentScene as T;

    /// <summary>Ends the present scene and loads another one.</summary>
    public void LoadScene(string name)
    {
        if (CurrentScene.Exists())
            CurrentScene.Owner.Destroy();
        CurrentScene = null;
        GUIManager.Instance.AllClearGUIInventory();
        CSSoundController.Instance.EndBGM();
        Game.Current.Scene.Load(name);
    }

    /// <summary>Shows the login in the title when everything is prepared.</summary>
    public void Login_Start() => Get_CurScene<CSSceneTitle>()?.StartLogin();

    protected override void OnCreated() => Scene.Loaded += SetCurrentScene;

    protected override void OnDestroyed() => Scene.Loaded -= SetCurrentScene;

    void SetCurrentScene(string name)
    {
        if (Scenes.TryGetValue(name, out var make))
            CurrentScene = new SceneObject(name, Owner).Add(make());
    }
}
