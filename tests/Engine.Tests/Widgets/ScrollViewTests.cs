/*
 * Tests how a list of ten rows scrolls by dragging, by the wheel and by its rail, and how a held
 * row comes off it. xUnit makes a new instance for each test, so each starts with its own screen
 * at offset 0 and disposes of it afterwards. The tests send input through the screen, then read
 * the list's position. Pointer moves are in units of the virtual screen, of which 1.2 make one
 * unit of the widgets.
 */
using System.Numerics;

namespace Larkon.Engine.Tests;

public sealed class ScrollViewTests : IDisposable
{
    /// <summary>Reads the position of a list once in each step, as a list that reuses its rows does.</summary>
    sealed class Follower : Behaviour
    {
        public float Seen { get; private set; }

        protected override void OnLateFrame() => Seen = Owner.LocalPosition.Y;
    }

    readonly WidgetScreen screen = new("""
        <Panel name="list" size="200 100">
          <ScrollView />
          <Rows width="200" height="40">
            <Repeat count="10"><Button name="row{n}"><DragItem needsHold="true" /></Button></Repeat>
          </Rows>
        </Panel>
        <ScrollRail name="rail" size="12 100" position="120 0 0" view="list" />
        <Widget name="bag" size="50 50" position="300 0 0" isTouchable="true" />
        """);

    public void Dispose() => screen.Dispose();

    /// <summary>
    /// Grows as the list moves up. Ten rows of 40 are 400 high and the panel shows 100, so at rest
    /// it lies between 0 and 300.
    /// </summary>
    float Offset => screen["list"].LocalPosition.Y;

    [Fact]
    public void Dragging_a_row_moves_the_list_and_does_not_click()
    {
        var clicks = 0;
        screen.Get<Button>("row2").Clicked.Add(() => clicks++);
        var follower = screen["list"].Add<Follower>();
        screen.Press("row2");
        for (var i = 0; i < 4; i++)
        {
            screen.Move(0, -12);
            screen.Game.Step();
            // The list has to move before the late frame, or the follower would see the offset of
            // the step before.
            Assert.Equal(Offset, follower.Seen);
        }
        // Four moves of 12 are 48 on the virtual screen, and 48 / 1.2 = 40.
        Assert.Equal(40, Offset, 0.01f);
        screen.Release();
        Assert.Equal(0, clicks);

        screen.Wait(2);
        // The list runs on after the release, but not past its end.
        Assert.InRange(Offset, 41, 300);
    }

    [Fact]
    public void A_list_that_was_pulled_too_far_comes_back()
    {
        screen.Press("row1");
        screen.Move(0, 60);
        screen.Game.Step();
        Assert.True(Offset < -10);
        screen.Release();
        screen.Wait(2);
        Assert.Equal(0, Offset, 0.01f);
    }

    [Fact]
    public void The_wheel_moves_as_far_as_there_is_something()
    {
        screen.Wheel("row1", -2);
        screen.Game.Step();
        Assert.Equal(96, Offset, 0.01f);
        for (var i = 0; i < 10; i++)
            screen.Wheel("bag", -2);
        Assert.Equal(96, Offset, 0.01f);
        screen.Get<ScrollView>("list").ResetPosition();
        Assert.Equal(0, Offset, 0.01f);
        screen.Get<ScrollView>("list").PositionOnReset = Vector2.One;
        screen.Get<ScrollView>("list").ResetPosition();
        Assert.Equal(300, Offset, 0.01f);
        Assert.Null(screen.Game.Router.Hit(screen.Middle("row1")) as Button);
    }

    [Fact]
    public void The_rail_moves_by_a_page_or_as_its_thumb_is_dragged()
    {
        screen.Press("rail");
        screen.Game.Step();
        Assert.Equal(100, Offset, 0.01f);
        screen.Move(0, 30);
        screen.Game.Step();
        // 30 on the virtual screen are 25 along the rail, and each of these moves the list by 5:
        // 100 + 125.
        Assert.Equal(225, Offset, 0.01f);
    }

    [Fact]
    public void A_row_that_was_held_comes_off_and_can_be_dropped_elsewhere()
    {
        Widget? target = null;
        screen.Get<DragItem>("row1").Dropped += surface => target = surface;
        screen.Press("row1");
        // The pointer rests before it moves, so the drag takes the row and leaves the list at 0.
        screen.Wait(0.6);
        screen.MoveTo("bag");
        screen.Release();
        screen.Wait(0.1);
        Assert.Equal(("bag", 0f), (target?.Owner.Name, Offset));
    }
}
