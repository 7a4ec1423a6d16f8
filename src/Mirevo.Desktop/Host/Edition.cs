using System.Text.Json;
using System.Text.Json.Nodes;

namespace Mirevo.Desktop;

/// <summary>
/// The channel through which this copy of the game is published, and its settings. Doesn't change while the program runs, because the
/// client caches it.
/// </summary>
sealed record Edition
{
    public const string Usual = "maker";

    /// <summary>Id of the program and download channel.</summary>
    public required string ChannelId { get; init; }

    /// <summary>Login channels as "region:id;id", with the regions of the server list.</summary>
    public required string LoginTypes { get; init; }

    /// <summary>The same channels as numbers, the default one first.</summary>
    public int[] LoginChannels =>
        [.. LoginTypes.Split('|').SelectMany(entry => entry.Split(':')[^1].Split('#', ';')).Select(int.Parse).Distinct()];

    public int PayChannel { get; init; }

    /// <summary>File names of the available languages, separated by commas.</summary>
    public string Languages { get; init; } = "";

    /// <summary>Country if the system doesn't know it. Also decides the currency.</summary>
    public string Country { get; init; } = "";

    public string Province { get; init; } = "";

    /// <summary>Splash pictures with their durations.</summary>
    public string Splash { get; init; } = "";

    /// <summary>Settings that the client reads by name.</summary>
    public Dictionary<string, string> BaseConfig { get; init; } = [];

    /// <summary>Added to the data of every login.</summary>
    public Dictionary<string, string> LoginData { get; init; } = [];

    /// <summary>The publishing platform's launch parameters.</summary>
    public string PlatformParam { get; init; } = "";

    /// <summary>Sites that open without asking the player.</summary>
    public string[] KnownSites { get; init; } = [];

    /// <summary>URL schemes of programs that the game can return to.</summary>
    public string[] KnownSchemes { get; init; } = [];

    public string HelpPage { get; init; } = "";

    public string HelpMail { get; init; } = "";

    /// <summary>Reports both messengers as installed.</summary>
    public bool HasMessengers { get; init; }

    public static string Folder => Path.Combine(AppContext.BaseDirectory, "editions");

    public static IEnumerable<string> Names =>
        Directory.GetFiles(Folder, "*.json").Select(file => Path.GetFileNameWithoutExtension(file)).Order();

    /// <param name="name">Empty for the default edition, which also supplies values that others don't set.</param>
    /// <exception cref="FormatException">Its message is meant for the player.</exception>
    public static Edition Load(string name, string? channel = null)
    {
        if (name == "")
            name = Usual;
        if (!Names.Contains(name))
            throw new FormatException($"Unknown edition '{name}'. Choose one of {string.Join(", ", Names)}.");
        var values = Read(Usual);
        foreach (var (key, value) in Read(name))
            values[key] = value?.DeepClone();
        if (channel != null)
            values[nameof(ChannelId)] = channel;
        return values.Deserialize<Edition>()!;
    }

    static JsonObject Read(string name) => JsonNode.Parse(File.ReadAllText(Path.Combine(Folder, name + ".json")))!.AsObject();
}
