using Mirevo.BattleCore;

namespace Mirevo.LocalServer.Battles;

/// <summary>The rules of all modes, read when the first match needs them.</summary>
sealed class BattleData(string? configFolder)
{
    readonly Lazy<MatchContent> content = new(() => Read(Path.Combine(configFolder ?? "", "battleConfig")));

    public MatchContent Content => content.Value;

    /// <summary>Null when no packaged mode file names the mode.</summary>
    public ModeRules? Find(PVPMODE mode) => Content.Modes.Values.FirstOrDefault(rules => rules.ModeTypes.Contains((int)mode));

    static MatchContent Read(string folder)
    {
        var content = new MatchContent(ConfigBlob.Read(File.ReadAllBytes(Path.Combine(folder, "MVGameLib.bin"))));
        foreach (var mode in Directory.GetFiles(folder, "*.json").Order(StringComparer.Ordinal))
            content.AddMode(File.ReadAllText(mode));
        return content;
    }
}
