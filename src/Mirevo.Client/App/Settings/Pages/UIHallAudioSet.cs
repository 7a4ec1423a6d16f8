namespace Mirevo.Client.App;

/// <summary>Music, sounds and voices. Changes are heard immediately; music and sound volumes are stored when the page closes.</summary>
[ResourceConfig(resKey)]
public class UIHallAudioSet : UISettingPage
{
    public const string resKey = "UI/Templates/Hall/Setting/UIHallAudioSet";

    SwitchButton _bgm, _audio, _nVoice;
    Slider _bgmSlider, _audioSlider, _nVoiceSlider;
    [Authored] Node _voiceType;
    [Authored] Text _text;

    public override uint param => AttachTab.UIHallAudioSet;

    static GameSettings Settings => GameSettings.Instance;

    public static UIHallAudioSet? OpenUI(Node parent) => Create(resKey, true, parent, false) as UIHallAudioSet;

    public override void OnTemplateWake()
    {
        _bgmSlider = Slider("BgmSlider", value => AudioManager.Instance.BgmVolume = value);
        _audioSlider = Slider("AudioSlider", value => AudioManager.Instance.SoundVolume = value);
        _nVoiceSlider = Slider("NVoiceSlider", value => VoiceManager.Instance.NVoiceVolume = value);
        _bgm = Switch("BgmBtn", OnAudioChange);
        _audio = Switch("AudioBtn", OnAudioChange);
        _nVoice = Switch("NVoiceBtn", OnNVoiceChange);
    }

    public void ChooseVoice() => UIPopupChangeRoleVoice.Show(RefreshRoleVoice);

    protected override void Show()
    {
        _nVoice.Node.Parent!.SetActive(VoiceManager.Instance.EnableRoom4TeamByServer);
        (_bgm.CurState, _audio.CurState, _nVoice.CurState) = (Settings.BgmOn ? 1 : 0, Settings.AudioOn ? 1 : 0, Settings.NVoiceOn ? 1 : 0);
        (_bgmSlider.Value, _audioSlider.Value, _nVoiceSlider.Value) = (Settings.BgmVolume, Settings.AudioVolume, Settings.NVoiceVolume);
        LockSliders();
        RefreshRoleVoice();
    }

    protected override void HookDisable()
    {
        base.HookDisable();
        (Settings.BgmOn, Settings.AudioOn, Settings.NVoiceOn) = (_bgm.CurState == 1, _audio.CurState == 1, _nVoice.CurState == 1);
        (Settings.BgmVolume, Settings.AudioVolume, Settings.NVoiceVolume) = (_bgmSlider.Value, _audioSlider.Value, _nVoiceSlider.Value);
    }

    void OnAudioChange(int state)
    {
        var audio = AudioManager.Instance;
        (audio.BgmEnable, audio.AudioEnable) = (_bgm.CurState == 1, _audio.CurState == 1);
        LockSliders();
    }

    void OnNVoiceChange(int state)
    {
        VoiceManager.Instance.NVoiceEnable = state == 1;
        LockSliders();
    }

    /// <summary>Disables the volume sliders of everything that is switched off.</summary>
    void LockSliders() => (_bgmSlider.Interactable, _audioSlider.Interactable, _nVoiceSlider.Interactable) = (_bgm.CurState == 1, _audio.CurState == 1, _nVoice.CurState == 1);

    void RefreshRoleVoice()
    {
        var audio = AudioManager.Instance;
        _text.Content = Localization.GetText("RoleVoice_" + audio.CurRoleVoiceKey);
        _voiceType.SetActive(audio.AllSupportRoleVoices.Count > 1);
    }
}
