/*
 * Runs the season screen and redraws it when SeasonMgr raises DataChgDlg. OnVisable subscribes;
 * OnDataChgDlg then builds one SeasonArchivesData and hands it to both rank cards and the award
 * card, so that they show the same season. Season number 0 stands for the pause between seasons. A
 * pending season change leads away to the main window.
 */
namespace Mirevo.Client.Economy;

/// <summary>The ranked season: the player's ranks, what the season gives and how long it lasts.</summary>
[ResourceConfig("UI/Templates/Hall/Season/UIHallSeason")]
[Until(Stay.Page)]
public class UIHallSeason : UIMenu<UIHallSeason>, IScreen<UIHallSeason>
{
    const string ProfileWindow = "UIHallMainPlayer", MainWindow = "UIHallMain";

    /// <summary>Alone, and in a team.</summary>
    public UISeasonInfo UISeasonInfo, UISeasonInfo2;
    public UISeasonAward UISeasonAward;
    public Text Title, SeasonName;
    public Image Picture;

    /// <summary>Shown during a season, and between seasons.</summary>
    public Node Panel, Offseason;

    public Node btnPlay, btnMicroWeb;

    public static void OpenUI(object? arg = null) => HallSeasonState.Enter();

    public void OnClose()
    {
        HallSeasonState.GoBack();
        Close();
    }

    public static void OnBtnRules() => UIPopupRules.ShowLocalized(Localization.GetText("SeasonPlay_DesTitle"), "SeasonPlay_DesComment");

    public static void OnBtnRank() => UIRanking.OpneUI(null);

    public static void OnBtnSeasonArchives() => FunctionSkip.OpenUI(ProfileWindow, AttachTab.UIHallSeasonArchives);

    public static void OnBtnPlay()
    {
        // Film is looked up on each read, so it is checked again here although the button is
        // hidden without one.
        if (Film is { } film)
            UIPopupPlayVideo.PlayVideo(film.CGPath(), onlySkip: true);
    }

    public static void OnMicroWeb()
    {
        const string Page = "MicroWebRanking";
        var config = GlobalConfig.Instance;
        AppUtil.OpenSlugUrl(OrskUrl.Instance.Website(config.GetWebsite(Page, "tab", ""), config.GetWebsite(Page, "Adtag", "")));
        OrskUrl.Instance.WebsiteRedPoint();
    }

    protected override void OnVisable()
    {
        When(BackKey.Pressed, OnClose);
        Follow(SeasonMgr.Instance.DataChgDlg, OnDataChgDlg);
        btnPlay.SetActive(Film != null);
        btnMicroWeb.SetActive(OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_MicroWeb));
    }

    protected override void OnInvisable()
    {
        UIPopupRules.DestroyInstance();
        // UISeasonInfo.ShowTiers opens this window from the screen's cards, so it has to go when
        // the screen does.
        UIHallSeasonCup.DestroyInstance();
    }

    static VideoCGData? Film => GameCGConfig.GetGameCGByType(GameCGConfig.GameCGType_GameSeason, bValid: true);

    void ShowChange()
    {
        // This runs after a delay, and the player may have left the screen by then. Without the
        // check the main window would open over whatever came next.
        if (HallSeasonState.IsInstanceActive)
            FunctionSkip.OpenUI(MainWindow, null);
    }

    /// <summary>If the season has ended, the lobby's main screen tells how, wherever the player came from.</summary>
    void OnDataChgDlg()
    {
        // Reading this property also restores a change stored on the device, so it can be true
        // though no message came in this session. The redraw below goes on regardless.
        if (SeasonMgr.Instance.CheckRankSeasonByIOAndData)
            CallLater(ShowChange, 0);
        var season = SeasonMgr.Current;
        Panel.SetActive(season.id != 0);
        Offseason.SetActive(season.id == 0);
        Picture.SetSpriteDynamic(SeasonTheme.Picture(season.id));
        // With number 0 there is no season to fill the cards from, so they keep their last
        // content.
        if (season.id == 0)
            return;
        Title.Content = Localization.GetText("BattlePassport_Season", season.id);
        SeasonName.Content = SeasonTheme.Name(season.id);
        UISeasonInfo.InitUI(season, PVPMODE.MirevoRank);
        UISeasonInfo2.InitUI(season, PVPMODE.TeamBattleRank);
        UISeasonAward.InitUI(season);
    }
}

public class HallSeasonState : BriefScreenState<HallSeasonState, UIHallSeason>;
