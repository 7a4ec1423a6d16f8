namespace Mirevo.Client.App;

/// <summary>Graphics quality, frame rate, screen margin and language. Changes apply immediately.</summary>
[ResourceConfig(resKey)]
public class UIHallPictureSet : UISettingPage
{
    public const string resKey = "UI/Templates/Hall/Setting/UIHallPictureSet";
    const float TipTime = .5f;

    Slider NotchSlider;
    TabButtonGroup FpsBtn, PictureQuality;
    SwitchButton AchromatopsiaBtn;
    Text TxtVoiceType;

    public override uint param => AttachTab.UIHallPictureSet;

    static GameSettings Settings => GameSettings.Instance;

    public static UIHallPictureSet? OpenUI(Node parent) => Create(resKey, true, parent, false) as UIHallPictureSet;

    public override void OnTemplateWake()
    {
        NotchSlider = Slider("Notch", value => Settings.BattleNotchAdjust = value);
        FpsBtn = Options("Fps", OnFps);
        PictureQuality = Options("PictureSettings", OnPictureQualityBtn);
        AchromatopsiaBtn = Switch("AchromatopsiaBtn", OnAchromatopsia);
        TxtVoiceType = Links.Get<Text>("languageName")!;
        Links.Get("Language")!.SetActive(!BattleState2.IsInstanceActive && Localization.GetSupportLanguages().Count > 1);
        Links.AddClickEvent("btnLanguage", () => UIPopupChangeLanguage.Show(RefreshText));
    }

    protected override void Show()
    {
        NotchSlider.Value = Settings.BattleNotchAdjust / Settings.MaxNotchWidthLimit;
        AchromatopsiaBtn.CurState = Settings.AchromatopsiaOn ? 1 : 0;
        (PictureQuality.CurIndex, FpsBtn.CurIndex) = (Settings.PictureQuality, Settings.HighFps);
        RefreshText();
    }

    void OnFps(int index)
    {
        FpsBtn.CurIndex = index;
        RenderLevelManager.Instance.SetTargetFrameRate((TargetFrameRateLevel)index);
    }

    /// <summary>Low quality also turns off comments while watching other players.</summary>
    void OnPictureQualityBtn(int index)
    {
        PictureQuality.CurIndex = index;
        RenderLevelManager.Instance.SetRenderLevel((RenderLevel)index);
        if (index <= (int)RenderLevel.High)
            Settings.spectatorBullet = (int)(index == (int)RenderLevel.Low ? GameSettings.SpectatorBullet.Close : GameSettings.SpectatorBullet.All);
    }

    void OnAchromatopsia(int state)
    {
        Settings.AchromatopsiaOn = state == 1;
        UIPopupTips.Show(Localization.GetText("Battle_BattleConfig_WindowContent_1"), TipTime);
    }

    void RefreshText() => TxtVoiceType.Content = Localization.CurrentLanguageText;
}
