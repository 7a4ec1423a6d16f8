namespace Mirevo.Client.Framework;

public class ClickAudio : Component, IPointerClick
{
    public string AudioName = "Sound/UI/click";

    public float Volume = 1;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (AudioManager.HasInstance)
            AudioManager.Instance.PlaySound(KeyOf(AudioName), AudioManager.Instance.AudioListenerNode, Volume, AudioGroupType.Effect);
    }

    /// <summary>A path means the sound of its last part in the folder before it.</summary>
    public static string KeyOf(string name)
    {
        var slash = name.LastIndexOf('/');
        return slash <= 0 || name.Contains(':') ? name : name[..slash] + ":" + name[(slash + 1)..];
    }
}
