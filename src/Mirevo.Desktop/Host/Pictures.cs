namespace Mirevo.Desktop;

/// <summary>Saves pictures for the player.</summary>
static class Pictures
{
    static ReadOnlySpan<byte> JpegStart => [0xFF, 0xD8];

    /// <summary>
    /// Copies a picture from the game's temporary cache to the player's picture folder. One that lies there already stays as it is.
    /// </summary>
    /// <exception cref="IOException">The picture doesn't exist or can't be written.</exception>
    public static string Keep(string source) =>
        Path.GetDirectoryName(Path.GetFullPath(source)) == Path.GetFullPath(HostFolders.Pictures)
            ? source : Keep(File.ReadAllBytes(source));

    /// <inheritdoc cref="Keep(string)"/>
    public static string Keep(byte[] picture)
    {
        var folder = Directory.CreateDirectory(HostFolders.Pictures).FullName;
        // Screenshots often contain JPEG data although they are named .png.
        var ending = picture.AsSpan().StartsWith(JpegStart) ? "jpg" : "png";
        var name = $"Mirevo {DateTime.Now:yyyy-MM-dd HH.mm.ss}";
        var file = Path.Combine(folder, $"{name}.{ending}");
        for (var i = 2; File.Exists(file); i++)
            file = Path.Combine(folder, $"{name} ({i}).{ending}");
        File.WriteAllBytes(file, picture);
        return file;
    }
}
