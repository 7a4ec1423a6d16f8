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

    readonly Window _window;
    readonly TextWriter _replies = Console.Out;
    readonly ConcurrentQueue<DriverRequest?> _requests = new();
    readonly ConcurrentQueue<string> _errors = new();
    DriverRequest? _current;
    bool _isHurrying;
    int _begun;

    /// <param name="hurries">The game's time passes faster until somebody does something.</param>
    public Driver(Window window, bool hurries)
    {
        _window = window;
        _isHurrying = hurries;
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
            _requests.Enqueue(DriverRequest.Read(line));
        _requests.Enqueue(null);
    }

    void Act()
    {
        if (_current != null || !_requests.TryDequeue(out _current))
            return;
        _begun = Time.Frame;
        if (_current is not { } request)
        {
            _window.CloseAsked = true;
            return;
        }
        if (_isHurrying && request.Act != DriverAct.Look)
        {
            _isHurrying = false;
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
            case DriverAct.Resize: _window.Resize((int)request.X, (int)request.Y); break;
        }
    }

    void Answer()
    {
        if (_current is not { } request || Time.Frame == _begun)
            return; // a command takes effect in the next frame
        _current = null;
        if (request.Act == DriverAct.Picture)
            Save(Screen.Capture(), request.Text);
        if (request.Act == DriverAct.Wrong)
        {
            Console.Error.WriteLine(DriverRequest.Usage);
            _errors.Enqueue($"This isn't a command: {request.Text}. Standard error lists all of them.");
        }
        Reply(request.Act == DriverAct.Look ? Eyes.Find(request.Text) : [],
            request.Act == DriverAct.CheckTexts ? [.. TextCheck.Run()] : []);
    }

    void Save(Picture picture, string file)
    {
        try
        {
            File.WriteAllBytes(file, picture.ToPng());
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            _errors.Enqueue(error.Message);
        }
    }

    void Reply(Sight[] seen, string[] unreadable)
    {
        var complaints = new List<string>();
        while (_errors.TryDequeue(out var error))
            complaints.Add(error);
        _replies.WriteLine(JsonSerializer.Serialize(new DriverReply(seen, unreadable, [.. complaints])));
        _replies.Flush();
    }

    void Keep(LogKind kind, string text, string? trace)
    {
        Console.Error.WriteLine(trace ?? $"{kind}: {text}");
        if (kind >= LogKind.Error)
            _errors.Enqueue(trace ?? text);
    }
}
