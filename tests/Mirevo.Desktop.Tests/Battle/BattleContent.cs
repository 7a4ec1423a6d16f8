using Mirevo.BattleCore;

namespace Mirevo.Desktop.Tests.Battle;

/// <summary>The project's own battle tables, loaded into the config store as the client does at login.</summary>
static class BattleContent
{
    static readonly MatchSource _source = MatchSource.Parse(File.ReadAllText(Path.Combine(Repository.Root, "content/battle/match.json")));
    static readonly Lazy<int> _handle = new(Load);

    /// <summary>What the config store returned for the tables.</summary>
    public static int Handle => _handle.Value;

    public static MatchContent Tables { get; } = new(_source.Config);

    public static byte[] Blob { get; } = _source.Config.Write();

    public static string Mode(string name) => _source.Modes[name];

    static int Load()
    {
        using var data = new byte_buf(Blob);
        Assert.True(MVConfigModule.LoadGameConfigFromByteModule(data));
        return MVConfigModule.LoadGameData();
    }
}
