using System.Text.Encodings.Web;
using System.Text.Json;

namespace Mirevo.Desktop;

/// <summary>A small settings file of the host, readable by the player.</summary>
sealed class StoredFile<T> where T : class, new()
{
    static readonly JsonSerializerOptions readable = new() { WriteIndented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    readonly string path;

    public StoredFile(string path)
    {
        this.path = path;
        Value = Load();
    }

    public T Value { get; }

    public void Save()
    {
        try
        {
            WholeFile.Write(path, JsonSerializer.Serialize(Value, readable));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} could not be saved: {fault.Message}");
        }
    }

    /// <summary>Renames a damaged file, so that the next save doesn't overwrite it.</summary>
    T Load()
    {
        if (!File.Exists(path))
            return new T();
        try
        {
            return JsonSerializer.Deserialize<T>(File.ReadAllText(path)) ?? new T();
        }
        catch (JsonException fault)
        {
            var aside = $"{path}.damaged";
            File.Move(path, aside, overwrite: true);
            Log.Error($"{path} can't be read ({fault.Message}). It was renamed to {aside}, and the defaults are used.");
            return new T();
        }
    }
}
