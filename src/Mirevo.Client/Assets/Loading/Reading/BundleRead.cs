namespace Mirevo.Client.Assets;

/// <summary>Reads a bundle's file on another thread.</summary>
public sealed class BundleRead(string path) : LoadOperation
{
    readonly Task<byte[]> file = Task.Run(() => File.ReadAllBytes(path));
    Bundle? bundle;

    /// <summary>Null if the file can't be read. Blocks until it has been read.</summary>
    public Bundle? Bundle
    {
        get
        {
            Complete();
            return bundle;
        }
    }

    protected override bool IsReady => file.IsCompleted;

    protected override void Finish() => bundle = Engine.Bundle.Open(path, () => file.GetAwaiter().GetResult());
}
