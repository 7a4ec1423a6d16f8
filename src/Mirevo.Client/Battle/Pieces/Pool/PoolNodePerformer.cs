namespace Mirevo.Client.Battle;

/// <summary>Leads from an entity back to the pool of its object.</summary>
public class PoolNodePerformer : Component
{
    public PoolResProcessor.PoolGameNode attachNode;
}
