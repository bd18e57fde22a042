using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>A commander in the battle: place, action points, state and icon.</summary>
public sealed partial class CSBattleObject(KXTarget type) : InventoryBase(_FIN_BTL_OBJECT_START, _FIN_BTL_OBJECT_END)
{
    long force = -1;

    /// <summary>When the commander's special skill is shown.</summary>
    public enum SPShowTimeOption { None, Before, AfterAttack, AfterHPChange }

    /// <summary>Whether the commander fights for or against the player.</summary>
    public KXTarget BOType => type;

    /// <summary>The number of soldiers as shown. It changes with the scene, later than the record.</summary>
    public long Cur_Force { get => force == -1 ? force = CSBattleObjectMgr.Instance.GetCurForceOrHp(GetID_Cmd()) : force; set => force = value; }

    public long Cur_Grd_Val { get; set; }

    public SPShowTimeOption SPTimeOption { get; set; }

    public bool IsDead { get; set; }

    public bool IsWithDraw { get; set; }

    /// <summary>The skills offered on the icon while the player points at it.</summary>
    public List<long> TempSkillList { get; } = [];

    public long BactPreViewCount { get; set; }

    public CSBattleBuff BattleBuff { get; } = new();

    /// <summary>The commander's icon on the board.</summary>
    public PnxWindow? BattleWindow { get => field.Exists() ? field : null; set; }

    public long Position => GetVarValue(_FIN_BTL_POSITION);

    /// <summary>The commander's state; 3 to 6 are guards.</summary>
    public long State => GetVarValue(_FIN_BTL_CMD_STAT);

    public long GetID_Cmd() => GetVarValue(_FIN_BTL_CMD_ID);
}
