namespace Mirevo.Client.Battle;

/// <summary>A hop. Type -1 has not begun, 0 rises, 1 falls.</summary>
public struct FlyHeightData : IEntityData
{
    public int type;
    public float height;
}
