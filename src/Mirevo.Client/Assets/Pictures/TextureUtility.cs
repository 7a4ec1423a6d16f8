namespace Mirevo.Client.Assets;

public static class TextureUtility
{
    /// <summary>Creates a texture from an image file. If it is damaged, logs that and returns a placeholder.</summary>
    /// <param name="ext">Only used in the log. The format is detected from the data.</param>
    public static Texture LoadTexture(byte[] datas, string ext) => Texture.Load(datas, $"picture ({ext})");
}
