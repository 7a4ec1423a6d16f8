namespace Mirevo.Client.Assets;

/// <summary>Creates all assets of a bundle in the next frame.</summary>
public sealed class AllAssetsRead(Bundle bundle, Type? type) : LoadOperation
{
    EngineObject[] assets = [];

    public EngineObject[] Assets
    {
        get
        {
            Complete();
            return assets;
        }
    }

    protected override void Finish() => assets = [.. bundle.LoadAll(type)];
}
