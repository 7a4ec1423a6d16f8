namespace Mirevo.Client.App;

/// <summary>Graphics quality, frame rate, screen margin and language. Changes apply immediately.</summary>
[ResourceConfig(resKey)]
public class UIHallPictureSet : UISettingPage
{
    public const string resKey = "UI/Templates/Hall/Setting/UIHallPictureSet";
    const float TipTime = .5f;

    [Authored] Slider _notch;
    [Authored] TabButtonGroup _fps, _pictureSettings;
    [Authored] SwitchButton _achromatopsiaBtn;
    [Authored] Node _language, _btnCredits;
    [Authored] Text _languageName;

    public override uint param => AttachTab.UIHallPictureSet;

    static GameSettings Settings => GameSettings.Instance;

    public static UIHallPictureSet? OpenUI(Node parent) => Create(resKey, true, parent, false) as UIHallPictureSet;

    public override void OnTemplateWake()
    {
        _notch.OnChanged.Add(value => Settings.BattleNotchAdjust = value);
        Wire(_fps, OnFps);
        Wire(_pictureSettings, OnPictureQualityBtn);
        Wire(_achromatopsiaBtn, OnAchromatopsia);
        _btnCredits.SetActive(!OnlineState.InMatch);
        _language.SetActive(!OnlineState.InMatch && Localization.GetSupportLanguages().Count > 1);
    }

    public static void ShowCredits() => UIViewCredits.OpenUI();

    public void ChooseLanguage() => UIPopupChangeLanguage.Show(RefreshText);

    protected override void Show()
    {
        _notch.Value = Settings.BattleNotchAdjust / Settings.MaxNotchWidthLimit;
        _achromatopsiaBtn.CurState = Settings.AchromatopsiaOn ? 1 : 0;
        (_pictureSettings.CurIndex, _fps.CurIndex) = (Settings.PictureQuality, Settings.HighFps);
        RefreshText();
    }

    void OnFps(int index)
    {
        _fps.CurIndex = index;
        RenderLevelManager.Instance.SetTargetFrameRate((TargetFrameRateLevel)index);
    }

    /// <summary>Low quality also turns off comments while watching other players.</summary>
    void OnPictureQualityBtn(int index)
    {
        _pictureSettings.CurIndex = index;
        RenderLevelManager.Instance.SetRenderLevel((RenderLevel)index);
        if (index <= (int)RenderLevel.High)
            Settings.spectatorBullet =
                (int)(index == (int)RenderLevel.Low ? GameSettings.SpectatorBullet.Close : GameSettings.SpectatorBullet.All);
    }

    /// <summary>Also called when the page shows the setting.</summary>
    void OnAchromatopsia(int state)
    {
        if (Settings.AchromatopsiaOn == (state == 1))
            return;
        Settings.AchromatopsiaOn = state == 1;
        UIPopupTips.Show(Localization.GetText("Battle_BattleConfig_WindowContent_1"), TipTime);
    }

    void RefreshText() => _languageName.Content = Localization.CurrentLanguageText;
}
