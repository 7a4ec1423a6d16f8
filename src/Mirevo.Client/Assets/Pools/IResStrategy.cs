namespace Mirevo.Client.Assets;

/// <summary>Chooses the version of a template that suits the device.</summary>
public interface IResStrategy
{
    void Init(string poolKey);

    /// <summary>The key to load instead of the pool's own.</summary>
    string GetLoadAssetName();
}
