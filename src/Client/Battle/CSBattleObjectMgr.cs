namespace Larkon.Client;

/// <summary>
/// Turns the server's battle into what the player sees and touches. It knows whose turn it is, who is aimed at and how fast all is
/// played; its parts show the steps, the board, the gauges and the stage. The windows around it, from the first announcement to the result, are in
/// Features/BattleWindows.
/// </summary>
public sealed partial class CSBattleObjectMgr : Behaviour
{
    public const float BattleSpeedx1 = 1;
    public const float BattleSpeedx2 = 0.75f;
    public const float BattleSpeedx3 = 0.6f;

    /// <summary>How long a commander takes to come onto the stage.</summary>
    public const float BattleObjectEnterTime = 0.5f;

    public const float BattleDialogViewTime = 1;

    /// <summary>How long an icon takes to its place.</summary>
    public const float BattleIconMovingTime = 0.6f;

    /// <summary>The state of somebody whose skill takes several turns.</summary>
    public const long STATE_CASTING_NUMBER = 10;

    /// <summary>The upper hand in its middle; the gauge has twice as much.</summary>
    public const long MaxASPE = 500;

    /// <summary>Where a large commander stands on the stage.</summary>
    public enum PositionType { Left, Right, LeftOtherTeam, RightMyTeam }

    /// <summary>How he comes there; by default he stays hidden.</summary>
    public enum EnterBattleObjectType { Side, UpDown, Default }

    public enum BattleStyle { BattleStyle_PVE, BattleStyle_PVP }

    /// <summary>How the use of a skill ended.</summary>
    public enum USESKILL_RESULT_TYPE { AVOID, SUCCEED, CRITICAL, REATTACK = 6, STOP, DefenceBox, CASTING = 10 }

    /// <summary>The frames of the icons on the board.</summary>
    public enum InBattleUIBG { NORMAL_LEFT, NORMAL_RIGHT, ACTIVE_LEFT, ACTIVE_RIGHT, DEFAULT }

    public static CSBattleObjectMgr Instance => SceneService.Of<CSBattleObjectMgr>();

    /// <summary>All delays of a battle are multiplied by it. The player's choice stays from battle to battle.</summary>
    public float BattleAccParameter { get; set; } = BattleSpeedx1;

    /// <summary>How many results have been played in this battle.</summary>
    public long CurbattleTurn { get; set; }

    /// <summary>The commander who stands on the left of the stage, or 0.</summary>
    public long LeftCommanderID { get; set; }

    /// <inheritdoc cref="LeftCommanderID"/>
    public long RightCommanderID { get; set; }

    public bool IsBattleStarted { get; set; }

    /// <summary>The seconds that are left for a choice.</summary>
    public long LeftTimeOfSelectTargetAndSkill { get; set; }

    /// <summary>The state of the guard who stepped in, 0 without one.</summary>
    public long CurGuardState { get; set; }

    public USESKILL_RESULT_TYPE CurSkillSuccessType { get; set; }

    /// <summary>Pointing at icons does nothing while a lesson is shown. Whoever lies under the pointer when it ends counts as pointed at.</summary>
    public bool ForceOffDetectMouseOnBattle
    {
        get;
        set
        {
            var hasEnded = field && !value;
            field = value;
            if (hasEnded)
                MouseOnRestingPointer();
        }
    }

    /// <summary>Something is being played, or asked for: pointing at icons does nothing.</summary>
    public bool IsSpriteActing { get; set; } = true;

    /// <summary>Whose turn it is.</summary>
    public long CurAttackerID { get; set; }

    /// <summary>Whom the player points at.</summary>
    public long CurEnemyID { get; set; }

    public long CurSkillID { get; set; }

    /// <summary>One of the player's commanders waits for his choice.</summary>
    public bool PlayerAttackTurn { get; set; }

    public bool IsManToManRevenge { get; set; }

    /// <summary>The very first battle was won.</summary>
    public bool IsDeputyWinForTutorial { get; set; }

    /// <summary>The level of the raid's boss, 0 in other battles. It is known before the server has let anybody attack him.</summary>
    public long RaidBoossLevel
    {
        get => GetBattleDetailType() == BattleDetailType.BattleDetailType_RaidBoss ? field : 0;
        set;
    }

    /// <summary>What is shown next begins a new turn.</summary>
    public bool IsNewTurn { get; set; } = true;

    public long MyTeamCmdIDByMouserOver { get; set; }

    /// <summary>The upper hand as it is shown, -1 before.</summary>
    public long Cur_ASPE { get; set; } = -1;

    public SceneObject? BackgroundGO { get; set; }

    public long CurForm_ID { get; set; }

    public long Cur_Ge_Commander_ID { get; set; }

    /// <summary>The battle itself.</summary>
    public CSBattleData Battledata { get; } = new();
}
