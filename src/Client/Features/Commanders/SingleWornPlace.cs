/*
 * Shows and handles the items that one commander wears, in templates where each place is a control
 * of its own. The methods take the control and the commander, and In finds the item through the
 * control's name, so one method can serve all the places in its Serves attribute. For an empty
 * place In gives null, which becomes the id 0 or no content. A drag runs through Cargo.Current:
 * Lifted writes the item and its wearer there, Takes judges it, and Dropped hands it to Dressing.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>A single place for something that a commander wears, for templates that show it alone: "5554_PIC_Helmet", "5554_BOX_Gem_03".</summary>
sealed class SingleWornPlace : WindowCode<SingleWornPlace>
{
    const string OtherPictures = "5554_PIC_Armor 5554_PIC_Horse 5554_PIC_Jewelry 5554_PIC_Helmet 5554_PIC_Cape 5554_PIC_Gem_01..06";

    [Serves(OtherPictures)]
    static ControlContent Onxxx_5554_PIC_Weapon(PnxControl place, long commander) =>
        ItemValues.Onxxx_ItemID_BOX_ItemIconImg(In(place, commander)?.ID ?? 0);

    [Serves(OtherPictures)]
    static void Over_5554_PIC_Weapon(PnxControl place, long commander) => ItemTooltips.OpenEIDItemTooltip(place, In(place, commander)?.EID ?? 0);

    [Serves(OtherPictures)]
    static void DoubleClicked_5554_PIC_Weapon(PnxControl place, long commander) => Dressing.TakeOff(In(place, commander)?.ID ?? 0, commander);

    /// <summary>Begins to drag the item, which can go to a bag or to another commander.</summary>
    [Serves(OtherPictures)]
    static void Lifted_5554_PIC_Weapon(PnxControl place, long commander)
    {
        // Does nothing without a cargo. An empty place writes the item id 0.
        if (Cargo.Current is { Data: var carried })
            (carried.KeyValue, carried.Wearer) = (In(place, commander)?.ID ?? 0, commander);
    }

    /// <summary>Accepts an item from the bag if it belongs into this place.</summary>
    [Serves(OtherPictures)]
    static bool Takes_5554_PIC_Weapon(PnxControl place) =>
        Cargo.Current is { Source.Name: CommanderGear.BagTable or BagWindow.BagCells, Data.KeyValue: var item }
            && CSItemBasicInfo.Instance.GetItemType(item) == Commander.PlaceIn(place.Name);

    [Serves(OtherPictures)]
    static void Dropped_5554_PIC_Weapon(PnxControl place, long commander)
    {
        // Checks again, so that a wrong item is ignored when it is dropped. The check succeeds
        // only with a cargo, so Cargo.Current can't be null in the next line.
        if (Takes_5554_PIC_Weapon(place))
            Dressing.PutOn(Cargo.Current!.Data, commander);
    }

    [Serves("5554_PIC_ArmorT", "5554_PIC_HorseT", "5554_PIC_JewelryT", "5554_PIC_HelmetT", "5554_PIC_CapeT")]
    static ControlContent Onxxx_5554_PIC_WeaponT(PnxControl place, long commander) => CommanderGear.TranscendMark(In(place, commander));

    [Serves("5554_BOX_Armor", "5554_BOX_Horse", "5554_BOX_Jewelry", "5554_BOX_Helmet", "5554_BOX_Cape", "5554_BOX_Gem_01..06")]
    static ControlContent Onxxx_5554_BOX_Weapon(PnxControl place, long commander) =>
        ItemValues.Onxxx_ItemID_BOX_ItemGradeImg(In(place, commander)?.ID ?? 0);

    /// <summary>
    /// An item with 3 steps shows "3"; one with 0 steps and an empty place both show nothing.
    /// </summary>
    [Serves("5554_LBL_ArmorEnLv", "5554_LBL_HorseEnLv", "5554_LBL_JewelryEnLv", "5554_LBL_CapeEnLv")]
    static ControlContent Onxxx_5554_LBL_WeaponEnLv(PnxControl place, long commander) =>
        In(place, commander)?.GetCount(_FIN_ITEM_CUR_ENCHANT) is > 0 and var steps ? $"{steps}" : ControlContent.Nothing;

    /// <summary>
    /// An empty text from CommanderGear becomes no content.
    /// </summary>
    [Serves("5554_LBL_ArmorReqLv", "5554_LBL_HorseReqLv", "5554_LBL_JewelryReqLv", "5554_LBL_HelmetReqLv", "5554_LBL_CapeReqLv")]
    static ControlContent Onxxx_5554_LBL_WeaponReqLv(PnxControl place, long commander) =>
        CommanderGear.Onxxx_5554_LBL_DetailReqLv(In(place, commander)?.ID ?? 0) is { Length: > 0 } level ? level : ControlContent.Nothing;

    /// <summary>The item in the place to which a control belongs; null if it is empty.</summary>
    static ItemComponent? In(PnxControl control, long commander) =>
        Player.GetCommander(commander)?.GetItemByEquipControlName(control.Name);
}
