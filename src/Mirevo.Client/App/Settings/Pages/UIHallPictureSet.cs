namespace Mirevo.Client.App;

/// <summary>Graphics quality, frame rate, screen margin and language. Changes apply immediately.</summary>
[ResourceConfig(resKey)]
public class UIHallPictureSet : UISettingPage
{
    public const string resKey = "UI/Templates/Hall/Setting/UIHallPictureSet";
    const float TipTime = .5f;

    Slider _notchSlider;
    TabButtonGroup _fpsBtn, _pictureQuality;
    SwitchButton _achromatopsiaBtn;
    [Authored] Text _languageName;

    public override uint param => AttachTab.UIHallPictureSet;

    static GameSettings Settings => GameSettings.Instance;

    public static UIHallPictureSet? OpenUI(Node parent) => Create(resKey, true, parent, false) as UIHallPictureSet;

    public override void OnTemplateWake()
    {
        _notchSlider = Slider("Notch", value => Settings.BattleNotchAdjust = value);
        _fpsBtn = Options("Fps", OnFps);
        _pictureQuality = Options("PictureSettings", OnPictureQualityBtn);
        _achromatopsiaBtn = Switch("AchromatopsiaBtn", OnAchromatopsia);
        Links.Get("Language")!.SetActive(!BattleState2.IsInstanceActive && Localization.GetSupportLanguages().Count > 1);
    }

    public void ChooseLanguage() => UIPopupChangeLanguage.Show(RefreshText);

    protected override void Show()
    {
        _notchSlider.Value = Settings.BattleNotchAdjust / Settings.MaxNotchWidthLimit;
        _achromatopsiaBtn.CurState = Settings.AchromatopsiaOn ? 1 : 0;
        (_pictureQuality.CurIndex, _fpsBtn.CurIndex) = (Settings.PictureQuality, Settings.HighFps);
        RefreshText();
    }

    void OnFps(int index)
    {
        _fpsBtn.CurIndex = index;
        RenderLevelManager.Instance.SetTargetFrameRate((TargetFrameRateLevel)index);
    }

    /// <summary>Low quality also turns off comments while watching other players.</summary>
    void OnPictureQualityBtn(int index)
    {
        _pictureQuality.CurIndex = index;
        RenderLevelManager.Instance.SetRenderLevel((RenderLevel)index);
        if (index <= (int)RenderLevel.High)
            Settings.spectatorBullet = (int)(index == (int)RenderLevel.Low ? GameSettings.SpectatorBullet.Close : GameSettings.SpectatorBullet.All);
    }

    void OnAchromatopsia(int state)
    {
        Settings.AchromatopsiaOn = state == 1;
        UIPopupTips.Show(Localization.GetText("Battle_BattleConfig_WindowContent_1"), TipTime);
    }

    void RefreshText() => _languageName.Content = Localization.CurrentLanguageText;
}
