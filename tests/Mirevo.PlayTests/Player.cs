using System.Diagnostics;
using Google.Protobuf;
using Mirevo.Desktop;
using Mirevo.Engine;
using Mirevo.LocalServer.Accounts;

namespace Mirevo.PlayTests;

/// <summary>
/// Starts the real program with a data folder of its own and plays it. Controls are found by name ("BtnBuy"), by a name
/// below others ("UIMail/BtnDelete") or by what is written on them ("Play now"). Everything waits until it can be done, and
/// fails with a picture when that takes too long or when the game logs an error.
/// </summary>
public sealed partial class Player : IDisposable
{
    /// <summary>A busy machine draws few pictures a minute, and everything takes as many as elsewhere.</summary>
    const int LeastLooks = 300, LeastChecks = 20;

    static readonly TimeSpan _patience = TimeSpan.FromSeconds(60), _settling = TimeSpan.FromSeconds(3),
        _standstill = TimeSpan.FromMinutes(3);

    readonly string _folder = Directory.CreateTempSubdirectory("mirevo-play-").FullName;
    readonly string[] _options;
    readonly bool _isNewcomer;
    Process _game;

    /// <param name="options">Of the program, such as "--size", "1920x1080".</param>
    public Player(params string[] options)
    {
        _options = options;
        _game = Open();
    }

    /// <param name="isNewcomer">Begins with the tutorial.</param>
    /// <inheritdoc cref="Player(string[])"/>
    public Player(bool isNewcomer, params string[] options)
    {
        (_isNewcomer, _options) = (isNewcomer, options);
        _game = Open();
    }

