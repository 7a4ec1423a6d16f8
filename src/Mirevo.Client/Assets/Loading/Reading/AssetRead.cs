namespace Mirevo.Client.Assets;

/// <summary>Creates an asset in the next frame.</summary>
public sealed class AssetRead(Func<EngineObject?> load) : LoadOperation
{
    EngineObject? _asset;

    /// <summary>Null if there is none of that name. Created now if necessary.</summary>
    public EngineObject? Asset
    {
        get
        {
            Complete();
            return _asset;
        }
    }

    protected override void Finish() => _asset = load();
}
