using System.Collections.Concurrent;
using System.Text.Json;

namespace Mirevo.Desktop;

/// <summary>
/// Lets a test play the game. Reads commands from standard input and writes replies to standard output, one line of JSON each.
/// A reply is sent after a frame in which the command took effect. The game exits at the end of the input.
/// </summary>
sealed class Driver : IDisposable
{
    /// <summary>The first pictures and bars take their time, and a test has seen them often enough.</summary>
    const float StartSpeed = 5;

    const int FramesPerPicture = 4;

    readonly Window window;
    readonly TextWriter replies = Console.Out;
    readonly ConcurrentQueue<DriverRequest?> requests = new();
    readonly ConcurrentQueue<string> errors = new();
    DriverRequest? current;
    bool isHurrying;
    int begun;

    /// <param name="hurries">The game's time passes faster until somebody does something.</param>
    public Driver(Window window, bool hurries)
    {
        this.window = window;
        isHurrying = hurries;
        if (hurries)
            Time.Scale = StartSpeed;
        Window.FramesPerPicture = FramesPerPicture;
        Console.SetOut(Console.Error); // keeps other output out of the replies
        Log.Written += Keep;
        Frame.On(FrameStep.Input, Act);
        Frame.On(FrameStep.Captures, Answer);
        new Thread(Listen) { IsBackground = true, Name = "driver" }.Start();
    }

    public void Dispose()
    {
        Frame.Off(FrameStep.Input, Act);
        Frame.Off(FrameStep.Captures, Answer);
        Log.Written -= Keep;
        Reply([], []); // reports errors during the exit
    }

    void Listen()
    {
        while (Console.In.ReadLine() is { } line)
            requests.Enqueue(JsonSerializer.Deserialize<DriverRequest>(line));
        requests.Enqueue(null);
    }

    void Act()
    {
        if (current != null || !requests.TryDequeue(out current))
            return;
        begun = Time.Frame;
        if (current is not { } request)
        {
            window.CloseAsked = true;
            return;
        }
        if (isHurrying && request.Act != DriverAct.Look)
        {
            isHurrying = false;
            Time.Scale = 1;
        }
        var place = new Vector2(request.X, request.Y);
        switch (request.Act)
        {
            case DriverAct.Touch: Input.Send(InputEvent.TouchNow(Touch.Mouse, place, request.Phase)); break;
            case DriverAct.Click:
                Input.Send(InputEvent.TouchNow(Touch.Mouse, place, TouchPhase.Began));
                Input.Send(InputEvent.TouchNow(Touch.Mouse, place, TouchPhase.Ended));
                break;
            case DriverAct.Wheel: Input.Send(InputEvent.WheelBy(place)); break;
            case DriverAct.Type: Input.Send(InputEvent.Text(request.Text)); break;
            case DriverAct.Compose: Input.Send(InputEvent.Composition(request.Text, request.Text.Length)); break;
            case DriverAct.Key:
                var key = Enum.Parse<KeyCode>(request.Text);
                Input.Send(InputEvent.Key(key, isDown: true, request.Mods));
                Input.Send(InputEvent.Key(key, isDown: false, request.Mods));
                break;
            case DriverAct.Resize: window.Resize((int)request.X, (int)request.Y); break;
        }
    }

    void Answer()
    {
        if (current is not { } request || Time.Frame == begun)
            return; // a command takes effect in the next frame
        current = null;
        if (request.Act == DriverAct.Picture)
            File.WriteAllBytes(request.Text, Screen.Capture().ToPng());
        Reply(request.Act == DriverAct.Look ? Eyes.Find(request.Text) : [],
            request.Act == DriverAct.CheckTexts ? [.. TextCheck.Run()] : []);
    }

    void Reply(Sight[] seen, string[] unreadable)
    {
        var complaints = new List<string>();
        while (errors.TryDequeue(out var error))
            complaints.Add(error);
        replies.WriteLine(JsonSerializer.Serialize(new DriverReply(seen, unreadable, [.. complaints])));
        replies.Flush();
    }

    void Keep(LogKind kind, string text, string? trace)
    {
        Console.Error.WriteLine(trace ?? $"{kind}: {text}");
        if (kind >= LogKind.Error)
            errors.Enqueue(trace ?? text);
    }
}
