using System.Text.Encodings.Web;
using System.Text.Json;

namespace Mirevo.Engine;

/// <summary>A small file of settings, readable by the player. What can't be read is never overwritten.</summary>
public sealed class StoredFile<T> where T : class, new()
{
    static readonly JsonSerializerOptions readable = new() { WriteIndented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    readonly string path;
    bool isUnreadable, hasTrouble;

    /// <summary>What stands in the file.</summary>
    string? written;

    public StoredFile(string path)
    {
        this.path = path;
        Value = Load();
    }

    public T Value { get; }

    string Aside => $"{path}.damaged";

    /// <returns>False when it could not be written. The log tells it once.</returns>
    public bool Save()
    {
        if (isUnreadable)
            return false;
        var text = JsonSerializer.Serialize(Value, readable);
        if (text == written && File.Exists(path))
            return true; // to wait for the disk takes longer than anything else here
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            WholeFile.Write(path, text);
            (written, hasTrouble) = (text, false);
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            if (!hasTrouble)
                Log.Error($"{path} could not be saved: {fault.Message}"); // every change of a setting tries again
            hasTrouble = true;
            return false;
        }
    }

    T Load()
    {
        if (!File.Exists(path))
            return new T();
        try
        {
            return JsonSerializer.Deserialize<T>(written = Read()) ?? new T();
        }
        catch (Exception fault) when (fault is JsonException or IOException or UnauthorizedAccessException)
        {
            written = null;
            isUnreadable = fault is not JsonException || !TryMoveAside();
            Log.Error($"{path} can't be read ({fault.Message}). The defaults are used, and "
                + (isUnreadable ? "changes are not saved until the game starts again." : $"the old file is now {Aside}."));
            return new T();
        }
    }

    bool TryMoveAside()
    {
        try
        {
            File.Move(path, Aside, overwrite: true);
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
        WholeFile.Patiently(() => text = File.ReadAllText(path));
        return text;
    }
}
