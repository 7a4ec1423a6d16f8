namespace Mirevo.Client.Assets;

/// <summary>Creates all assets of a bundle in the next frame.</summary>
public sealed class AllAssetsRead(Bundle bundle, Type? type) : LoadOperation
{
    EngineObject[] _assets = [];

    public EngineObject[] Assets
    {
        get
        {
            Complete();
            return _assets;
        }
    }

    protected override void Finish() => _assets = [.. bundle.LoadAll(type)];
}
