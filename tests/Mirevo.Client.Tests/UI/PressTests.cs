/*
 * Checks how InputListenerManager turns touches and mouse moves into presses, clicks, long
 * presses, drags and double clicks, and how it picks the object that is told. A button and a scene
 * piece share the middle of the screen, so registration and priority decide between them. Callback
 * builds listeners that write to _told, and most checks compare that log with an expected order.
 * Positions given to the stage count from the middle, which is (667, 375) in raw input.
 */
namespace Mirevo.Client.Tests.UI;

[Collection(nameof(Game))]
public sealed class PressTests : IDisposable
{
    readonly Stage _stage = new();
    readonly List<string> _told = [];
    readonly RectNode _button;
    readonly Node _piece;

    public PressTests()
    {
        _button = Stage.AddTarget("button", _stage.Root);
        var camera = new Node("camera") { Tag = "MainCamera", LocalPosition = new Vector3(0, 0, -10) }.Add<Camera>();
        camera.Orthographic = true;
        _piece = new Node("piece");
        _piece.Add<BoxCollider>();
        _piece.Add<Piece>();
        _stage.Game.Run();
    }

    public void Dispose()
    {
        // The drag listeners are static and would otherwise be told of the next test's touches.
        InputListenerManager.TouchDragCallback.RemoveAll();
        InputListenerManager.DestroyInstance();
        _stage.Dispose();
    }

    /// <summary>
    /// Movement counts as way covered: 9 + 9 = 18 is still a click, while a step back makes it 27
    /// and a drag, although the finger is then just 9 from its start. A drag that follows a long
    /// press cancels that first. After a double click the count starts over, so a third quick press
    /// is a plain click.
    /// </summary>
    [Theory]
    [InlineData("d u", "press click cancel:Click")]
    [InlineData("d .3 u", "press click cancel:Click")]
    [InlineData("d .5 u", "press long cancel:LongPress")]
    [InlineData("d 9 9 -9 u", "press drag cancel:Drag")]
    [InlineData("d 9 9 u", "press click cancel:Click")]
    [InlineData("d .5 30 0 u", "press long cancel:LongPress drag drag cancel:Drag")]
    [InlineData("d u d u", "press click cancel:Click press double cancel:Double")]
    [InlineData("d u .5 d u", "press click cancel:Click press click cancel:Click")]
    [InlineData("d u d u d u", "press click cancel:Click press double cancel:Double press click cancel:Click")]
    public void PressBecomesOneThing(string steps, string expected)
    {
        InputListenerManager.RegisterInputEvent(_button, Callback(""), PriorityType.UI);
        var x = 0f;
        // A step with a leading dot waits that many seconds, spread over ten frames. Other numbers
        // move the finger on from where it is, and x carries over from one press to the next.
        foreach (var step in steps.Split(' '))
            if (step == "d")
                _stage.Touch(TouchPhase.Began, x, 0);
            else if (step == "u")
                _stage.Touch(TouchPhase.Ended, x, 0);
            else if (step.StartsWith('.'))
                _stage.Game.Run(10, float.Parse(step, System.Globalization.CultureInfo.InvariantCulture) / 10);
            else
                _stage.Touch(TouchPhase.Moved, x += float.Parse(step), 0);
        Assert.Equal(expected, string.Join(' ', _told));
    }

    [Fact]
    public void AClickAfterASlowFrameIsNoLongPress()
    {
        InputListenerManager.RegisterInputEvent(_button, Callback(""), PriorityType.UI);
        // Sent straight to Input, so that the frame of .25 s is the first to run after the press.
        // Together with the next .2 s it must not pass for a long press.
        Input.Send(InputEvent.TouchNow(Touch.Mouse, new Vector2(667, 375), TouchPhase.Began));
        _stage.Game.Run(1, .25f);
        _stage.Game.Run(1, .2f);
        _stage.Touch(TouchPhase.Ended, 0, 0);
        Assert.Equal("press click cancel:Click", string.Join(' ', _told));
    }

