namespace Mirevo.TestKit;

/// <summary>The game's configuration, as it lies beside the tests.</summary>
public static class ConfigPackage
{
    static readonly string _source = Path.Combine(AppContext.BaseDirectory, "StreamingAssets", "Config");

    /// <summary>A copy that the test may change, inside the given folder.</summary>
    public static string Copy(string folder)
    {
        var config = Path.Combine(folder, "Config");
        foreach (var part in (string[])["resbin", "battleConfig", "maps"])
        {
            Directory.CreateDirectory(Path.Combine(config, part));
            foreach (var file in Directory.EnumerateFiles(Path.Combine(_source, part)))
                File.Copy(file, Path.Combine(config, part, Path.GetFileName(file)));
        }
        return config;
    }
}
