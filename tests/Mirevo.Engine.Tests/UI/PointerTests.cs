namespace Mirevo.Engine.Tests;

[Collection(nameof(Game))]
public class PointerTests : IDisposable
{
    /// <summary>Writes down what it hears.</summary>
    abstract class Listener : Component
    {
        public List<string> Log = [];

        protected void Write(string what) => Log.Add($"{Node.Name} {what}");
    }

    sealed class Presses : Listener, IPointerDown, IPointerUp, IPointerClick, IPointerExit
    {
        public Action? Clicked;

        public void OnPointerDown(PointerEvent pointer) => Write("down");
        public void OnPointerUp(PointerEvent pointer) => Write("up");
        public void OnPointerExit(PointerEvent pointer) => Write("exit");

        public void OnPointerClick(PointerEvent pointer)
        {
            Write("click");
            Clicked?.Invoke();
        }
    }

    sealed class Drags : Listener, IBeginDrag, IDrag, IEndDrag
    {
        public void OnBeginDrag(PointerEvent pointer) => Write("begin");
        public void OnDrag(PointerEvent pointer) => Write("drag");
        public void OnEndDrag(PointerEvent pointer) => Write("end");
    }

    readonly Stage _stage = new();
    readonly List<string> _log = [];

    public void Dispose() => _stage.Dispose();

    // A list at the left half with a button inside, 100 wide around the middle of the screen; a second button right of it.
    [Theory]
    [InlineData("d500 u500", "a down, a up, a click, a exit")]
    [InlineData("d500 m506 u506", "a down, a up, a click, a exit")] // less than the threshold
    [InlineData("d500 m800 u800", "a down, a exit, list begin, a up, list drag, list drag, list end, b exit")]
    [InlineData("d500 m530 m540 u540", "a down, list begin, a up, list drag, list drag, list drag, list end, a exit")]
    [InlineData("d800 m500 u500", "b down, b exit, b up, a exit")] // released elsewhere: nobody is clicked
    [InlineData("d500 D800 u500 U800", "a down, b down, a up, a click, a exit, b up, b click, b exit")]
    [InlineData("d500 D800 M500 U500 u500", "a down, b down, b exit, b up, a exit, a up, a click, a exit")]
    public void Touches(string script, string expected)
    {
        var list = Stage.AddTarget("list", _stage.Root, -167, 0, 600, 600);
        list.Add<Drags>().Log = _log;
        Stage.AddTarget("a", list).Add<Presses>().Log = _log;
        Stage.AddTarget("b", _stage.Root, 133).Add<Presses>().Log = _log;
        Play(script);
        Assert.Equal(expected, string.Join(", ", _log));
    }

    [Fact]
    public void AQuickClickOfAnotherButtonIsSeen()
    {
        Input.Send(InputEvent.Button(MouseButton.Right, isDown: true));
        Input.Send(InputEvent.Button(MouseButton.Right, isDown: false));
        _stage.Game.Run();
        Assert.True(Input.WasPressed(MouseButton.Right));
        _stage.Game.Run();
        Assert.True(Input.WasReleased(MouseButton.Right));
        _stage.Game.Run();
        Assert.False(Input.WasPressed(MouseButton.Right) || Input.WasReleased(MouseButton.Right));
    }

    [Fact]
    public void AWindowMayCloseItselfInAnyHandler()
    {
        var button = Stage.AddTarget("a", _stage.Root, -167);
        var first = button.Add<Presses>();
        first.Log = _log;
        first.Clicked = () => _stage.Root.DestroyNow();
        button.Add<Presses>().Log = _log;
        Play("d500 u500");
        _stage.Game.Run();
        Assert.Equal("a down, a down, a up, a up, a click", string.Join(", ", _log));
    }

    [Fact]
    public void ATriggerTakesOnlyTheKindsItHasEntriesFor()
    {
        var list = Stage.AddTarget("list", _stage.Root, -167, 0, 600, 600);
        list.Add<Drags>().Log = _log;
        Stage.AddTarget("row", list).Add<PointerTrigger>().On(PointerKind.Click).Add(_ => _log.Add("row click"));
        Play("d500 u500 d500 m560 u560");
        Assert.Equal("row click, list begin, list drag, list drag, list end", string.Join(", ", _log));
    }

    // The button lies in a panel that has a group, a clip and a scale, above a plain button at the same place.
    [Theory]
    [InlineData("", "a")]
    [InlineData("transparent", "a")]
    [InlineData("passes", "b")]
    [InlineData("clipped", "b")]
    [InlineData("flat", "b")]
    [InlineData("hidden", "b")]
    [InlineData("behind", "b")]
    [InlineData("deaf", "")]
    public void WhoIsHit(string state, string expected)
    {
        Stage.AddTarget("b", _stage.Root);
        var panel = Stage.AddTarget("panel", _stage.Root, 0, 0, 600, 600);
        panel.Get<Image>()!.HitTarget = false;
        Stage.AddTarget("a", panel);
        var (group, clip) = (panel.Add<CanvasGroup>(), panel.Add<RectClip>());
        switch (state)
        {
            case "transparent": group.Alpha = 0; break;
            case "passes": group.BlocksHits = false; break;
            case "clipped": clip.Padding = new Padding(400, 0, 0, 0); break;
            case "flat": panel.LocalScale = Vector3.Zero; break;
            case "hidden": panel.SetActive(false); break;
            case "behind": panel.SetFirst(); break;
            case "deaf": _stage.Root.Get<CanvasRaycaster>()!.Enabled = false; break;
        }
        _stage.Game.Run();
        var hits = new List<HitResult>();
        EventSystem.RaycastAll(new Vector2(667, 375), hits);
        Assert.Equal(expected, hits.Count == 0 ? "" : hits[0].Node!.Name);
    }

    [Fact]
    public void HigherCanvasesAreHitFirst()
    {
        Stage.AddTarget("low", _stage.Root);
        foreach (var (name, order) in new[] { ("high", 5), ("middle", 3) })
        {
            var other = new RectNode(name);
            other.Add<Canvas>().SortOrder = order;
            other.Add<CanvasRaycaster>();
            Stage.AddTarget(name, other);
        }
        _stage.Game.Run();
        var hits = new List<HitResult>();
        EventSystem.RaycastAll(new Vector2(667, 375), hits);
        Assert.Equal(["high", "middle", "low"], hits.Select(hit => hit.Node!.Name));
    }

    /// <summary>Small letters are the first finger, capitals the second: down, moved, up, with the place from the left.</summary>
    void Play(string script)
    {
        foreach (var step in script.Split(' '))
        {
            var phase = char.ToLower(step[0]) switch { 'd' => TouchPhase.Began, 'm' => TouchPhase.Moved, _ => TouchPhase.Ended };
            _stage.Touch(phase, float.Parse(step[1..]) - 667, 0, char.IsUpper(step[0]) ? Touch.FirstFinger : Touch.Mouse);
        }
    }
}
