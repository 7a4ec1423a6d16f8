namespace Mirevo.Client.Assets;

/// <summary>Creates an asset in the next frame.</summary>
public sealed class AssetRead(Func<EngineObject?> load) : LoadOperation
{
    EngineObject? asset;

    /// <summary>Null if there is none of that name. Created now if necessary.</summary>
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
