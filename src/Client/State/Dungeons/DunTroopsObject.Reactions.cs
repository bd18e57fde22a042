/*
 * Turns values that come in for a troop into what the player sees of it: animations, effects,
 * windows and signs on the map. UpdateDataPair lets the base class take in the whole list first,
 * then hands the pairs one by one to React, which picks a reaction by var, value and kind of
 * troop. A new battle state goes on to OnStateChanged, while damage to what a team has to hold
 * goes to ShowDamage. PreBatlleState links these steps, as it holds the state shown last and
 * decides whether a pair is news at all.
 */
using System.Numerics;
using ZPGUIManager;
using static Larkon.Client.DunTObjBattleState;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>What is seen when something happens to a troop.</summary>
public sealed partial class DunTroopsObject
{
    /// <summary>
    /// Looked up anew at each use, and null while the map has no sprite for the troop, hence the
    /// null checks around it.
    /// </summary>
    CSObjectSprite? Shown => CSLocalMapViewController.GetInDunObject(this);

    public override void UpdateDataPair(ReadOnlySpan<VarDataPair> dataList)
    {
        // Has to come before the reactions, since they read the troop's stored values, such as the
        // HP in CheckShieldSpriteHP.
        base.UpdateDataPair(dataList);
        foreach (var pair in dataList)
            React(pair.Var, pair.Value);
        if (IsPlayer())
            DungeonEnd.ShowChanges();
    }

    /// <summary>
    /// The order of the cases matters: the guarded HP cases must precede the plain one, and the
    /// case for troops that are down must precede those that play blows. A lord's clear value
    /// matches no case.
    /// </summary>
    void React(long var, long value)
    {
        switch (var)
        {
            case _FIN_TROOPOBJ_CLEAR when value > 0 && !IsPlayer():
                CSRaidInfo.Instance.AskAgain();
                if (CSLocalMapViewController.Instance.SelectObectID == GetID())
                    CSLocalMapViewController.Instance.FreeSelectObject();
                if (CSLocalMapViewController.IsCalledByBell(this))
                    CSLocalMapViewController.FadeAway(Shown);
                CSLocalMapViewController.Lay(Shown);
                Shown?.Owner.Child("Name")?.Destroy();
                CSLocalMapViewController.ShowBattleSign(this);
                CSCharacterObjectInfoManager.Instance.DeleteSpriteObject(GetID() + "AuraEffect");
                break;
            case _FIN_TROOPOBJ_HP when IsShield():
                ShowDamage(isNew: false);
                DungeonHud.Update_5534_GAU_StrongholdHP();
                break;
            case _FIN_TROOPOBJ_HP when IsRaidBoss():
                Shown?.PlayAnim("MeleeAtkInst_01");
                YardTroops.Update_5912_WIN_RaidBossInfo();
                CSRaidInfo.Instance.AskAgain();
                break;
            case _FIN_TROOPOBJ_HP:
                GUIManager.Instance.Refresh(GUIManager.GUIPath("GUI/HUDDungeon/5538_WIN_DunEnemyInfo"));
                break;
            case _FIN_TROOPOBJ_BATTLESTATE when (DunTObjBattleState)value != PreBatlleState:
                var before = PreBatlleState;
                // Set before the call, because OnStateChanged reads the new state from here and
                // gets the old one as its argument. A repeated state fails the guard above and
                // restarts nothing.
                PreBatlleState = (DunTObjBattleState)value;
                OnStateChanged(before);
                break;
            // That somebody is down may be told before what it has cost him.
            case _FIN_TROOPOBJ_KILLTROOPS or _FIN_TROOPOBJ_DEADTROOPS when CSLocalMapViewController.IsInMine || IsDown:
                break;
            case _FIN_TROOPOBJ_KILLTROOPS when value > 0:
                CSLocalMapViewController.TurnToEnemy(this);
                if (GuildWarTroops.PositionOf(this) is GuildWarRules.Riders or GuildWarRules.Captain)
                    Shown?.PlayAnimOnAndOn("MeleeAtkInst_01");
                else
                    Shown?.PlayAnim("MeleeAtkInst_01");
                break;
            case _FIN_TROOPOBJ_DEADTROOPS when value > 0 && Shown is { } hurt:
                hurt.PlayAnim(GuildWarTroops.IsOfField(GuildWarTroops.PositionOf(this)) ? "Stand_01" : "Damage_01");
                CSParticleEffectMgr.Instance.AttatchEffectToTObject(hurt.Owner, "EnergyEffects/Prefab/Power_Burst", GetID() + "DamageEffect", new Vector3(0, 8, -1));
                break;
        }
    }

    void OnStateChanged(DunTObjBattleState before)
    {
        Shown?.StopMove();
        // Both entering and leaving this state count, so the old state is needed as well as the
        // new.
        if (before == DunTObjBattleState_Flagwarpoint || PreBatlleState == DunTObjBattleState_Flagwarpoint)
            CSLocalMapViewController.Instance.ChangedSprite(this);
        if (CSLocalMapViewController.Instance.SelectObectID == GetID())
            TroopWindows.ChosenTroopChanged();
        switch (PreBatlleState)
        {
            case DunTObjBattleState_Normal:
                if (IsMyPlayer())
                    RegenTimeWindow.Delete_5169_WIN_RegenTime();
                Shown?.PlayAnim("Stand_01");
                CSLocalMapViewController.Whirl(Shown, this);
                CS2DAssetManager.Instance.GetClone("s6_1", SpriteKeyName)?.Get<CSS6_1>()?.SetDunTroopsObj(this);
                break;
            case DunTObjBattleState_Dead:
                if (IsMyPlayer() && !CSLocalMapViewController.IsInMine)
                    RegenTimeWindow.Instance.Set_RegenTime_War(1);
                CSLocalMapViewController.Lay(Shown);
                break;
        }
    }

    /// <summary>How much of what has to be held still stands: 1 for nearly all, 4 for nearly nothing.</summary>
    public int CheckShieldSpriteHP()
    {
        // A double, so that the division below keeps its fraction. With 1000 as the most, 700 HP
        // gives stage 1, 699 gives 2, 399 gives 3 and 99 gives 4.
        var most = (double)CSVDataParser.Instance.GetCSVIntData("Dungeon", "DG_SHIELD_HP", owner.OwnerDungeon.GetDunOID());
        return (GetVarValue(_FIN_TROOPOBJ_HP) / most) switch { >= 0.7 => 1, >= 0.4 => 2, >= 0.1 => 3, _ => 4 };
    }

    /// <summary>Shows the damage, after the blow that has done it.</summary>
    public void ShowDamage(bool isNew)
    {
        if (Shown?.Sprite is not { } sprite)
            return;
        var stage = CheckShieldSpriteHP();
        // Set before anything plays, so that PlayDefault below already shows the new stage.
        sprite.DefaultAnimation = $"Normal_0{stage}";
        // Damage animations are asked for only up to number 3, so stage 4 plays "Damage_03" but
        // rests in "Normal_04". A new sprite skips the blow, and one that can't play it goes
        // straight to its default.
        if (isNew || !sprite.Play($"Damage_0{Math.Min(stage, 3)}"))
            sprite.PlayDefault();
    }
}
