namespace Mirevo.Client.Assets;

/// <summary>Reads a bundle's file on another thread.</summary>
public sealed class BundleRead(string path) : LoadOperation
{
    readonly Task<Stream> _file = Task.Run(() => Read(path));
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

    /// <summary>Once from the disk, so that nobody has to wait for it who loads an asset.</summary>
    static Stream Read(string path)
    {
        var file = Engine.Bundle.FileOf(path);
        file.CopyTo(Stream.Null);
        file.Position = 0;
        return file;
    }
}
