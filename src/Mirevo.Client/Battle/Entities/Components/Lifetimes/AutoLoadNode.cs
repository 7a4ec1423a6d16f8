namespace Mirevo.Client.Battle;

/// <summary>Asks for an object from a pool. The key is one of <see cref="StringMap"/>.</summary>
public struct AutoLoadNode : IEntityData
{
    public bool isAutoDestroyLoadComplete;
    public int resPath;
    public Vector3 position;
    public Vector3 scale;
    public Quaternion rotate;
}
