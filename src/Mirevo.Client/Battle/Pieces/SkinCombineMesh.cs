/*
 * Merges rigid meshes into a figure's skinned mesh, giving each part an extra bone entry. Combine
 * does this and removes the parts' own renderers, so from then on a part is hidden by scaling its
 * bone to zero, which shrinks its vertices to a point. The component keeps the combined mesh and
 * destroys it when it is freed.
 */
namespace Mirevo.Client.Battle;

/// <summary>Makes what hangs rigidly on a figure's bones, such as weapons, part of the figure, which is then drawn at once.</summary>
public class SkinCombineMesh : Component
{
    [NotAuthored] public SkinRenderer? skinRender;
    [NotAuthored] public List<BoneMeshMap> boneMeshMap = [];

    Mesh? _combined;

    public readonly record struct BoneMeshMap(Node boneTrans, MeshFilter meshFilter);

    public void Combine(SkinRenderer sk, List<BoneMeshMap> bm)
    {
        // One part without a mesh is enough to leave the whole figure as it was.
        if (bm.Count == 0 || sk.SharedMesh is not { IsDestroyed: false } body || bm.Exists(part => part.meshFilter.SharedMesh == null))
            return;
        (skinRender, boneMeshMap) = (sk, bm);
        // With 30 bones the first part is bound to index 30 and the second to 31. Poses and bones
        // below are appended in the same order and must stay so.
        var mesh = Mesh.Combine([(body, Mesh.OwnBones), .. bm.Select((part, i) => (part.meshFilter.SharedMesh!, sk.Bones.Length + i))]);
        _combined = mesh;
        mesh.Name = sk.Node.Parent?.Name ?? sk.Node.Name;
        Matrix4x4[] poses = [.. body.BindPoses, .. bm.Select(PoseOf)];
        (sk.Bones, sk.SharedMesh) = ([.. sk.Bones, .. bm.Select(part => part.boneTrans)], mesh);
        // Each level of detail needs the extended poses, as the new indices exceed the body's own.
        foreach (var detail in Enum.GetValues<Detail>())
            mesh.FormFor(detail).BindPoses = poses;
        foreach (var part in bm)
        {
            // The renderer is found through the filter, so it goes first.
            part.meshFilter.Get<MeshRenderer>().DestroyNow();
            part.meshFilter.DestroyNow();
        }
    }

    /// <summary>
    /// Affects every bone of that name, and does nothing before Combine has succeeded.
    /// </summary>
    public void SetActiveBone(string boneName, bool isActive)
    {
        foreach (var bone in skinRender?.Bones ?? [])
            if (bone.Name == boneName)
                SetShown(bone, isActive);
    }

    public void SetActiveBone(Node bone, bool isActive) => SetActiveBone(bone.Name, isActive);

    /// <param name="isActive">True shows them.</param>
    public void HideWeapons(bool isActive)
    {
        foreach (var part in boneMeshMap)
            SetShown(part.boneTrans, isActive);
    }

    protected override void HookFreed() => _combined.DestroyNow();

    /// <summary>From the rigid part into the space of its bone.</summary>
    static Matrix4x4 PoseOf(BoneMeshMap part) =>
        Matrix4x4.Invert(part.boneTrans.Matrix, out var toBone) ? part.meshFilter.Node.Matrix * toBone : Matrix4x4.Identity;

    /// <summary>
    /// Showing sets the scale to one, whatever it was before.
    /// </summary>
    static void SetShown(Node bone, bool isShown) => bone.LocalScale = isShown ? Vector3.One : Vector3.Zero;
}
