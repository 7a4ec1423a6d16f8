namespace Mirevo.Client.Assets;

/// <summary>Reads a bundle's file on another thread.</summary>
public sealed class BundleRead(string path) : LoadOperation
{
    readonly Task<byte[]> file = Task.Run(() => File.ReadAllBytes(path));
    Bundle? bundle;

    /// <summary>Null when the file can't be read. Waits for it.</summary>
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
