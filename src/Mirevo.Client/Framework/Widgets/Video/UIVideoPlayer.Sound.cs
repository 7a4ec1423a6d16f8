namespace Mirevo.Client.Framework;

/// <summary>The sound of the film and the button that turns it off.</summary>
public partial class UIVideoPlayer
{
    [Optional] public Button? MuteVoiceButton;
    [Optional] public Image? ImgVoice;

    /// <summary>With sound, then without; other numbers leave the picture alone.</summary>
    public Sprite?[] SprVoice = [];

    /// <inheritdoc cref="SprVoice"/>
    public Color[] ColVoice = [];

    public bool VoiceMute;

    /// <summary>The player has pressed the button. Who wants to keep the choice does it here.</summary>
    public Action<bool>? MuteChangeDlg;

    /// <summary>What comes back with the sound.</summary>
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
