using Mirevo.BattleCore;

namespace Mirevo.LocalServer.Tests;

/// <summary>The battle data as the game's package has them, made of their source.</summary>
static class BattlePackage
{
    /// <summary>Returns the configuration folder that was made inside the given one.</summary>
    public static string Write(string folder)
    {
        var source = MatchSource.Parse(File.ReadAllText(Path.Combine(Root(), "content", "battle", "match.json")));
        var target = Directory.CreateDirectory(Path.Combine(folder, "Config", "battleConfig")).FullName;
        File.WriteAllBytes(Path.Combine(target, "MVGameLib.bin"), source.Config.Write());
        foreach (var (name, mode) in source.Modes)
            File.WriteAllText(Path.Combine(target, name + ".json"), mode);
        return Path.Combine(folder, "Config");
    }

    static string Root()
    {
        var root = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(root, "Mirevo.slnx")))
            root = Path.GetDirectoryName(root) ?? throw new InvalidOperationException("Run the tests inside the repository.");
        return root;
    }
}
