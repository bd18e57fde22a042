using static Larkon.Client.CSBattleObjectMgr.PositionType;

namespace Larkon.Client;

/// <summary>Who stands on the stage: one commander on the left, one on the right.</summary>
public sealed partial class CSBattleObjectMgr
{
    /// <summary>Brings somebody onto the stage. Whoever stood there makes room, and nobody stands there twice.</summary>
    public void MakeSprites(long cmd_id, EnterBattleObjectType enterType, PositionType position)
    {
        if (cmd_id == 0)
            return;
        if (IsLeftPosition(position))
        {
            if (LeftCommanderID != cmd_id)
                ResetLeftCommanderSprite();
            LeftCommanderID = cmd_id;
            if (RightCommanderID == cmd_id)
                ResetRightCommanderSprite();
        }
        else
        {
            if (RightCommanderID != cmd_id)
                ResetRightCommanderSprite();
            RightCommanderID = cmd_id;
            if (LeftCommanderID == cmd_id)
                ResetLeftCommanderSprite();
        }
        BattleViewForDesign.Instance.OnViewSpriteEnter(cmd_id, position, enterType);
        ShowBuffInfoUI(GetDirection(position), cmd_id);
    }

    /// <summary>Somebody whom a comrade helps stands opposite him.</summary>
    public void MakeMyTeamSprites(long cmd_id, EnterBattleObjectType enterType) =>
        MakeSprites(cmd_id, enterType, IsLeftCommander(cmd_id) ? RightMyTeam : LeftOtherTeam);

    /// <summary>Everybody else stands on his own side.</summary>
    public void MakeOtherSprites(long cmd_id, EnterBattleObjectType enterType) =>
        MakeSprites(cmd_id, enterType, IsLeftCommander(cmd_id) ? Left : Right);

    void ResetLeftCommanderSprite()
    {
        var gone = LeftCommanderID;
        LeftCommanderID = 0;
        ResetSprite(gone);
    }

    void ResetRightCommanderSprite()
    {
        var gone = RightCommanderID;
        RightCommanderID = 0;
        ResetSprite(gone);
    }

    void AllLoadBattleSprites()
    {
        foreach (var (id, _) in Battledata.BattleObjects)
            BattleViewForDesign.Instance.LoadBattleSrpiteAll(id, IsLeftCommander(id));
    }
}
