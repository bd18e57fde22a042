using System.Numerics;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>The effects on the stage, and the sounds of running troops.</summary>
public partial class BattleView
{
    /// <summary>The column with the effect that is shown when a skill begins; <see cref="Arrival"/> is the one for its hit.</summary>
    protected const string Launch = "ASK_EFT_LAUNCH";

    protected const string Arrival = "ASK_EFT_HIT";

    /// <summary>The height of the effects above the ground.</summary>
    const float EffectYPos = 40;

    /// <summary>In front of everything on a map.</summary>
    const float BeforeMap = -3;

    AudioSource? lastMoveEffectSound;

    static CSVDataParser Tables => CSVDataParser.Instance;

    /// <summary>Runs an action later in the scene of a skill. The seconds are at normal speed. The end of the battle cancels it.</summary>
    protected void After(float seconds, Action act)
    {
        Run(Later(seconds * Manager.BattleAccParameter, act), nameof(After));

        static IEnumerable<Wait> Later(double delay, Action act)
        {
            if (delay > 0)
                yield return Wait.Seconds(delay);
            act();
        }
    }

    /// <summary>Shows an effect above the ground of the stage. If the player has switched effects off, only its sound is played.</summary>
    /// <param name="looksRight">The direction in which the effect points.</param>
    protected SceneObject? ShowEffectAt(string path, float x, bool looksRight)
    {
        if (EffectFactory.Instance.Make(path, Effects) is not { } effect)
            return null;
        if (!CSParticleEffectMgr.Instance.IsViewBattleEffect)
            HideAllButSound(effect);
        effect.LocalPosition = new Vector3(x, EffectYPos, 0);
        Adjust(effect, looksRight);
        return effect;
    }

    /// <summary>The parent of all present effects.</summary>
    protected SceneObject Effects => Owner.Child("Effects") ?? Owner.AddChild("Effects");

    /// <summary>The middle of a troop in its own place.</summary>
    protected static float PlaceOf(bool isLeft) => isLeft ? -1 : 849;

    static void Adjust(SceneObject effect, bool looksRight)
    {
        if (effect.Get<ScoredEffect>() is { } played)
            (played.IsMirrored, played.Height, played.Speed) = (!looksRight, EffectYPos / CSCameraManager.WorldUnit, 1 / Manager.BattleAccParameter);
    }

    static void HideAllButSound(SceneObject effect)
    {
        if (effect.Get<ScoredEffect>() is { } played)
            played.Parts = [.. played.Parts.Where(part => part.Way == EffectWay.Sound)];
        else
            effect.Destroy();
    }

    protected SceneObject? ShowSkillEffect(long skill, string column, float x, bool looksRight) =>
        Tables.GetCSVData("Skill_Active", column, skill) is { Length: > 1 } path ? ShowEffectAt(path, x, looksRight) : null;

    /// <summary>Shows only the effect with which a skill begins: on the stage, or outside of a battle over the middle of the map.</summary>
    public void MakeEffectLaunch(long skill)
    {
        if (Manager.IsBattleStarted)
            ShowSkillEffect(skill, Launch, PlaceOf(isLeft: true), looksRight: true);
        else if (Tables.GetCSVData("Skill_Active", Launch, skill) is { Length: > 1 } path)
            CSParticleEffectMgr.Instance.CreateEffect(path, CSCameraManager.Instance.GetWorldPosFromPixelPos(
                MainScreenController.DefaultXResolution / 2, MainScreenController.DefaultYResolution / 2, BeforeMap));
    }

    /// <summary>Shows dust behind a running troop.</summary>
    void RaiseDust(long cmd_id, float seconds)
    {
        const float behind = 40;
        if (TroopOf(cmd_id) is not { Owner.IsActive: true } troop || EffectFactory.Instance.Make("Move/MoveDust_01", troop.Owner) is not { } dust)
            return;
        dust.LocalPosition = new Vector3(troop.LooksRight ? -behind : behind, EffectYPos - troop.Owner.LocalPosition.Y, 0);
        Adjust(dust, troop.LooksRight);
        if (dust.Get<ScoredEffect>() is { } played)
            played.Seconds = seconds;
    }

    void PlayEffectSoundMelee(long cmd_id)
    {
        DeleteLastMoveEffectSound();
        var sound = Player.GetPlayerData(cmd_id, _FIN_CUR_TMOS) switch
        {
            15 or 16 => "EFT_Footstep_Horse_03",
            32 => "EFT_Attack_Tiger",
            35 or 36 => "EFT_Footstep_Normal_02",
            45 or 46 => "EFT_Footstep_Wagon_01",
            51 => "EFT_Attack_Panda",
            60 or 61 or 62 => "EFT_Attack_Womans",
            101 => "EFT_Attack_Pigs",
            _ => "EFT_Attack_Mans",
        };
        lastMoveEffectSound = CSSoundController.Instance.AddAudioSource(null, "CompulsorySound/BattleSound/" + sound, loop: true);
    }

    protected void DeleteLastMoveEffectSound()
    {
        if (lastMoveEffectSound.Exists())
            CSSoundController.Instance.DeleteAudioSource(lastMoveEffectSound.Owner);
        lastMoveEffectSound = null;
    }
}