    /// <summary>Begins with another player's files, as on a second computer.</summary>
    /// <param name="options">The other player's if there are none.</param>
    public Player(Player other, params string[] options)
    {
        _options = options.Length > 0 ? options : other._options;
        foreach (var file in Directory.GetFiles(other._folder, "*", SearchOption.AllDirectories))
        {
            if (file.EndsWith(".lock", StringComparison.Ordinal))
                continue;
            var copy = Path.Combine(_folder, Path.GetRelativePath(other._folder, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
        _game = Open();
    }

    /// <summary>Errors that contain one of these are part of the test.</summary>
    public List<string> Expected { get; } = [];

    /// <summary>The game's files, and everything that it remembers.</summary>
    public string DataFolder => _folder;

    /// <summary>Closes the window and starts the program again with the same files.</summary>
    public void Restart()
    {
        Close();
        _game = Open();
    }

    /// <summary>Closes the window, changes what the server keeps of the player, and starts the program again.</summary>
    public void ChangeSave(Action<LocalSave> change)
    {
        Close();
        var file = Directory.GetFiles(Path.Combine(_folder, "server"), "*.save").Single();
        var save = LocalSave.Parser.ParseFrom(File.ReadAllBytes(file));
        change(save);
        File.WriteAllBytes(file, save.ToByteArray());
        _game = Open();
    }

    /// <summary>Closes the window; the program has to end in order.</summary>
    public void Close()
    {
        if (_game.HasExited)
            return;
        _game.StandardInput.Close();
        Hear();
        if (!_game.WaitForExit(_standstill))
            Fail("The game did not end when its window was closed.");
        if (_game.ExitCode != 0)
            Fail($"The game ended with code {_game.ExitCode}.");
    }

    /// <summary>As a crash or a power cut would.</summary>
    public void Kill()
    {
        _game.Kill(entireProcessTree: true);
        _game.WaitForExit();
    }

    public void Dispose()
    {
        if (!_game.HasExited)
            Kill();
        _game.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    /// <summary>Waits until exactly this is on the screen.</summary>
    public Sight Find(string what, int index = 0)
    {
        Sight[] seen = [];
        Until(() => (seen = Look(what)).Length > index, $"'{what}' to appear");
        return seen[index];
    }

    /// <summary>Whether it is on the screen now.</summary>
    public bool Sees(string what) => Look(what).Length > 0;

    /// <summary>What is written there.</summary>
    public string Read(string what, int index = 0) => Find(what, index).Text;

    public void WaitFor(string what) => Find(what);

    public void WaitUntilGone(string what) => Until(() => !Sees(what), $"'{what}' to vanish");

    /// <param name="hope">Ends the sentence "Waited for …".</param>
    public void Until(Func<bool> condition, string hope)
    {
        var waited = Stopwatch.StartNew();
        for (var looks = 1; !condition(); looks++)
            if (waited.Elapsed > _patience && looks > LeastLooks)
                Fail($"Waited for {hope}.");
    }

    /// <summary>All that matches, without waiting.</summary>
    public Sight[] Look(string what) => Ask(new DriverRequest(DriverAct.Look, what)).Seen;

    public void Click(string what, int index = 0) => ClickAt(Reach(what, index));

    /// <summary>Clicks a place again, whatever is there now.</summary>
    public void ClickAt(Sight place) => Ask(new DriverRequest(DriverAct.Click, X: place.MiddleX, Y: place.MiddleY));

    /// <summary>Takes something and lets go over something else.</summary>
    public void Drag(string what, string onto)
    {
        var (from, to) = (Reach(what), Find(onto));
        Drag(what, to.MiddleX - from.MiddleX, to.MiddleY - from.MiddleY);
    }

    /// <param name="x">Pixels to the right.</param>
    /// <param name="y">Pixels upwards.</param>
    /// <returns>Where it was let go.</returns>
    public Sight Drag(string what, float x, float y) => Drag(Reach(what), x, y);

    /// <summary>Takes whatever is at a place.</summary>
    public Sight Drag(Sight from, float x, float y)
    {
        var pointer = Hold(from, x, y);
        LetGo(pointer);
        return pointer;
    }

    /// <summary>Takes something somewhere else, and keeps it in the hand.</summary>
    /// <returns>Where the pointer is.</returns>
    public Sight Hold(string what, float x, float y) => Hold(Reach(what), x, y);

    /// <summary>Takes whatever is at a place.</summary>
    /// <returns>Where the pointer is.</returns>
    public Sight Hold(Sight place, float x, float y)
    {
        const int Steps = 8;
        Touch(place.MiddleX, place.MiddleY, TouchPhase.Began);
        for (var step = 1; step <= Steps; step++)
            Touch(place.MiddleX + x * step / Steps, place.MiddleY + y * step / Steps, TouchPhase.Moved);
        return place with { X = place.X + x, Y = place.Y + y };
    }

    public void LetGo(Sight pointer) => Touch(pointer.MiddleX, pointer.MiddleY, TouchPhase.Ended);

    /// <summary>Clicks a text field, empties it and writes.</summary>
    public void Type(string text, string into)
    {
        Click(into);
        Press(KeyCode.A, KeyMods.Control);
        Press(KeyCode.Backspace);
        Ask(new DriverRequest(DriverAct.Type, text));
    }

    public void Press(KeyCode key, KeyMods mods = KeyMods.None) => Ask(new DriverRequest(DriverAct.Key, key.ToString(), Mods: mods));

    /// <param name="steps">Upwards is positive.</param>
    public void Scroll(string over, float steps)
    {
        var target = Reach(over);
        Touch(target.MiddleX, target.MiddleY, TouchPhase.Moved);
        Ask(new DriverRequest(DriverAct.Wheel, Y: steps));
    }

    public void Resize(int width, int height) => Ask(new DriverRequest(DriverAct.Resize, X: width, Y: height));

    /// <summary>Fails when a text on the screen is cut off, leaves its background or lies over another one.</summary>
    public void CheckTexts()
    {
        string[] faults;
        var waited = Stopwatch.StartNew(); // what still moves may come to rest in a better place
        for (var checks = 1; (faults = Ask(new DriverRequest(DriverAct.CheckTexts)).Unreadable).Length > 0; checks++)
            if (waited.Elapsed > _settling && checks > LeastChecks)
                Fail(string.Join('\n', faults));
    }

    /// <summary>Saves what is on the screen in the folder "pictures" beside the tests, and tells where.</summary>
    public string Picture(string name)
    {
        var file = Path.Combine(Directory.CreateDirectory(Path.Combine(AppContext.BaseDirectory, "pictures")).FullName, name + ".png");
        Ask(new DriverRequest(DriverAct.Picture, file));
        return file;
    }

    Sight Reach(string what, int index = 0)
    {
        Sight? place = null;
        Until(() => (place = FindFree(what, index)) != null, $"'{what}' to be free for a click");
        return place!;
    }

    /// <summary>Null unless it is there now, has come to rest and nothing lies over it.</summary>
    Sight? FindFree(string what, int index = 0)
    {
        var before = Look(what).ElementAtOrDefault(index);
        return before is { IsFree: true, IsEnabled: true } && before == Look(what).ElementAtOrDefault(index) ? before : null;
    }

    void Touch(float x, float y, TouchPhase phase) => Ask(new DriverRequest(DriverAct.Touch, X: x, Y: y, Phase: phase));
}
