using System.Security.Cryptography;
using Mirevo.BattleCore;

namespace Mirevo.LocalServer.Battles;

/// <summary>The rules of all modes, read when the first match needs them.</summary>
sealed class BattleData(ServerOptions options)
{
    readonly string _folder = Path.Combine(options.ConfigFolder ?? "", "battleConfig");
    MatchContent? _content;

    public MatchContent Content => _content ??= Read();

    /// <summary>Without it there are no matches.</summary>
    public bool Exists => File.Exists(Table);

    /// <summary>Changes with each file that <see cref="Content"/> comes from.</summary>
    public byte[] Stamp =>
        SHA256.HashData([.. SHA256.HashData(File.ReadAllBytes(Table)),
            .. Modes.SelectMany(mode => SHA256.HashData(File.ReadAllBytes(mode)))]);

    string Table => Path.Combine(_folder, "MVGameLib.bin");

    IEnumerable<string> Modes => Directory.GetFiles(_folder, "*.json").Order(StringComparer.Ordinal);

    /// <summary>Null when no packaged mode file is for it. Each melee rule has its own.</summary>
    public ModeRules? Find(MatchKind kind) => Content.Modes.Values.FirstOrDefault(rules =>
        rules.ModeTypes.Contains((int)kind.Applied) && (kind.Applied != PVPMODE.Melee || rules.ModeId == kind.MeleeRule));

    MatchContent Read()
    {
        var read = new MatchContent(ConfigBlob.Read(File.ReadAllBytes(Table)));
        foreach (var mode in Modes)
            read.AddMode(File.ReadAllText(mode));
        return read;
    }
}
