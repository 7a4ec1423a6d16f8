using System.Text.Json;
using System.Text.Json.Nodes;

namespace Mirevo.Engine;

/// <summary>
/// Small values that survive the program: one file in the data folder, written on <see cref="Save"/> and at the end. Main thread only.
/// </summary>
public static class Prefs
{
    static StoredFile<Dictionary<string, JsonNode?>>? _file;
    static bool _isChanged;

    static Dictionary<string, JsonNode?> Values => (_file ??= new(Path.Combine(Device.DataFolder, "prefs.json"))).Value;

    /// <summary>The fallback also stands for a value of another kind.</summary>
    public static int GetInt(string key, int fallback = 0) =>
        Values.GetValueOrDefault(key) is JsonValue value && value.TryGetValue(out int found) ? found : fallback;

    public static float GetFloat(string key, float fallback = 0)
        => Values.GetValueOrDefault(key) is JsonValue value && value.GetValueKind() == JsonValueKind.Number
        && value.TryGetValue(out float found) ? found : fallback;

    public static string GetText(string key, string fallback = "") =>
        Values.GetValueOrDefault(key) is JsonValue value && value.TryGetValue(out string? found) ? found! : fallback;

    public static void SetInt(string key, int value) => Set(key, JsonValue.Create(value));

    public static void SetFloat(string key, float value)
    {
        if (float.IsFinite(value))
            Set(key, JsonValue.Create(value));
    }

    public static void SetText(string key, string value) => Set(key, JsonValue.Create(value));

    public static bool Has(string key) => Values.ContainsKey(key);

    public static void Delete(string key) => _isChanged |= Values.Remove(key);

    public static void DeleteAll()
    {
        Values.Clear();
        _isChanged = true;
    }

    public static void Save()
    {
        if (_isChanged)
            _isChanged = !_file!.Save();
    }

    /// <summary>Reads the file anew when it is next needed.</summary>
    internal static void Forget() => (_file, _isChanged) = (null, false);

    static void Set(string key, JsonValue value)
    {
        Values[key] = value;
        _isChanged = true;
    }
}
