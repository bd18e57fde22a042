using System.Numerics;
using ZPGUIManager;

namespace Larkon.Client;

/// <summary>The title scene: first changing pictures with tips and the progress of the preparation, then the title with the login window.</summary>
public sealed class CSLoginView
{
    const int FirstTip = 3941001;
    const int Tips = 14;
    const int Pictures = 6;
    const int PicturesInChina = 3;

    readonly SceneObject owner;
    readonly ShuffledNumbers pictures = new(1, GlobalConfig.Instance.ServerType == ServerType.CHINA ? PicturesInChina : Pictures);
    readonly ShuffledNumbers tips = new(FirstTip, Tips);
    readonly Sign name;
    readonly Caption errorText;
    readonly List<CS3DImage> ratings = [];
    CS3DImage? shown;
    PnxWindow? bar;

    public CSLoginView(SceneObject owner)
    {
        this.owner = owner;
        name = new Sign(owner);
        new SceneObject("Version", owner) { LocalPosition = new Vector3(156, -95.5f, 0) }
            .Add(new Caption { Text = Version, Size = 3.2f, Align = 1, Color = Color.Parse("988a6e") });
        errorText = new SceneObject("Trouble", owner) { LocalPosition = new Vector3(0, 0, -9.5f) }
            .Add(new Caption { Size = 5, Wrap = 240, Color = Color.Parse("f3e6c8") });
    }

    /// <summary>The version of the program. For developers' editions, also the server.</summary>
    static string Version
    {
        get
        {
            var config = GlobalConfig.Instance;
            var server = config.ServerType switch
            {
                ServerType.LOCAL => "Local Server   ",
                ServerType.TOLMI => "Tolmi Server   ",
                ServerType.TOLMI_VEL_S => "VelS Server   ",
                _ => "",
            };
            return $"{server}Ver: {config.ExeVer / 10000f}{(config.IsWinClient ? $"_{config.SubExeVer}" : "")}";
        }
    }

    /// <summary>Whether this is the loading bar, the only window of the title that needs no input.</summary>
    internal static bool IsLoadingBar(PnxForm form) => form.SingleWindow?.Name == "LoadingBar";

    static string Path(string path) => UIPathInfo.GetConvertPathByPlatfrom(path);

    /// <summary>Shows the first picture and the loading bar.</summary>
    public void StartLoading()
    {
        name.Show(large: true);
        bar = GUIManager.Instance.AddGUIObject(Path("StartView/Prefabs/LoadingBar"));
        ResourceMgr.Instance.Progress += ShowProgress;
        ShowNext();
        var config = GlobalConfig.Instance;
        if (config.ServerType is ServerType.FERRA_MOBILE or ServerType.FERRA_MOBILE_Test)
        {
            if (config.StoreType == StoreType.NSTORE)
                ratings.Add(Rating("GameClass_Icon_15", 1042, 12));
        }
        else if (config.IsKoreaServer)
            ratings.AddRange([Rating("GameClass_text", 437, 220), Rating("GameClass_Icon", 1042, 12)]);

        static CS3DImage Rating(string picture, int x, int y) =>
            ResourceMgr.Load_3DImange_FadeOut(Path("StartView/Image/" + picture), x, y, -2, 0, 0, delay: 2);
    }

    /// <summary>Shows an error without a window; null removes it.</summary>
    public void Tell(string? text) => errorText.Text = text ?? "";

    /// <summary>Shows the next picture and the next tip.</summary>
    public void ShowNext()
    {
        ShowPicture(Path($"StartView/Image/Loading_{pictures.Next():00}"));
        if (bar?.GetControlByType<PnxLabel>("Loading_LBL_GameTip") is { } label)
            label.Text = EscapedText.Read(StringManager.Instance.GetString_KR(tips.Next()) ?? "");
    }

    /// <summary>Shows the title. The login opens when the game's name has moved to its place.</summary>
    public void StartLogin()
    {
        Release();
        DownloadErrors.ShowDownloadErrors();
        ShowPicture(Path("StartView/TitleSky/BGIllust_02"));
        ResourceMgr.Load_3DImange_FadeIn("Img/title/dim", 0, 0, 1, MainScreenController.DefaultXResolution, MainScreenController.DefaultYResolution, 0);
        ResourceMgr.Load_3DImange_FadeIn(Path("StartView/Image/Title_CopyRight"), 20, 690, -9, 308, 16, delay: 1);
        name.MoveUp(() =>
        {
            if (!AutomaticLogin.Instance.Run())
                LoginSelectWindow.OpenLogin();
        });
    }

    /// <summary>Removes the loading bar and the age ratings. The pictures are removed with the scene.</summary>
    public void Release()
    {
        ResourceMgr.Instance.Progress -= ShowProgress;
        GUIManager.Instance.DeleteGUIObject(bar);
        bar = null;
        ratings.ForEach(static picture => picture.Owner.Destroy());
        ratings.Clear();
    }

    void ShowProgress(int done, int total)
    {
        if (bar?.GetControlByType<PnxGauge>("Loading_GAU_MainDeco") is not { } gauge)
            return;
        gauge.Max_Value = total;
        gauge.UpdateCurValueWithAni(0, 0.2f, done);
        if (bar.GetControlByType<PnxLabel>("Loading_LBL_CurLoad") is { } label)
            label.Text = $"{Math.Round(100.0 * done / total)}% ({done}/{total})";
    }

    /// <summary>Shows a picture. All but the first are faded in over the previous one.</summary>
    void ShowPicture(string path)
    {
        const int Width = MainScreenController.DefaultXResolution, Height = MainScreenController.DefaultYResolution;
        if (shown is { } old)
        {
            shown = ResourceMgr.Load_3DImange_FadeIn(path, 0, 0, old.Owner.LocalPosition.Z - 0.01f, Width, Height, 0);
            old.Owner.Destroy(1);
        }
        else
            shown = ResourceMgr.AllocImage(null, path, 0, 0, 10, Width, Height);
    }

    /// <summary>The name of the game: large during loading, smaller over the login.</summary>
    sealed class Sign(SceneObject owner)
    {
        // In front of the picture that dims the view, so that the name is bright while the title fades in.
        const float Depth = -9.5f;

        static string Logo => GlobalConfig.Instance.ServerType is ServerType.FERRA_MOBILE or ServerType.FERRA_MOBILE_Test
            ? "startview_img_titlelogo_mobile"
            : "Title_Logo_01";

        readonly PictureQuad picture = new SceneObject("Name", owner).Add(new PictureQuad { Texture = ImgFactory.LoadImage(Path("StartView/Image/" + Logo)) });

        public void Show(bool large) => Place(large ? 1 : 0);

        public void MoveUp(Action arrived) =>
            picture.Owner.Tween(1f, 0f, 0.5, Place, "easeInOutCubic", delay: 0.3, ended: arrived);

        void Place(float size)
        {
            var width = 139 + 51 * size;
            picture.Size = new Vector2(width, width * picture.Texture!.Height / picture.Texture.Width);
            picture.Owner.LocalPosition = new Vector3(0, 79.6f - 11.2f * size, Depth);
        }
    }
}
