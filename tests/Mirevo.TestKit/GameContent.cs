namespace Mirevo.TestKit;

/// <summary>The game's own windows, texts and sprites, on a screen of the design size, with a finger. Ends them with the test.</summary>
public sealed class GameContent : IDisposable
{
    readonly (int Width, int Height) _screen = (Screen.Width, Screen.Height);
    readonly TestHost _host;

    public GameContent()
    {
        Singletons.EndAll(); // nodes of the last test may have called some back while they were destroyed
        Screen.Resize(1334, 750);
        EngineResLoader.UnloadAll(); // remembers what earlier tests have not found
        _ = Scheduler.Instance; // it greets with a warning
        Log.Written += Keep;
        if (World.Default == null)
            AutoCreateECSWorld.Initialize(); // a program has one as long as it runs
        _host = new TestHost();
        BuiltInContent.Open(Utility.StreamingAssetsPath);
        ABLoader.CreateInstance();
        ABLoaderVersion.Instance.loaderCallbackMap = new ABPathSwichMap();
        ABLoader.Instance.Reload();
        EngineResLoader.CreateInstance();
        SceneObjectPoolMgr.CreateInstance();
        Localization.DestroyInstance(); // begins anew with the texts of the game
        ResUtility.NotifyResUpdate(); // and with its tables
        _ = Localization.Instance; // windows close when it loads
        Game.Run(); // the tables are looked through once more then, with the same effect
    }

    public Game Game { get; } = new();

    /// <summary>Errors and warnings.</summary>
    public List<string> Complaints { get; } = [];

    public void Click(Component control) => Click(control.Node);

    /// <summary>In the middle of what one sees.</summary>
    public void Click(Node control)
    {
        var place = MiddleOf(control);
        Touch(TouchPhase.Began, place);
        Touch(TouchPhase.Ended, place);
    }

    /// <summary>In pixels from the bottom left.</summary>
    public static Vector2 MiddleOf(Node control)
    {
        var rect = (RectNode)control;
        return control.GetAbove<Canvas>()!.WorldToScreen(rect.PointToWorld(new Vector3(rect.Rect.Center, 0)));
    }

    /// <param name="place">Pixels from the bottom left.</param>
    public void Touch(TouchPhase phase, Vector2 place, int finger = Engine.Touch.Mouse)
    {
        Input.Send(InputEvent.TouchNow(finger, place, phase));
        Game.Run();
    }

    /// <summary>Controls that would take a click although they have faded out.</summary>
    public HashSet<string> FindUnseen()
    {
        const int Distance = 12;
        var (hits, found) = (new List<HitResult>(), new HashSet<string>());
        for (var x = Distance / 2; x < Screen.Width; x += Distance)
            for (var y = Distance / 2; y < Screen.Height; y += Distance)
            {
                EventSystem.RaycastAll(new Vector2(x, y), hits);
                found.UnionWith(hits.Where(hit => hit.Node is { } node && IsFaded(node)).Select(hit => hit.Node!.Path));
            }
        return found;

        static bool IsFaded(Node? node) => node != null && (node.Get<CanvasGroup>() is { Enabled: true, Alpha: 0 } || IsFaded(node.Parent));
    }

    public void Press(KeyCode key)
    {
        Input.Send(InputEvent.Key(key, isDown: true, KeyMods.None));
        Input.Send(InputEvent.Key(key, isDown: false, KeyMods.None));
        Game.Run();
    }

    public void Dispose()
    {
        UIMenuManager.CloseAll();
        SceneObjectPoolMgr.ClearAll();
        EngineResLoader.UnloadAll();
        ABLoaderVersion.Instance?.ClearAbEntry();
        Singletons.EndAll();
        Game.Dispose();
        LetGo();
        Screen.Resize(_screen.Width, _screen.Height);
        Log.Written -= Keep;
        _host.Dispose();
    }

    /// <summary>
    /// Keys and fingers that the test has left down would press for the next one, and a mouse that rests on a control would open its
    /// explanation.
    /// </summary>
    void LetGo()
    {
        foreach (var touch in Input.Touches)
            Input.Send(InputEvent.TouchNow(touch.Id, touch.Position, TouchPhase.Ended));
        Input.ReleaseKeys();
        Input.Send(InputEvent.PointerAt(default));
        Game.Run(2);
    }

    void Keep(LogKind kind, string text, string? trace)
    {
        if (kind != LogKind.Info)
            Complaints.Add(trace == null ? text : $"{text}\n{trace}");
    }
}
