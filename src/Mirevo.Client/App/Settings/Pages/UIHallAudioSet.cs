namespace Mirevo.Client.App;

/// <summary>Music, sounds and voices. Changes are heard immediately; music and sound volumes are stored when the page closes.</summary>
[ResourceConfig(resKey)]
public class UIHallAudioSet : UISettingPage
{
    public const string resKey = "UI/Templates/Hall/Setting/UIHallAudioSet";

    SwitchButton Bgm, Audio, NVoice;
    Slider BgmSlider, AudioSlider, NVoiceSlider;
    Node ObjRoleVoice;
    Text TxtVoiceType;

    public override uint param => AttachTab.UIHallAudioSet;

    static GameSettings Settings => GameSettings.Instance;

    public static UIHallAudioSet? OpenUI(Node parent) => Create(resKey, true, parent, false) as UIHallAudioSet;

    public override void OnTemplateWake()
    {
        BgmSlider = Slider("BgmSlider", value => AudioManager.Instance.BgmVolume = value);
        AudioSlider = Slider("AudioSlider", value => AudioManager.Instance.SoundVolume = value);
        NVoiceSlider = Slider("NVoiceSlider", value => VoiceManager.Instance.NVoiceVolume = value);
        Bgm = Switch("BgmBtn", OnAudioChange);
        Audio = Switch("AudioBtn", OnAudioChange);
        NVoice = Switch("NVoiceBtn", OnNVoiceChange);
        (ObjRoleVoice, TxtVoiceType) = (Links.Get("VoiceType")!, Links.Get<Text>("Text")!);
        Links.AddClickEvent("btnVoice", () => UIPopupChangeRoleVoice.Show(RefreshRoleVoice));
    }

    protected override void Show()
    {
        NVoice.Node.Parent!.SetActive(VoiceManager.Instance.EnableRoom4TeamByServer);
        (Bgm.CurState, Audio.CurState, NVoice.CurState) = (Settings.BgmOn ? 1 : 0, Settings.AudioOn ? 1 : 0, Settings.NVoiceOn ? 1 : 0);
        (BgmSlider.Value, AudioSlider.Value, NVoiceSlider.Value) = (Settings.BgmVolume, Settings.AudioVolume, Settings.NVoiceVolume);
        LockSliders();
        RefreshRoleVoice();
    }

    protected override void HookDisable()
    {
        base.HookDisable();
        (Settings.BgmOn, Settings.AudioOn, Settings.NVoiceOn) = (Bgm.CurState == 1, Audio.CurState == 1, NVoice.CurState == 1);
        (Settings.BgmVolume, Settings.AudioVolume, Settings.NVoiceVolume) = (BgmSlider.Value, AudioSlider.Value, NVoiceSlider.Value);
    }

    void OnAudioChange(int state)
    {
        var audio = AudioManager.Instance;
        (audio.BgmEnable, audio.AudioEnable) = (Bgm.CurState == 1, Audio.CurState == 1);
        LockSliders();
    }

    void OnNVoiceChange(int state)
    {
        VoiceManager.Instance.NVoiceEnable = state == 1;
        LockSliders();
    }

    /// <summary>Disables the volume sliders of everything that is switched off.</summary>
    void LockSliders() => (BgmSlider.Interactable, AudioSlider.Interactable, NVoiceSlider.Interactable) = (Bgm.CurState == 1, Audio.CurState == 1, NVoice.CurState == 1);

    void RefreshRoleVoice()
    {
        var audio = AudioManager.Instance;
        TxtVoiceType.Content = Localization.GetText("RoleVoice_" + audio.CurRoleVoiceKey);
        ObjRoleVoice.SetActive(audio.AllSupportRoleVoices.Count > 1);
    }
}
