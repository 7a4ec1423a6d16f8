namespace Mirevo.Client.Assets;

public enum ABLoaderSpace
{
    /// <summary>The package.</summary>
    Streaming = 0,
    /// <summary>The folder of downloads.</summary>
    Persistent = 1,
}
