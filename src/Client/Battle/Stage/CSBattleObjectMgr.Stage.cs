namespace Larkon.Client;

/// <summary>The background, the music and the names of those who fight.</summary>
public sealed partial class CSBattleObjectMgr
{
    public void MakeBattleBackGround(long isDay) { }

    public void DeleteBackGround() { }

    public void PlayBattleStartBG() { }

    public void CheckSP2_LeftDays() { }

    /// <summary>Fills the window of those who wait behind a side.</summary>
    public void Update_BattleUI_TXT_Support(KXDirection direction) { }

    /// <summary>The name of an enemy, with a number where several are alike.</summary>
    public string GetConvertCMDName(long cmd_id) => "";

    /// <summary>Takes a commander off the stage.</summary>
    public void ResetSprite(long cmd_id)
    {
        if (cmd_id > 0)
            BattleViewForDesign.Instance.OnDeleteSpriteObject(cmd_id);
    }

    public void ShowRevivalEffect(KXDirection direction) { }

    public void ShowJoinSupportorEffect(KXDirection direction) { }

    /// <summary>Clears the stage when a battle is forgotten: sprites, effects, weather.</summary>
    void ResetStage() => BattleViewForDesign.Instance.ClearAllEffects();
}
