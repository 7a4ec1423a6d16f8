/*
 * Carries an effect's resource, place and size from the code that starts it to the avatar's
 * AddEffectRes.
 */
namespace Mirevo.Client.Battle;

/// <summary>An effect on an avatar.</summary>
public class ChessmanPlayerEffectResMeta
{
    public string? Res;
    public EffectPosMode PosMode;
    public EffectAttachPos AttachPos;
    public float HeightOffset;
    public EffectScaleMode ScaleMode;
    public float Scale;
}
