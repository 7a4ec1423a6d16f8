namespace Mirevo.Client.Assets;

/// <summary>Chooses the form of a template that suits the machine.</summary>
public interface IResStrategy
{
    void Init(string poolKey);

    /// <summary>The key that is loaded in place of the pool's own.</summary>
    string GetLoadAssetName();
}
