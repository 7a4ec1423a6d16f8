namespace Mirevo.Client.Config;

/// <summary>How an effect follows its figure.</summary>
public enum AttachTargetType
{
    KeepWorld,
    SnapToTarget,
    KeepRelative,
}
