namespace Mirevo.Client.Battle;

public struct SimpleRotateAnim : IEntityData
{
    public Quaternion startQuaternion;
    public Quaternion endQuaternion;
}
