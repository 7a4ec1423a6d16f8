namespace Mirevo.Client.Battle;

/// <summary>What the figure seems to be made of.</summary>
public struct ShaderId : IEntityData
{
    public enum Type { NORMAL, STONE, ALPHA }

    public Type currentType;
    public byte version;
}
