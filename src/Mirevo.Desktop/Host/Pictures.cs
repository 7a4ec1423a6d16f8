namespace Mirevo.Desktop;

/// <summary>The player's own pictures of the game.</summary>
static class Pictures
{
    static ReadOnlySpan<byte> JpegStart => [0xFF, 0xD8];

    /// <summary>Copies a picture of the game's cache, which does not last, to where the player finds it.</summary>
    /// <exception cref="IOException">There is no such picture, or no room for it.</exception>
    public static string Keep(string source) => Keep(File.ReadAllBytes(source));

    /// <inheritdoc cref="Keep(string)"/>
    public static string Keep(byte[] picture)
    {
        var folder = Directory.CreateDirectory(HostFolders.Pictures).FullName;
        // Captures are often JPEG data in files that are called PNG.
        var ending = picture.AsSpan().StartsWith(JpegStart) ? "jpg" : "png";
        var name = $"Mirevo {DateTime.Now:yyyy-MM-dd HH.mm.ss}";
        var file = Path.Combine(folder, $"{name}.{ending}");
        for (var i = 2; File.Exists(file); i++)
            file = Path.Combine(folder, $"{name} ({i}).{ending}");
        File.WriteAllBytes(file, picture);
        return file;
    }
}
