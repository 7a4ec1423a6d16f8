namespace Mirevo.Client.UI;

public class ClickAudio : Component, IClickHerald
{
    public string AudioName = "Sound/UI/click";

    public float Volume = 1;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (AudioManager.HasInstance)
            AudioManager.Instance.PlaySound(KeyOf(AudioName), AudioManager.Instance.AudioListenerNode, Volume, AudioGroupType.Effect);
    }

    /// <summary>Converts a path into a key: the last part is the sound, the rest its folder.</summary>
    public static string KeyOf(string name)
    {
        var slash = name.LastIndexOf('/');
        return slash <= 0 || name.Contains(':') ? name : name[..slash] + ":" + name[(slash + 1)..];
    }
}
