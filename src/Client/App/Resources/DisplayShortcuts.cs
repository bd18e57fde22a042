namespace Larkon.Client;

/// <summary>Short ways to switches that many features turn.</summary>
public static class DisplayShortcuts
{
    const double MapChangeSeconds = 0.8;

    extension(CSUtils _)
    {
        /// <inheritdoc cref="DisplaySwitch"/>
        public bool IsDisalbeDisPlay { get => DisplaySwitch.Instance.IsOff; set => DisplaySwitch.Instance.IsOff = value; }

        /// <inheritdoc cref="DisplaySwitch.IsEnableInitHUD"/>
        public bool IsEnableInitHUD { get => DisplaySwitch.Instance.IsEnableInitHUD; set => DisplaySwitch.Instance.IsEnableInitHUD = value; }

        /// <summary>The map is changing, so that nobody can ask for another one. It ends by itself.</summary>
        public bool IsHUDMainBtnState
        {
            get => Game.Current.Time.Now < Singleton<MapChange>.Instance.Ends;
            set
            {
                if (value != CSUtils.Instance.IsHUDMainBtnState)
                    Singleton<MapChange>.Instance.Ends = value ? Game.Current.Time.Now + MapChangeSeconds : 0;
            }
        }
    }

    [DelayedCall("UpdateHUDMainBtnState")]
    static void UpdateHUDMainBtnState() => CSUtils.Instance.IsHUDMainBtnState = false;

    sealed class MapChange : IAccountState
    {
        public double Ends { get; set; }
    }
}
