using System.Text.Encodings.Web;
using System.Text.Json;

namespace Mirevo.Desktop;

/// <summary>
/// The client's statistics. They stay on this machine, in files that the player can read, delete and turn off. Nothing is sent.
/// </summary>
sealed class UsageRecord
{
    const int DaysKept = 7;
    const int LongestValue = 200;
    const long LongestDay = 1 << 20;

    static readonly JsonSerializerOptions _readable = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    readonly StoredFile<HostSettings> _settings;
    readonly TimeProvider _clock;

    public UsageRecord(DesktopHost host, HostFolders folders, StoredFile<HostSettings> settings, TimeProvider clock)
    {
        (Folder, _settings, _clock) = (folders.Usage, settings, clock);
        host.On(HostCalls.addCustomEvent, (string name, string[] pairs) => { Write(name, pairs); });
        host.On(HostCalls.usageEvent, (string name, string[] pairs) => { Write(name, pairs); });
        host.On(HostCalls.addTrackEvent, (string name) => { Write(name); });
        host.On(HostCalls.addTrackFirebaseEvent, (string name, string value) => { Write(name, "value", value); });
        foreach (var old in Files().SkipLast(DaysKept))
            Utility.SafeDeleteFile(old);
    }

    public string Folder { get; }

    public bool IsOn
    {
        get => _settings.Value.KeepsUsage;
        set
        {
            _settings.Value.KeepsUsage = value;
            _settings.Save();
        }
    }

    public void Delete()
    {
        foreach (var file in Files())
            Utility.SafeDeleteFile(file);
    }

    IEnumerable<string> Files() => Directory.GetFiles(Folder, "*.jsonl").Order(StringComparer.Ordinal);

    void Write(string name, params string[] pairs)
    {
        if (!IsOn)
            return;
        var now = _clock.GetLocalNow();
        var line = new Dictionary<string, string> { ["time"] = $"{now:HH:mm:ss}", ["name"] = name };
        for (var i = 0; i + 1 < pairs.Length; i += 2)
            line[pairs[i]] = Shorten(pairs[i + 1]);
        var file = new FileInfo(Path.Combine(Folder, $"{now:yyyy-MM-dd}.jsonl"));
        try
        {
            if (!file.Exists || file.Length < LongestDay)
                File.AppendAllText(file.FullName, JsonSerializer.Serialize(line, _readable) + "\n");
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // Statistics must never cause a login to fail.
        }
    }

    /// <summary>Removes the query from addresses, because it can contain private data.</summary>
    static string Shorten(string value)
    {
        if (value.Contains("://"))
            value = value.Split('?')[0];
        return value.Length > LongestValue ? value[..LongestValue] + "…" : value;
    }
}
