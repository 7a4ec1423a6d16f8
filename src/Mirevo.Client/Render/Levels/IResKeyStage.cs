namespace Mirevo.Client.Render;

/// <summary>Chooses what is loaded for a key.</summary>
public interface IResKeyStage
{
    void ComputeReskey(ref string key);
}
