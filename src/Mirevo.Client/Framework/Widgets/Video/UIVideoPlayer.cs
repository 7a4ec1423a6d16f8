namespace Mirevo.Client.Framework;

/// <summary>Shows a film in a window.</summary>
[Pending]
public class UIVideoPlayer : Component
{
    public enum EnumUrlType { Full = 0, CDN = 1, StreamingAssets = 2, GameData = 3 }

    public string Url = "";
    public EnumUrlType UrlType = EnumUrlType.CDN;
    public bool VoiceMute;
    public Action<bool>? MuteChangeDlg;

    public float Volume { set { } }

    public Vector2 Resolution => default;

    public void Play(string? url = null, Action? callbackCmp = null, Action? callbackError = null, Action? callbackStart = null) => callbackError?.Invoke();

    public void TryPlay() { }

    public void TryStop() { }
}
