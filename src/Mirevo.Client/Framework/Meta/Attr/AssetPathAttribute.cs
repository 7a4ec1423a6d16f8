namespace Mirevo.Client.Framework.Attr;

/// <summary>Path of an asset below a folder.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class AssetPathAttribute(string rootDir, string extension) : PropertyMarkAttribute
{
    public readonly string RootDir = rootDir;
    public readonly string Extension = extension;
}
