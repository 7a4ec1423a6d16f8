namespace Mirevo.Client.Assets;

/// <summary>Where the lighter forms of effects are, which the lowest graphics quality shows. The content build makes them.</summary>
public static class LightEffects
{
    const string Mark = "lowquality", Windows = "ui";

    static readonly string[] _folders = ["effect/templates", "effect/prefabs"];

    /// <summary>The key itself if there is no other form. Effects of windows have none.</summary>
    public static string KeyOf(string key)
    {
        if (key.Contains(Mark, StringComparison.OrdinalIgnoreCase) || key.Contains(Windows, StringComparison.OrdinalIgnoreCase))
            return key;
        foreach (var folder in _folders)
            key = key.Replace(folder, Mark + folder, StringComparison.OrdinalIgnoreCase);
        return key;
    }
}
