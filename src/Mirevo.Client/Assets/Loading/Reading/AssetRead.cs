namespace Mirevo.Client.Assets;

/// <summary>Makes an asset in the next frame.</summary>
public sealed class AssetRead(Func<EngineObject?> load) : LoadOperation
{
    EngineObject? asset;

    /// <summary>Null when there is none of that name. Makes it now if need be.</summary>
    public EngineObject? Asset
    {
        get
        {
            Complete();
            return asset;
        }
    }

    protected override void Finish() => asset = load();
}
