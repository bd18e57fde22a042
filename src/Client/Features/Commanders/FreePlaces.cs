using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>Which places of a formation light up for a commander on his way there.</summary>
sealed class FreePlaces : WindowCode<FreePlaces>
{
    /// <summary>In a full formation only those that somebody would give up for him, unless he stands in it already.</summary>
    static bool Takes_5554_TST_Disposition(PnxTextureTable places, int place)
    {
        var formation = Player.CurSelectedFormationID;
        return Disposition.Carried > 0 && (places.GetSortData(place) is { KeyValue: > 0 }
            || Player.MyNation?.GetPosIndexOfCommander(formation, Disposition.Carried) is > 0 and <= FormationPos.Main
            || Player.MyNation?.GetCountCMDOnFormation(formation) < Player.GetDispositionMaxNumber());
    }

    /// <summary>Those that have been opened.</summary>
    static bool Takes_5554_TXT_DispositionSupport(int place) => Disposition.Carried > 0 && place < Player.GetPlayerData(0, _FIN_PC_CHEER_COUNT);
}
