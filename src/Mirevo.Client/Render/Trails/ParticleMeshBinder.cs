namespace Mirevo.Client.Render;

/// <summary>Gives an effect the mesh of another node: as what its particles look like, or where they are born.</summary>
public class ParticleMeshBinder : Component
{
    public enum BindType { Renderer = 0, Shape = 1 }

    public BindType Bt;

    /// <summary>This node's by default.</summary>
    [Optional] public Particles? Ps;
    [Optional] public MeshFilter? MeshFilter;

    Mesh? _mesh;

    protected override void HookWake() => Ps ??= Get<Particles>();

    protected override void HookEnable() => _mesh = null;

    protected override void HookUpdate()
    {
        if (MeshFilter == null || (MeshFilter.SharedMesh ?? MeshFilter.Mesh) is var mesh && ReferenceEquals(mesh, _mesh))
            return;
        _mesh = mesh;
        if (Ps == null)
            return;
        if (Bt == BindType.Renderer)
            Ps.ParticleMesh = mesh;
        else
            Ps.ShapeMesh = mesh;
    }
}
