namespace Mirevo.Client.Battle;

/// <summary>Where an effect of an avatar begins.</summary>
public enum EffectPosMode
{
    GroundPos = 0,
    BodyPos = 1,
    Attach = 2,
}