    /// <summary>Resting asks once, until the mouse has moved away. A click is still a click.</summary>
    [Fact]
    public void AMouseCanAskWithoutPressing()
    {
        InputListenerManager.RegisterInputEvent(_button, Callback(""), PriorityType.UI);
        // Nine frames of .03 s make .27 s, too short to ask; the next nine bring the rest to .54 s
        // and the long press is told.
        Mouse(0, 9, "");
        Mouse(0, 9, "long");
        // A shift of 5 is not moving away, so another .9 s of rest neither cancels nor asks again.
        Mouse(5, 30, "");
        Mouse(300, 30, "cancel:LongPress");
        Mouse(0, 3, "");
        // The right button asks without the wait, and its release cancels.
        Right(true, "long");
        Right(false, "cancel:LongPress");
        _stage.Click(0, 0);
        // The log still holds what the click above told, so it is checked here, together with the
        // rule that .9 s of rest after a click asks nothing.
        Mouse(0, 30, "press click cancel:Click");

        void Mouse(float x, int frames, string expected)
        {
            Input.Send(InputEvent.PointerAt(new Vector2(667 + x, 375)));
            _stage.Game.Run(frames, .03f);
            Expect(expected);
        }

        void Right(bool isDown, string expected)
        {
            Input.Send(InputEvent.Button(MouseButton.Right, isDown));
            _stage.Game.Run(2);
            Expect(expected);
        }

        void Expect(string expected)
        {
            Assert.Equal(expected, string.Join(' ', _told));
            _told.Clear();
        }
    }

    /// <summary>
    /// SceneObj wins over SceneTrigger even for the piece behind the button. With equal priorities
    /// the button in front wins, and None takes an object out of the choice, so two of them leave
    /// nothing selected.
    /// </summary>
    [Theory]
    [InlineData(PriorityType.UI, PriorityType.SceneTrigger, "button")]
    [InlineData(PriorityType.SceneObj, PriorityType.SceneTrigger, "piece")]
    [InlineData(PriorityType.UI, PriorityType.UI, "button")]
    [InlineData(PriorityType.None, PriorityType.SceneObj, "piece")]
    [InlineData(PriorityType.None, PriorityType.None, null)]
    public void PriorityGoesBeforePlace(PriorityType ofButton, PriorityType ofPiece, string? winner)
    {
        InputListenerManager.RegisterInputEvent(_button, Callback("button "), ofButton);
        InputListenerManager.RegisterInputEvent(typeof(Piece), Callback("piece "), ofPiece);
        _stage.Touch(TouchPhase.Began, 0, 0);
        Assert.Equal(winner, InputListenerManager.Instance.CurSelectObject?.Name);
        Assert.Equal(winner is null ? [] : [winner + " press"], _told);
        _stage.Touch(TouchPhase.Ended, 0, 0);
    }

    [Fact]
    public void BlockingControlKeepsPressesFromTheScene()
    {
        InputListenerManager.RegisterInputEvent(typeof(Piece), Callback(""), PriorityType.SceneTrigger);
        InputListenerManager.RegisterTouchDownEvent(() => _told.Add("any"));
        _stage.Click(0, 0);
        Assert.Equal(["any", "press", "click", "cancel:Click"], _told);
        _told.Clear();
        // The button has no listener here, so the first click went through it to the piece. Now it
        // stops the press, yet the general touch-down listener is still told.
        _button.Add<UIInputBlock>();
        _stage.Click(0, 0);
        Assert.Equal(["any"], _told);
    }

    [Fact]
    public void InputSwitchedOffEndsThePress()
    {
        InputListenerManager.RegisterInputEvent(_button, Callback(""), PriorityType.UI);
        InputListenerManager.RegisterTouchUpEvent(() => _told.Add("any"));
        _stage.Touch(TouchPhase.Began, 0, 0);
        // Switching input off finishes the press as a release would, with click and cancel, but
        // the touch-up listener is not told.
        InputListenerManager.Instance.IsOpenAllInput = false;
        _stage.Game.Run(3);
        Assert.Equal(["press", "click", "cancel:Click"], _told);
        _stage.Touch(TouchPhase.Ended, 0, 0);
    }

