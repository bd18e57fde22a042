using static Larkon.Client.CSBattleObjectMgr.PositionType;

namespace Larkon.Client;

/// <summary>The two commanders on the stage, one on the left and one on the right.</summary>
public sealed partial class CSBattleObjectMgr
{
    /// <summary>Brings a commander onto the stage. He replaces the one on that side, and leaves the other side if he was there.</summary>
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

    /// <summary>Shows a commander who is helped by a friend: on the opposite side, so that both face each other.</summary>
    public void MakeMyTeamSprites(long cmd_id, EnterBattleObjectType enterType) =>
        MakeSprites(cmd_id, enterType, IsLeftCommander(cmd_id) ? RightMyTeam : LeftOtherTeam);

    /// <summary>Shows a commander on his own side.</summary>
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
