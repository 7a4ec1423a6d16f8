namespace Mirevo.Client.Battle;

/// <summary>Sounds of the battle screen's controls.</summary>
static class HudSound
{
    public static void Play(string key)
    {
        if (AudioManager.HasInstance)
            AudioManager.Instance.PlaySound(key, 1, AudioGroupType.Effect);
    }
}
