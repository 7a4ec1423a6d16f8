namespace Mirevo.Engine;

/// <summary>Gives the mesh renderer of its node a mesh.</summary>
public sealed class MeshFilter : Component
{
    [Authored, Optional] Mesh? sharedMesh;

    /// <summary>Mesh that only this node has: it dies with it.</summary>
    Mesh? own;

    /// <summary>As it is for all who use it.</summary>
    public Mesh? SharedMesh
    {
        get => sharedMesh;
        set
        {
            if (!ReferenceEquals(value, own))
                own.DestroyNow();
            own = ReferenceEquals(value, own) ? own : null;
            sharedMesh = value;
        }
    }

    /// <summary>The node's own: the first access copies the shared one.</summary>
    public Mesh Mesh
    {
        get
        {
            if (own == null)
                sharedMesh = own = sharedMesh?.Copy() ?? new Mesh { Name = Name };
            return own;
        }
        set => SharedMesh = value;
    }

    protected override void HookFreed() => own.DestroyNow();
}
