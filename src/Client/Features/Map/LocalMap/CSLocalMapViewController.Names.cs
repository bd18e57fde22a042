namespace Larkon.Client;

/// <summary>Shows names on the map that arrive after the objects they belong to.</summary>
public sealed partial class CSLocalMapViewController
{
    [On<PlayerNamed>]
    void ShowName(PlayerNamed news)
    {
        var player = news.Account;
        GuildsNamed();
        if (CSPlayer.Instance.IsMe(player))
            Game.Current.AtEndOfStep(MakeMyBuildingSprite);
        foreach (var troop in DungeonManager.Instance.GetDefaultDungeon()?.GetListDunTroopsObject() ?? [])
        {
            if (!troop.IsPlayer() || troop.GetAID() != player)
                continue;
            if (IsInMine)
            {
                CS2DAssetManager.Instance.GetClone("s6_1", troop.SpriteKeyName)?.Get<CSS6_1>()?.Set_Name();
                if (SelectObectID == troop.GetID())
                    ShowChosenInMine(troop);
            }
            else if (GetInDunObject(troop)?.Owner.FirstBelow<TroopName>() is null)
                ChangedSprite(troop);
        }
    }

    [OnBinary(PacketCommandID.PCCOMMAND_GC_REQ_GUILDLIST_BIN, Order = 1)]
    static void GuildsNamed() => Game.Current.AtEndOfStep(Instance.AddObjectsAgain);

    /// <summary>Replaces the objects on the map as soon as no button is held: a click only counts if its object still exists at the release.</summary>
    void AddObjectsAgain()
    {
        if (Game.Current.Input.IsHeld(PointerButton.Left))
        {
            Game.Current.AtEndOfStep(AddObjectsAgain);
            return;
        }
        RenameOwners();
        AddGuildHouses();
        if (CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_Guild_Chaos)
            MakeGuildChaosObjectSprite();
        else if (CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_Guild_House)
            RenameVisitors();
    }

    /// <summary>Writes the names of the players in a guild's house again if the names of their guilds were missing. Beaten players have none.</summary>
    static void RenameVisitors()
    {
        foreach (var troop in DungeonManager.Instance.GetDefaultDungeon()?.GetListDunTroopsObject() ?? [])
        {
            if (!troop.IsPlayer() || GetInDunObject(troop) is not { } shown || shown.Owner.Child("Name") is not { } name
                || name.Get<Caption>()!.Text == NameOfLord(troop.GetAID()))
                continue;
            name.Destroy();
            AddName(shown, troop);
        }
    }
}
