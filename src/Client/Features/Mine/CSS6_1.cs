using System.Numerics;
using static Larkon.Client.Dun_ObjectType;
using static Larkon.Client.DunTObjBattleState;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>The name of a troop in the mine, with a bar for its remaining strength.</summary>
public sealed class CSS6_1 : Behaviour
{
    const double UpdateInterval = 0.3;

    /// <summary>In world units, below the troop's feet.</summary>
    const float BelowFeet = 4;

    static readonly Color OwnColour = Color.Parse("00ffff"), GuildColour = Color.Parse("8bfd69"),
        OthersColour = Color.Parse("ffdb80"), MastersColour = Color.Parse("d02d2d");

    Label? _lbl;
    ProgressBar? _hpSlider;
    DunTroopsObject? _dunTroopsObj;

    public void SetDunTroopsObj(DunTroopsObject troopObject)
    {
        _dunTroopsObj = troopObject;
        SetHP();
    }

    /// <summary>Shows the bar of a troop again when it has recovered from a defeat.</summary>
    [On<TroopTurned>]
    static void GetUp(TroopTurned news)
    {
        if (news.Troop.PreBatlleState == DunTObjBattleState_Normal)
            CS2DAssetManager.Instance.GetClone("s6_1", news.Troop.SpriteKeyName)?.Get<CSS6_1>()?.SetDunTroopsObj(news.Troop);
    }

    /// <summary>Shows the health bar. Troops of players have none, because nobody may see their strength.</summary>
    void SetHP()
    {
        StopRoutines(nameof(ShowHP));
        _hpSlider?.Owner.ActiveSelf = false;
        if (!CSLocalMapViewController.IsInMine || TypeOf() == Dun_ObjectType_Player || _dunTroopsObj!.PreBatlleState == DunTObjBattleState_Dead)
            return;
        _hpSlider?.Owner.ActiveSelf = true;
        Run(ShowHP(), nameof(ShowHP));
    }

    /// <summary>0 outside of the mine, 1 for the player's own troop, 2 for his guild, 3 for all others.</summary>
    int GetSelectType() => TypeOf() switch
    {
        _ when !CSLocalMapViewController.IsInMine => 0,
        Dun_ObjectType_NPC => 3,
        Dun_ObjectType_Player => _dunTroopsObj!.IsMyPlayer() ? 1 : GuildManager.Instance.CheckIsMyGuidMember(_dunTroopsObj.GetAID()) ? 2 : 3,
        _ => 0,
    };

    public void Set_Name()
    {
        if (_lbl is null || _dunTroopsObj is null)
            return;
        var position = _dunTroopsObj.GetVarValue(_FIN_TROOPOBJ_TPOSID);
        var isMaster = TypeOf() == Dun_ObjectType_NPC && CSVDataParser.Instance.GetCSVIntData("TroopsPosition", "TPOS_TYPE", position) > 1;
        if (GetSelectType() is > 0 and var type)
            _lbl.Color = isMaster ? MastersColour : type switch { 1 => OwnColour, 2 => GuildColour, _ => OthersColour };
        (_lbl.Text, _lbl.Markup) = TypeOf() switch
        {
            Dun_ObjectType_NPC => (CSVDataParser.Instance.GetKoreanName("TroopsPosition", "TPOS_STRING", position) ?? "", Markup.All),
            Dun_ObjectType_Player => (CSUsersInfo.Instance.GetPlayerName(_dunTroopsObj.GetAID()) ?? "", Markup.None),
            _ => ("", Markup.None),
        };
    }

    public void Update_Position(Vector3 place) =>
        Owner.LocalPosition = CSCameraManager.Instance.GetWorldToScreenPosition(place with { Y = place.Y - BelowFeet });

    protected override void OnCreated()
    {
        _lbl = Owner.Get<Label>();
        _hpSlider = Owner.FirstBelow<ProgressBar>();
    }

    Dun_ObjectType TypeOf() => (Dun_ObjectType)_dunTroopsObj!.GetVarValue(_FIN_TROOPOBJ_TYPE);

    IEnumerable<Wait> ShowHP()
    {
        while (_dunTroopsObj!.PreBatlleState != DunTObjBattleState_Dead)
        {
            _hpSlider!.Value = _dunTroopsObj.GetVarValue(_FIN_TROOPOBJ_HP) / 100f;
            yield return Wait.Seconds(UpdateInterval);
        }
        _hpSlider!.Value = 0;
        _hpSlider.Owner.ActiveSelf = false;
    }
}
