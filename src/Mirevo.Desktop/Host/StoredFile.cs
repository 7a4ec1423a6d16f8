using System.Text.Encodings.Web;
using System.Text.Json;
using Mirevo.Engine;

namespace Mirevo.Desktop;

/// <summary>A small record of the host that survives the program, readable by the player.</summary>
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

    /// <summary>A damaged file is kept aside, so that nothing is lost by the next save.</summary>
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
            Log.Error($"{path} can't be read ({fault.Message}) and was kept as {aside}.");
            return new T();
        }
    }
}
