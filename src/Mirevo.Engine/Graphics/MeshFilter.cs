namespace Mirevo.Engine;

/// <summary>Gives the mesh renderer of its node a mesh.</summary>
public sealed class MeshFilter : Component
{
    [Authored, Optional] Mesh? _sharedMesh;

    /// <summary>Mesh that only this node has: it dies with it.</summary>
    Mesh? _own;

    /// <summary>As it is for all who use it.</summary>
    public Mesh? SharedMesh
    {
        get => _sharedMesh;
        set
        {
            if (!ReferenceEquals(value, _own))
                _own.DestroyNow();
            _own = ReferenceEquals(value, _own) ? _own : null;
            _sharedMesh = value;
        }
    }

    /// <summary>The node's own: the first access copies the shared one.</summary>
    public Mesh Mesh
    {
        get
        {
            if (_own == null)
                _sharedMesh = _own = _sharedMesh?.Copy() ?? new Mesh { Name = Name };
            return _own;
        }
        set => SharedMesh = value;
    }

    protected override void HookFreed() => _own.DestroyNow();
}
