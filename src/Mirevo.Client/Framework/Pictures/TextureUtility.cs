namespace Mirevo.Client.Framework;

public static class TextureUtility
{
    /// <summary>From the bytes of a picture file. A damaged one is logged and shows a placeholder.</summary>
    /// <param name="ext">For the log: the bytes themselves tell what they are.</param>
    public static Texture LoadTexture(byte[] datas, string ext) => Texture.Load(datas, $"picture ({ext})");
}
