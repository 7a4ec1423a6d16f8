using System.Text.Json;
using System.Text.Json.Nodes;

namespace Mirevo.Desktop;

/// <summary>
/// Through which channel this copy of the game is published, and what follows from it. One for the whole run: the client keeps what it
/// was told first.
/// </summary>
sealed record Edition
{
    public const string Usual = "maker";

    /// <summary>Of program and downloads.</summary>
    public required string ChannelId { get; init; }

    /// <summary>Login channels as "region:id;id"; the regions are those of the server list.</summary>
    public required string LoginTypes { get; init; }

    /// <summary>The same channels by number, the usual one first.</summary>
    public int[] LoginChannels => [.. LoginTypes.Split('|').SelectMany(entry => entry.Split(':')[^1].Split('#', ';')).Select(int.Parse).Distinct()];

    public int PayChannel { get; init; }

    /// <summary>File names of the languages on offer, with commas between them.</summary>
    public string Languages { get; init; } = "";

    /// <summary>Where the system does not tell; decides the currency too.</summary>
    public string Country { get; init; } = "";

    public string Province { get; init; } = "";

    /// <summary>Pictures at the start, with their seconds.</summary>
    public string Splash { get; init; } = "";

    /// <summary>The client asks for these by name.</summary>
    public Dictionary<string, string> BaseConfig { get; init; } = [];

    /// <summary>Added to the data of every login.</summary>
    public Dictionary<string, string> LoginData { get; init; } = [];

    /// <summary>The publishing platform's settings of the client.</summary>
    public string PlatformParam { get; init; } = "";

    /// <summary>Sites that are opened without a question.</summary>
    public string[] KnownSites { get; init; } = [];

    /// <summary>Programs that the game may lead back to, by the beginning of their addresses.</summary>
    public string[] KnownSchemes { get; init; } = [];

    public string HelpPage { get; init; } = "";

    public string HelpMail { get; init; } = "";

    /// <summary>Both messengers count as installed.</summary>
    public bool HasMessengers { get; init; }

    public static string Folder => Path.Combine(AppContext.BaseDirectory, "editions");

    public static IEnumerable<string> Names => Directory.GetFiles(Folder, "*.json").Select(file => Path.GetFileNameWithoutExtension(file)).Order();

    /// <param name="name">Empty for the usual one. What an edition does not name is as in that.</param>
    /// <exception cref="FormatException">With a sentence for the player.</exception>
    public static Edition Load(string name, string? channel = null)
    {
        if (name == "")
            name = Usual;
        if (!Names.Contains(name))
            throw new FormatException($"There is no edition '{name}'. Known are: {string.Join(", ", Names)}.");
        var values = Read(Usual);
        foreach (var (key, value) in Read(name))
            values[key] = value?.DeepClone();
        if (channel != null)
            values[nameof(ChannelId)] = channel;
        return values.Deserialize<Edition>()!;
    }

    static JsonObject Read(string name) => JsonNode.Parse(File.ReadAllText(Path.Combine(Folder, name + ".json")))!.AsObject();
}
