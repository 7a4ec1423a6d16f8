namespace Mirevo.Client.UI;

/// <summary>The sound of the video, and the button that mutes it.</summary>
public partial class UIVideoPlayer
{
    [Optional] public Button? MuteVoiceButton;
    [Optional] public Image? ImgVoice;

    /// <summary>Two sprites: with sound and muted. With any other number, the button's image doesn't change.</summary>
    public Sprite?[] SprVoice = [];

    /// <inheritdoc cref="SprVoice"/>
    public Color[] ColVoice = [];

    public bool VoiceMute;

    /// <summary>Called when the player presses the button, for example to save the choice.</summary>
    public Action<bool>? MuteChangeDlg;

    /// <summary>The volume to restore when unmuted.</summary>
    float _preVoiceVolume = 1;

    float _volume = 1;

    /// <summary>0 to 1.</summary>
    public float Volume
    {
        set
        {
            _volume = value;
            if (_videoPlayer is not null)
                _videoPlayer.Volume = value;
        }
    }

    void OnMuteButton()
    {
        VoiceMute = !VoiceMute;
        _RefreshVoiceState();
        MuteChangeDlg?.Invoke(VoiceMute);
    }

    void _RefreshVoiceState()
    {
        var look = VoiceMute ? 1 : 0;
        if (ImgVoice != null)
        {
            if (SprVoice.Length == 2)
                ImgVoice.Sprite = SprVoice[look];
            if (ColVoice.Length == 2)
                ImgVoice.Color = ColVoice[look];
        }
        if (VoiceMute)
            _preVoiceVolume = _volume;
        Volume = VoiceMute ? 0 : _preVoiceVolume;
    }
}