    [Fact]
    public void FailingListenerStopsNobodyElse()
    {
        InputListenerManager.RegisterInputEvent(_button,
            new InputCallback { PressCallBack = () => throw new InvalidOperationException() }, PriorityType.UI);
        InputListenerManager.TouchDragCallback.Add(way => _told.Add($"{way.X}"));
        _stage.Touch(TouchPhase.Began, 0, 0);
        _stage.Touch(TouchPhase.Moved, 30, 0);
        _stage.Touch(TouchPhase.Moved, 35, 0);
        _stage.Touch(TouchPhase.Ended, 35, 0);
        // The drag listener gets the step since the last position, 35 - 30 = 5, and hears it
        // although the press listener threw.
        Assert.Equal(["30", "5"], _told);
    }

    [Fact]
    public void SeveralListenToOneTypeUntilTheLastLeaves()
    {
        var (first, second) = (Callback("first "), Callback("second "));
        InputListenerManager.RegisterInputMultiEvent(typeof(Piece), first, PriorityType.SceneObj);
        InputListenerManager.RegisterInputMultiEvent(typeof(Piece), second, PriorityType.None);
        // A touch at 300 is beside the piece and must leave nothing in the log.
        _stage.Touch(TouchPhase.Began, 300, 0);
        _stage.Touch(TouchPhase.Ended, 300, 0);
        _stage.Touch(TouchPhase.Began, 0, 0);
        // The later registration is told first, and its priority of None does not silence the type
        // that the first one registered as SceneObj.
        Assert.Equal(["second press", "first press"], _told);
        InputListenerManager.UnInputMultiEvent(typeof(Piece), first);
        InputListenerManager.UnInputMultiEvent(typeof(Piece), second);
        Assert.Equal((null, null), InputListenerManager.Instance.GetSelectObject());
        _stage.Touch(TouchPhase.Ended, 0, 0);
    }

    /// <summary>
    /// The press lasts 10 * .05 = .5 s, enough for a long press, but without a LongPressCallBack it
    /// ends as a click.
    /// </summary>
    [Theory, InlineData(false, "click"), InlineData(true, "long")]
    public void ASlowClickIsALongPressOnlyForThoseWhoWantOne(bool isLongKnown, string expected)
    {
        var callback =
            new InputCallback { ClickCallBack = () => _told.Add("click"), LongPressCallBack = isLongKnown ? () => _told.Add("long") : null };
        InputListenerManager.RegisterInputMultiEvent(typeof(Piece), callback, PriorityType.SceneObj);
        _stage.Touch(TouchPhase.Began, 0, 0);
        _stage.Game.Run(10, .05f);
        _stage.Touch(TouchPhase.Ended, 0, 0);
        Assert.Equal([expected], _told);
        InputListenerManager.UnInputMultiEvent(typeof(Piece), callback);
    }

    [Fact]
    public void ObjectsUnderTheFingerAreFoundByWhatTheyCarry()
    {
        var manager = InputListenerManager.Instance;
        _stage.Touch(TouchPhase.Began, 0, 0);
        Assert.Same(_button, manager.GetSelectObject(typeof(RectNode), typeof(Piece)));
        // Once the button is ignored, the search goes on to the piece behind it.
        InputListenerManager.RegisterIgnoreObject(_button);
        Assert.Same(_piece, manager.GetSelectObject(typeof(RectNode), typeof(Piece)));
        Assert.Same(_piece.Get<Piece>(), TouchRaycaster.RayCast<Piece>(0, -1));
        Assert.Null(TouchRaycaster.RayCast<Camera>(0, -1));
        _stage.Touch(TouchPhase.Ended, 0, 0);
    }

    /// <summary>
    /// A non-empty name has to end with a space, because it is put directly before the event. The
    /// cancel entry also tells what the press had become.
    /// </summary>
    InputCallback Callback(string who) => new()
    {
        PressCallBack = () => _told.Add(who + "press"),
        ClickCallBack = () => _told.Add(who + "click"),
        LongPressCallBack = () => _told.Add(who + "long"),
        DragCallBack = () => _told.Add(who + "drag"),
        DoubleClickCallBack = () => _told.Add(who + "double"),
        CancelCallBack = state => _told.Add($"{who}cancel:{state}"),
    };

    public class Piece : Component;
}
