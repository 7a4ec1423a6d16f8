using System.Text.Json;
using System.Text.Json.Nodes;

namespace Mirevo.Engine;

/// <summary>Small values that survive the program: one file in the data folder, written on <see cref="Save"/> and at the end. Main thread only.</summary>
public static class Prefs
{
    const string FileName = "prefs.json";
    static readonly JsonSerializerOptions readable = new() { WriteIndented = true };

    static JsonObject? values;
    static bool isChanged, hasTrouble;

    static JsonObject Values => values ??= Load();

    static string File => Path.Combine(Device.DataFolder, FileName);

    /// <summary>The fallback also stands for a value of another kind.</summary>
    public static int GetInt(string key, int fallback = 0) => Values[key] is JsonValue value && value.TryGetValue(out int found) ? found : fallback;

    public static float GetFloat(string key, float fallback = 0)
        => Values[key] is JsonValue value && value.GetValueKind() == JsonValueKind.Number && value.TryGetValue(out float found) ? found : fallback;

    public static string GetText(string key, string fallback = "") => Values[key] is JsonValue value && value.TryGetValue(out string? found) ? found! : fallback;

    public static void SetInt(string key, int value) => Set(key, JsonValue.Create(value));

    public static void SetFloat(string key, float value)
    {
        if (float.IsFinite(value)) Set(key, JsonValue.Create(value));
    }

    public static void SetText(string key, string value) => Set(key, JsonValue.Create(value));

    public static bool Has(string key) => Values.ContainsKey(key);

    public static void Delete(string key) => isChanged |= Values.Remove(key);

    public static void DeleteAll()
    {
        Values.Clear();
        isChanged = true;
    }

    public static void Save()
    {
        if (!isChanged) return;
        try
        {
            Directory.CreateDirectory(Device.DataFolder);
            WholeFile.Write(File, Values.ToJsonString(readable));
            isChanged = hasTrouble = false;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            if (hasTrouble) return; // every change of a setting tries again
            hasTrouble = true;
            Log.Error($"Settings could not be saved to {File}: {fault.Message}");
        }
    }

    /// <summary>Reads the file anew when it is next needed.</summary>
    internal static void Forget() => (values, isChanged) = (null, false);

    static JsonObject Load()
    {
        if (!System.IO.File.Exists(File)) return [];
        try
        {
            return JsonNode.Parse(System.IO.File.ReadAllText(File)) as JsonObject ?? [];
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Error($"{File} can't be read ({fault.Message}): the game begins with plain settings.");
            return [];
        }
    }

    static void Set(string key, JsonValue value)
    {
        Values[key] = value;
        isChanged = true;
    }
}
