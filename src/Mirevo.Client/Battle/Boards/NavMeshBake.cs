namespace Mirevo.Client.Battle;

/// <summary>Finds out where one can walk on a board.</summary>
public class NavMeshBake : Component
{
    /// <summary>Called when the board has been laid out.</summary>
    [Pending]
    public void Bake() { }
}
