namespace Mirevo.Client.Assets;

/// <summary>Type of a sound, for its volume. Hero voices also depend on the language and have no limit on repeats.</summary>
public enum AudioGroupType
{
    Default = 0,
    Bgm = 1,
    Effect = 2,
    RoleVoice = 3,
    Count = 4,
}
