namespace Mirevo.Client.Framework;

/// <summary>Pictures in the TGA format, which the engine reads like all others.</summary>
public static class TGALoader
{
    /// <exception cref="InvalidDataException">The bytes are no such picture.</exception>
    public static Texture LoadFromData(byte[] image) => new(Picture.Decode(image));

    /// <returns>Null when the file is missing or damaged.</returns>
    public static Texture? LoadFromFile(string path)
    {
        try
        {
            return LoadFromData(File.ReadAllBytes(path));
        }
        catch (Exception)
        {
            return null;
        }
    }
}
