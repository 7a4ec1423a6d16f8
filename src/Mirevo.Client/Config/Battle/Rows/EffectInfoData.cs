/*
 * Describes placement, attachment and scale of one effect as a plain value. In a default row both
 * rules are KeepWorld and the three sockets are None.
 */
namespace Mirevo.Client.Config;

/// <summary>How an effect is shown.</summary>
public struct EffectInfoData
{
    public ulong id;
    public EET EffectType;
    public bool ParticleFadeOut;
    public AttachTargetType LocationRule;
    public bool AbsoluteRotation;
    public AttachTargetType ScaleRule;
    public Vector3 AttachedRelativeLocation;
    public bool bIsParabola, bShowEffectWhenSpew, isAfterSkillSuccess;
    public EffectBindSocket AttachSocket, AttachSocket_2, EndSocket;
    public float MeshScale, graviteASpeed;
}
