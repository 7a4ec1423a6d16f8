namespace Mirevo.Client.Assets;

/// <summary>Pictures in the TGA format, which the engine reads like all others.</summary>
public static class TGALoader
{
    /// <exception cref="InvalidDataException">The bytes aren't a valid image.</exception>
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

    /// <summary>The pixels of a picture, counted from the top left.</summary>
    public sealed class TgaData(byte[] image)
    {
        readonly Picture _picture = Picture.Decode(image);

        public int Width => _picture.Width;

        public int Height => _picture.Height;

        public ByteColor GetPixel(int x, int y) => _picture[x, Height - 1 - y];
    }
}
