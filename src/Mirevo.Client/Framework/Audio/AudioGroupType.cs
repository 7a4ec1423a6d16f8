namespace Mirevo.Client.Framework;

/// <summary>What a sound is, for its volume. Role voices also come in the player's language and are never held back.</summary>
public enum AudioGroupType
{
    Default = 0,
    Bgm = 1,
    Effect = 2,
    RoleVoice = 3,
    Count = 4,
}
