using System.Text.Encodings.Web;
using System.Text.Json;

namespace Mirevo.Engine;

/// <summary>A small file of settings, readable by the player. What can't be read is never overwritten.</summary>
public sealed class StoredFile<T> where T : class, new()
{
    static readonly JsonSerializerOptions _readable = new() { WriteIndented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    readonly string _path;
    bool _isUnreadable, _hasTrouble;

    /// <summary>What stands in the file.</summary>
    string? _written;

    public StoredFile(string path)
    {
        _path = path;
        Value = Load();
    }

    public T Value { get; }

    string Aside => $"{_path}.damaged";

    /// <returns>False when it could not be written. The log tells it once.</returns>
    public bool Save()
    {
        if (_isUnreadable)
            return false;
        var text = JsonSerializer.Serialize(Value, _readable);
        if (text == _written && File.Exists(_path))
            return true; // to wait for the disk takes longer than anything else here
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(_path)!);
            WholeFile.Write(_path, text);
            (_written, _hasTrouble) = (text, false);
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            if (!_hasTrouble)
                Log.Error($"{_path} could not be saved: {fault.Message}"); // every change of a setting tries again
            _hasTrouble = true;
            return false;
        }
    }

    T Load()
    {
        if (!File.Exists(_path))
            return new T();
        try
        {
            return JsonSerializer.Deserialize<T>(_written = Read()) ?? new T();
        }
        catch (Exception fault) when (fault is JsonException or IOException or UnauthorizedAccessException)
        {
            _written = null;
            _isUnreadable = fault is not JsonException || !TryMoveAside();
            Log.Error($"{_path} can't be read ({fault.Message}). The defaults are used, and "
                + (_isUnreadable ? "changes are not saved until the game starts again." : $"the old file is now {Aside}."));
            return new T();
        }
    }

    bool TryMoveAside()
    {
        try
        {
            File.Move(_path, Aside, overwrite: true);
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    string Read()
    {
        var text = "";
        WholeFile.Patiently(() => text = File.ReadAllText(_path));
        return text;
    }
}
