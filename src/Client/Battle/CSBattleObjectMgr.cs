namespace Larkon.Client;

/// <summary>
/// Shows the server's battle and handles the player's choices in it. It knows whose turn it is, the chosen target
/// and the speed. The windows around the battle, from its announcement to the result, are in Features/BattleWindows.
/// </summary>
public sealed partial class CSBattleObjectMgr : Behaviour
{
    public const float BattleSpeedx1 = 1;
    public const float BattleSpeedx2 = 0.75f;
    public const float BattleSpeedx3 = 0.6f;

    /// <summary>Seconds in which a commander enters the stage.</summary>
    public const float BattleObjectEnterTime = 0.5f;

    public const float BattleDialogViewTime = 1;

    /// <summary>Seconds in which an icon moves to its place.</summary>
    public const float BattleIconMovingTime = 0.6f;

    /// <summary>The state of a commander who prepares a skill for several turns.</summary>
    public const long STATE_CASTING_NUMBER = 10;

    /// <summary>The upper hand when the battle is even. The gauge reaches from 0 to twice this value.</summary>
    public const long MaxASPE = 500;

    /// <summary>Where a commander stands on the stage. The last two are for friends who face each other.</summary>
    public enum PositionType { Left, Right, LeftOtherTeam, RightMyTeam }

    /// <summary>How a commander enters the stage. By default he stays hidden.</summary>
    public enum EnterBattleObjectType { Side, UpDown, Default }

    public enum BattleStyle { BattleStyle_PVE, BattleStyle_PVP }

    /// <summary>The result of a skill.</summary>
    public enum USESKILL_RESULT_TYPE { AVOID, SUCCEED, CRITICAL, REATTACK = 6, STOP, DefenceBox, CASTING = 10 }

    /// <summary>The frames of the icons on the board.</summary>
    public enum InBattleUIBG { NORMAL_LEFT, NORMAL_RIGHT, ACTIVE_LEFT, ACTIVE_RIGHT, DEFAULT }

    public static CSBattleObjectMgr Instance => SceneService.Of<CSBattleObjectMgr>();

    /// <summary>All durations in a battle are multiplied by this. The player's setting is kept for later battles.</summary>
    public float BattleAccParameter { get; set; } = BattleSpeedx1;

    /// <summary>How many results have been shown in this battle.</summary>
    public long CurbattleTurn { get; set; }

    /// <summary>The commander on the left of the stage, or 0.</summary>
    public long LeftCommanderID { get; set; }

    /// <inheritdoc cref="LeftCommanderID"/>
    public long RightCommanderID { get; set; }

    public bool IsBattleStarted { get; set; }

    /// <summary>The seconds left for a choice.</summary>
    public long LeftTimeOfSelectTargetAndSkill { get; set; }

    /// <summary>The state of the guard who protects the target of the present skill; 0 without one.</summary>
    public long CurGuardState { get; set; }

    public USESKILL_RESULT_TYPE CurSkillSuccessType { get; set; }

    /// <summary>Whether pointing at icons does nothing, as during a tutorial. When it ends, the icon under the pointer counts as entered.</summary>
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

    /// <summary>Whether pointing at icons does nothing because a skill is being requested or shown.</summary>
    public bool IsSpriteActing { get; set; } = true;

    /// <summary>The commander whose turn it is.</summary>
    public long CurAttackerID { get; set; }

    /// <summary>The commander whom the player points at.</summary>
    public long CurEnemyID { get; set; }

    public long CurSkillID { get; set; }

    /// <summary>Whether one of the player's commanders waits for the player's choice.</summary>
    public bool PlayerAttackTurn { get; set; }

    public bool IsManToManRevenge { get; set; }

    /// <summary>Whether the player has won the very first battle.</summary>
    public bool IsDeputyWinForTutorial { get; set; }

    /// <summary>The level of a raid's boss, 0 in other battles. It is already known before the battle begins.</summary>
    public long RaidBoossLevel
    {
        get => GetBattleDetailType() == BattleDetailType.BattleDetailType_RaidBoss ? field : 0;
        set;
    }

    /// <summary>Whether the next result begins a new turn.</summary>
    public bool IsNewTurn { get; set; } = true;

    public long MyTeamCmdIDByMouserOver { get; set; }

    /// <summary>The upper hand as shown on the screen; -1 before the first one.</summary>
    public long Cur_ASPE { get; set; } = -1;

    public SceneObject? BackgroundGO { get; set; }

    public long CurForm_ID { get; set; }

    public long Cur_Ge_Commander_ID { get; set; }

    public CSBattleData Battledata { get; } = new();
}
