namespace Mirevo.Client.Assets;

/// <summary>Reads a bundle's file on another thread.</summary>
public sealed class BundleRead(string path) : LoadOperation
{
    readonly Task<byte[]> _file = Task.Run(() => File.ReadAllBytes(path));
    Bundle? _bundle;

    /// <summary>Null if the file can't be read. Blocks until it has been read.</summary>
    public Bundle? Bundle
    {
        get
        {
            Complete();
            return _bundle;
        }
    }

    protected override bool IsReady => _file.IsCompleted;

    protected override void Finish() => _bundle = Engine.Bundle.Open(path, () => _file.GetAwaiter().GetResult());
}
