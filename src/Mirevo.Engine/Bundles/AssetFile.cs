namespace Mirevo.Engine;

/// <summary>What a reader gets to make an asset of.</summary>
public readonly struct AssetFile(Bundle bundle, BundleAsset asset, byte[] bytes)
{
    public Bundle Bundle => bundle;
    public string Name => asset.Name;

    /// <summary>Empty for an asset that is part of another one.</summary>
    public byte[] Bytes => bytes;

    public ReadOnlySpan<float> Values => asset.Values;

    /// <summary>The asset that this one is part of.</summary>
    public T Whole<T>() where T : EngineObject
        => bundle.Load<T>(asset.Of ?? "") ?? throw new InvalidDataException($"'{asset.Of}', which it is part of, is missing");
}
