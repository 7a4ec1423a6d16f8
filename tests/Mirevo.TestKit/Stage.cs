namespace Mirevo.TestKit;

/// <summary>A canvas over the whole screen, and a finger. Places are canvas units from its middle; a unit is a pixel.</summary>
public sealed class Stage : IDisposable
{
    readonly (int Width, int Height) _screen = (Screen.Width, Screen.Height);

    public Stage()
    {
        Screen.Resize(1334, 750);
        Log.Written += Keep;
        new Node("events").Add<EventSystem>();
        Root = new RectNode("window");
        Root.Add<Canvas>();
        Root.Add<CanvasRaycaster>();
    }

    public Game Game { get; } = new();

    public RectNode Root { get; }

    /// <summary>What the engine complained about.</summary>
    public List<string> Complaints { get; } = [];

    public static RectNode Add(string name, Node parent, float x = 0, float y = 0, float width = 100, float height = 100)
        => new(name, parent) { SizeDelta = new Vector2(width, height), AnchoredPosition = new Vector2(x, y) };

    /// <summary>A node with a picture that can be pressed.</summary>
    public static RectNode AddTarget(string name, Node parent, float x = 0, float y = 0, float width = 100, float height = 100)
    {
        var node = Add(name, parent, x, y, width, height);
        node.Add<Image>().HitTarget = true;
        return node;
    }

    public void Touch(TouchPhase phase, float x, float y, int finger = Engine.Touch.Mouse)
    {
        Input.Send(InputEvent.TouchNow(finger, new Vector2(667 + x, 375 + y), phase));
        Game.Run();
    }

    public void Click(float x, float y)
    {
        Touch(TouchPhase.Began, x, y);
        Touch(TouchPhase.Ended, x, y);
    }

    public void Type(string text)
    {
        Input.Send(InputEvent.Text(text));
        Game.Run();
    }

    public void Press(KeyCode key, KeyMods mods = KeyMods.None)
    {
        Input.Send(InputEvent.Key(key, isDown: true, mods));
        Input.Send(InputEvent.Key(key, isDown: false, mods));
        Game.Run();
    }

    public void Dispose()
    {
        Game.Dispose();
        Screen.Resize(_screen.Width, _screen.Height); // other tests have a window of their own size
        Log.Written -= Keep;
    }

    void Keep(LogKind kind, string text, string? trace) => Complaints.Add(text);
}
