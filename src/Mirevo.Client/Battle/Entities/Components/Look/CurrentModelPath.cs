namespace Mirevo.Client.Battle;

/// <summary>The figure now shown, and the piece's own while another is shown: keys of <see cref="StringMap"/>, 0 for none.</summary>
public struct CurrentModelPath : IEntityData
{
    public int resPath;
    public int backupResPath;
}
