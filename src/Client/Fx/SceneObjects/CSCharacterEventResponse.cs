using ZPGUIManager;

namespace Larkon.Client;

/// <summary>Runs when the player clicks a thing of this kind. The method may take what the thing stands for: both of its numbers.</summary>
public sealed class OnSpriteClickedAttribute(SpriteObjectType kind) : HandlerAttribute(kind);

/// <summary>What the things on a map do when the pointer comes to them.</summary>
public static class CSCharacterEventResponse
{
    static readonly Lazy<HandlerTable<SpriteObjectType, Action<long[]>>> Clicks = new(() =>
        new HandlerTable<SpriteObjectType, Action<long[]>>("thing on a map")
            .With<OnSpriteClickedAttribute>(Handlers.In(typeof(CSCharacterEventResponse).Assembly), Handlers.BindNumbers));

    /// <summary>Whether a click on such a thing does anything.</summary>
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

    /// <summary>A question, a script or a dimmed display have the player's whole attention.</summary>
    static void DisPatchSpriteLeftEvent(CSObjectSprite thing)
    {
        if (!IsListening || MsgSystem.Instance.IsMSGDialogOpend || CSPlayer.Instance.IsESSOpened || CSUtils.Instance.IsDisalbeDisPlay)
            return;
        if (SeaGate.IsClosed(thing.SPType))
        {
            SeaGate.SayClosed();
            return;
        }
        // Whoever turns to something else on the map has done with the building that he looked at.
        if (thing.SPType != SpriteObjectType.SPOT_MyBuilding)
            HudMenu.CloseSubMenus();
        if (Clicks.Value.Find(thing.SPType) is { } handler)
            GUIManager.Do($"{thing.SPType} {thing.Par1}", thing.Par2, () => handler([thing.Par1, thing.Par2]));
        else
            Unhandled.Report("click on", $"{thing.SPType}");
    }
}
