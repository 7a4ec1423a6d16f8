namespace Mirevo.Engine;

/// <summary>What a reader gets to make an asset of.</summary>
public readonly struct AssetFile(Bundle bundle, BundleAsset asset)
{
    public Bundle Bundle => bundle;
    public string Name => asset.Name;

    /// <summary>Reads all of it, each time.</summary>
    public byte[] Bytes => bundle.Read(asset);

    /// <summary>For what is large and seldom wanted whole.</summary>
    /// <param name="all">What lies there, read once to check it.</param>
    internal FiledBytes Filed(out byte[] all) => bundle.Find(asset, out all);

    public ReadOnlySpan<float> Values => asset.Values;

    /// <summary>The asset that this one is part of.</summary>
    public T Whole<T>() where T : EngineObject
        => bundle.Load<T>(asset.Of ?? "") ?? throw new InvalidDataException($"'{asset.Of}', which it is part of, is missing");
}
