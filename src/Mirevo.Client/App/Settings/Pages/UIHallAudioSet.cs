namespace Mirevo.Client.App;

/// <summary>Music, sounds and voices. Changes are heard immediately; music and sound volumes are stored when the page closes.</summary>
[ResourceConfig(resKey)]
public class UIHallAudioSet : UISettingPage
{
    public const string resKey = "UI/Templates/Hall/Setting/UIHallAudioSet";

    [Authored] SwitchButton _bgmBtn, _audioBtn, _nVoiceBtn;
    [Authored] Slider _bgmSlider, _audioSlider, _nVoiceSlider;
    [Authored] Node _voiceType;
    [Authored] Text _text;

    public override uint param => AttachTab.UIHallAudioSet;

    static GameSettings Settings => GameSettings.Instance;

    public static UIHallAudioSet? OpenUI(Node parent) => Create(resKey, true, parent, false) as UIHallAudioSet;

    public override void OnTemplateWake()
    {
        _bgmSlider.OnChanged.Add(value => AudioManager.Instance.BgmVolume = value);
        _audioSlider.OnChanged.Add(value => AudioManager.Instance.SoundVolume = value);
        _nVoiceSlider.OnChanged.Add(value => Settings.NVoiceVolume = value);
        Wire(_bgmBtn, OnAudioChange);
        Wire(_audioBtn, OnAudioChange);
        Wire(_nVoiceBtn, OnNVoiceChange);
    }

    public void ChooseVoice() => UIPopupChangeRoleVoice.Show(RefreshRoleVoice);

    protected override void Show()
    {
        _nVoiceBtn.Node.Parent!.SetActive(SelfPlayerInfo.HasTeamVoice);
        (_bgmBtn.CurState, _audioBtn.CurState, _nVoiceBtn.CurState) =
            (Settings.BgmOn ? 1 : 0, Settings.AudioOn ? 1 : 0, Settings.NVoiceOn ? 1 : 0);
        (_bgmSlider.Value, _audioSlider.Value, _nVoiceSlider.Value) = (Settings.BgmVolume, Settings.AudioVolume, Settings.NVoiceVolume);
        LockSliders();
        RefreshRoleVoice();
    }

    protected override void HookDisable()
    {
        base.HookDisable();
        (Settings.BgmOn, Settings.AudioOn, Settings.NVoiceOn) = (_bgmBtn.CurState == 1, _audioBtn.CurState == 1, _nVoiceBtn.CurState == 1);
        (Settings.BgmVolume, Settings.AudioVolume, Settings.NVoiceVolume) = (_bgmSlider.Value, _audioSlider.Value, _nVoiceSlider.Value);
    }

    void OnAudioChange(int state)
    {
        var audio = AudioManager.Instance;
        (audio.BgmEnable, audio.AudioEnable) = (_bgmBtn.CurState == 1, _audioBtn.CurState == 1);
        LockSliders();
    }

    void OnNVoiceChange(int state)
    {
        Settings.NVoiceOn = state == 1;
        LockSliders();
    }

    /// <summary>Disables the volume sliders of everything that is switched off.</summary>
    void LockSliders() =>
        (_bgmSlider.Interactable, _audioSlider.Interactable, _nVoiceSlider.Interactable) =
            (_bgmBtn.CurState == 1, _audioBtn.CurState == 1, _nVoiceBtn.CurState == 1);

    void RefreshRoleVoice()
    {
        var audio = AudioManager.Instance;
        _text.Content = Localization.GetText("RoleVoice_" + audio.CurRoleVoiceKey);
        _voiceType.SetActive(audio.AllSupportRoleVoices.Count > 1);
    }
}
