using Mirevo.BattleCore;

namespace Mirevo.LocalServer.Battles;

/// <summary>The rules of all modes, read when the first match needs them.</summary>
sealed class BattleData(ServerOptions options)
{
    readonly Lazy<MatchContent> content = new(() => Read(Path.Combine(options.ConfigFolder ?? "", "battleConfig")));

    public MatchContent Content => content.Value;

    /// <summary>Null when no packaged mode file is for it. Each melee rule has its own.</summary>
    public ModeRules? Find(MatchKind kind) => Content.Modes.Values.FirstOrDefault(rules =>
        rules.ModeTypes.Contains((int)kind.Applied) && (kind.Applied != PVPMODE.Melee || rules.ModeId == kind.MeleeRule));

    static MatchContent Read(string folder)
    {
        var content = new MatchContent(ConfigBlob.Read(File.ReadAllBytes(Path.Combine(folder, "MVGameLib.bin"))));
        foreach (var mode in Directory.GetFiles(folder, "*.json").Order(StringComparer.Ordinal))
            content.AddMode(File.ReadAllText(mode));
        return content;
    }
}
