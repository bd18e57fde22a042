/*
 * Turns news about a troop into animations, effects and signs on its map object. Fall handles a
 * defeat, Turn a new battle state, and React a changed value such as HP or losses. The object is
 * looked up by troop and may be missing, so most steps then do nothing.
 */
using System.Numerics;
using ZPGUIManager;
using static Larkon.Client.CSLocalMapViewController;
using static Larkon.Client.DunTObjBattleState;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>Shows on the map what happens to a troop.</summary>
static class TroopReactions
{
    [On<TroopFell>]
    static void Fall(TroopFell news)
    {
        var (troop, shown) = (news.Troop, GetInDunObject(news.Troop));
        // A fallen troop must not stay selected.
        if (Instance.SelectObectID == troop.GetID())
            Instance.FreeSelectObject();
        if (IsCalledByBell(troop))
            FadeAway(shown);
        Lay(shown);
        shown?.Owner.Child("Name")?.Destroy();
        ShowBattleSign(troop);
        CSCharacterObjectInfoManager.Instance.DeleteSpriteObject(troop.GetID() + "AuraEffect");
    }

    [On<TroopTurned>]
    static void Turn(TroopTurned news)
    {
        var troop = news.Troop;
        GetInDunObject(troop)?.StopMove();
        // The sprite changes both on entering the flag state and on leaving it. PreBatlleState is
        // read here as the present state, news.Before as the earlier one.
        if (news.Before == DunTObjBattleState_Flagwarpoint || troop.PreBatlleState == DunTObjBattleState_Flagwarpoint)
            Instance.ChangedSprite(troop);
        switch (troop.PreBatlleState)
        {
            case DunTObjBattleState_Normal:
                GetInDunObject(troop)?.PlayAnim("Stand_01");
                Whirl(GetInDunObject(troop), troop);
                break;
            case DunTObjBattleState_Dead:
                Lay(GetInDunObject(troop));
                break;
        }
    }

    [On<TroopChanged>]
    static void React(TroopChanged news)
    {
        var (troop, shown) = (news.Troop, GetInDunObject(news.Troop));
        // The first matching case wins, so the order matters: the case for the mine and defeated
        // troops has to stay above the two that play animations.
        switch (news.Var)
        {
            case _FIN_TROOPOBJ_HP when troop.IsShield():
                ShowDamage(troop, isNew: false);
                break;
            case _FIN_TROOPOBJ_HP when troop.IsRaidBoss():
                shown?.PlayAnim("MeleeAtkInst_01");
                break;
            // The server may report a defeat before its losses. The animation would make the defeated troop stand up.
            case _FIN_TROOPOBJ_KILLTROOPS or _FIN_TROOPOBJ_DEADTROOPS when IsInMine || troop.IsDown:
                break;
            case _FIN_TROOPOBJ_KILLTROOPS when news.Value > 0:
                TurnToEnemy(troop);
                if (GuildWarTroops.PositionOf(troop) is GuildWarRules.Riders or GuildWarRules.Captain)
                    shown?.PlayAnimOnAndOn("MeleeAtkInst_01");
                else
                    shown?.PlayAnim("MeleeAtkInst_01");
                break;
            // A field troop keeps standing, but still gets the burst effect.
            case _FIN_TROOPOBJ_DEADTROOPS when news.Value > 0 && shown is not null:
                shown.PlayAnim(GuildWarTroops.IsOfField(GuildWarTroops.PositionOf(troop)) ? "Stand_01" : "Damage_01");
                CSParticleEffectMgr.Instance.AttatchEffectToTObject(shown.Owner, "EnergyEffects/Prefab/Power_Burst", troop.GetID() + "DamageEffect", new Vector3(0, 8, -1));
                break;
        }
    }

    /// <summary>Shows how damaged an object to defend is. New damage begins with an animation.</summary>
    public static void ShowDamage(DunTroopsObject troop, bool isNew)
    {
        if (GetInDunObject(troop)?.Sprite is not { } sprite)
            return;
        var stage = troop.CheckShieldSpriteHP();
        // The default is set before anything plays, so that PlayDefault already shows the present
        // stage.
        sprite.DefaultAnimation = $"Normal_0{stage}";
        // A new object skips the damage animation. Stage 4, for example, rests in Normal_04 but
        // plays Damage_03, because the number is capped at 3. If Play returns false, the default
        // is shown at once.
        if (isNew || !sprite.Play($"Damage_0{Math.Min(stage, 3)}"))
            sprite.PlayDefault();
    }
}
