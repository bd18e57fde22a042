namespace Larkon.Client;

/// <summary>Adds frequently used switches to <see cref="CSUtils"/>.</summary>
public static class DisplayShortcuts
{
    const double MapChangeSeconds = 0.8;

    extension(CSUtils _)
    {
        /// <inheritdoc cref="DisplaySwitch"/>
        public bool IsDisalbeDisPlay { get => DisplaySwitch.Instance.IsOff; set => DisplaySwitch.Instance.IsOff = value; }

        /// <inheritdoc cref="DisplaySwitch.IsEnableInitHUD"/>
        public bool IsEnableInitHUD { get => DisplaySwitch.Instance.IsEnableInitHUD; set => DisplaySwitch.Instance.IsEnableInitHUD = value; }

        /// <summary>Whether the map is changing and no other one can be opened. It ends by itself.</summary>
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
