namespace Mirevo.Client.Battle;

/// <summary>On a figure: what it shows, and what of it has been applied.</summary>
public struct AreaPerformerData : IEntityData
{
    public Entity attachEntity;
    public byte posVersion;
    public byte scaleVersion;
    public byte rotateVersion;
}
