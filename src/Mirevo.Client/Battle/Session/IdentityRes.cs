namespace Mirevo.Client.Battle;

/// <summary>A race or a profession.</summary>
public class IdentityRes
{
    /// <summary>Localized name of its effect.</summary>
    [Pending]
    public string EffectName => "";

    [Pending]
    public static IdentityRes? CreateFromOldId(int id) => null;
}
