using ZPGUIManager;

namespace Larkon.Client;

/// <summary>Marks the method that is called when the player clicks an object of this type. It may take the object's two numbers.</summary>
public sealed class OnSpriteClickedAttribute(SpriteObjectType kind) : HandlerAttribute(kind);

/// <summary>Handles the pointer for the objects on a map.</summary>
public static class CSCharacterEventResponse
{
    static readonly Lazy<HandlerTable<SpriteObjectType, Action<long[]>>> Clicks = new(() =>
        new HandlerTable<SpriteObjectType, Action<long[]>>("thing on a map")
            .With<OnSpriteClickedAttribute>(Handlers.OfClient, Handlers.BindNumbers));

    /// <summary>Whether a click on this type of object does anything.</summary>
    public static bool IsServed(SpriteObjectType kind) => Clicks.Value.Find(kind) != null;

    static bool IsListening => CSCharacterObjectInfoManager.Instance.IsEventHandlerEnable && !CSPlayer.Instance.IsAutoBattling;

    public static void Hear(CSObjectSprite thing, in PointerEvent e)
    {
        switch (e.Act)
        {
            case PointerAct.Over when IsListening && !SeaGate.IsClosed(thing.SPType):
                thing.Light(true);
                break;
            case PointerAct.Out:
                thing.Light(false);
                break;
            case PointerAct.Press or PointerAct.Drag:
                CSCameraManager.Instance.MCam?.OnPointer(e);
                break;
            case PointerAct.Click when e.Button == PointerButton.Left && CSCameraManager.Instance.MCam?.IsDragged != true:
                DisPatchSpriteLeftEvent(thing);
                break;
        }
    }

    /// <summary>Handles a click. It is ignored during a question or a script, and while the view is dimmed.</summary>
    static void DisPatchSpriteLeftEvent(CSObjectSprite thing)
    {
        if (!IsListening || MsgSystem.Instance.IsMSGDialogOpend || CSPlayer.Instance.IsESSOpened || CSUtils.Instance.IsDisalbeDisPlay)
            return;
        if (SeaGate.IsClosed(thing.SPType))
        {
            SeaGate.SayClosed();
            return;
        }
        // Any other object ends the selection of a building: its menu closes.
        if (thing.SPType != SpriteObjectType.SPOT_MyBuilding)
            HudMenu.CloseSubMenus();
        if (Clicks.Value.Find(thing.SPType) is { } handler)
            GUIManager.Do($"{thing.SPType} {thing.Par1}", thing.Par2, () => handler([thing.Par1, thing.Par2]));
        else
            Unhandled.Report("click on", $"{thing.SPType}");
    }
}
