using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>Somebody who takes part in the battle: his place, his points, his state and what is shown of him.</summary>
public sealed partial class CSBattleObject(KXTarget type) : InventoryBase(_FIN_BTL_OBJECT_START, _FIN_BTL_OBJECT_END)
{
    long force = -1;

    /// <summary>When his special skill is shown.</summary>
    public enum SPShowTimeOption { None, Before, AfterAttack, AfterHPChange }

    /// <summary>Whether he fights for the player.</summary>
    public KXTarget BOType => type;

    /// <summary>His men as they are shown: the gauge follows the fight, not the record.</summary>
    public long Cur_Force { get => force == -1 ? force = CSBattleObjectMgr.Instance.GetCurForceOrHp(GetID_Cmd()) : force; set => force = value; }

    public long Cur_Grd_Val { get; set; }

    public SPShowTimeOption SPTimeOption { get; set; }

    public bool IsDead { get; set; }

    public bool IsWithDraw { get; set; }

    /// <summary>The skills that are offered on his icon while the player points at it.</summary>
    public List<long> TempSkillList { get; } = [];

    public long BactPreViewCount { get; set; }

    public CSBattleBuff BattleBuff { get; } = new();

    /// <summary>His icon on the board.</summary>
    public PnxWindow? BattleWindow { get => field.Exists() ? field : null; set; }

    public long Position => GetVarValue(_FIN_BTL_POSITION);

    /// <summary>His state; 3 to 6 are guards.</summary>
    public long State => GetVarValue(_FIN_BTL_CMD_STAT);

    public long GetID_Cmd() => GetVarValue(_FIN_BTL_CMD_ID);
}
