using System.Collections;

namespace Mirevo.Client.Economy;

/// <summary>
/// The end of a ranked season: first the player's best rank and what it gives, then the ranks at its end. From there reels roll to those
/// of the new season.
/// </summary>
[ResourceConfig("UI/Templates/Hall/Season/UIHallSeasonEnd")]
[Until(Stay.Screen)]
public class UIHallSeasonEnd : UIMenu<UIHallSeasonEnd>
{
    const string PopupSound = "Sound/UI:seasonpopup";

    /// <summary>Seconds until the old ranks are celebrated, and between both reels.</summary>
    const float CheerDelay = 1.6f, Pause = .3f;

    /// <summary>How the number of the season slides in.</summary>
    const float SlideWay = 150, SlideTime = .4f;

    public Text seasonNumText, txtContent, cupNameText, modeText;
    public Image Picture, picCup;

    /// <summary>The best rank with the awards, and the reels.</summary>
    public Node Panel1, Panel2;

    /// <summary>Contains the awards.</summary>
    public Node awardContent;

    /// <summary>Ends the window, or goes on to the new season.</summary>
    public Node BtnOk, BtnOk2;

    /// <summary>The kind of match with the better rank first.</summary>
    public UISeasonEndItem seasonItem, seasonItem2;

    /// <summary>Confetti.</summary>
    public Node Ribbons;

    readonly List<UIGoodsItem> _awards = [];
    CloneRankSeason _change;
    bool _isTaken;

    CSRspRankSeasonEval Season => _change.rankSeasonEval!;

    public static void OpenUI()
    {
        if (SeasonMgr.Instance.cloneRankSeason?.rankSeasonEval != null)
            ShowPopup();
    }

    /// <summary>The awards are in the bag already.</summary>
    public void OnClickGetAward()
    {
        if (_isTaken)
            return;
        _isTaken = true;
        if (Season.Awards.Count > 0)
            UIPopupAward.OnlyShow(Season.Awards);
        StartRoutine(ShowOldSeason());
    }

    public void ShowNewSeason()
    {
        if (BtnOk2.ActiveSelf)
            StartRoutine(Roll());
    }

    protected override void OnInitialize()
    {
        _change = SeasonMgr.Instance.cloneRankSeason!;
        var mode = _change.oldMaxCupMode;
        AudioManager.PlayEffect(PopupSound);
        When(BackKey.Pressed, GoOn);
        Panel2.SetActive(false);
        ShowSeason(Season.OldIndex, "SeasonPlay_11");
        var best = _change.CupsOf(mode).Best;
        picCup.SetSpriteDynamic(best?.Icon);
        (cupNameText.Content, modeText.Content) = (Localization.GetCfgText(best?.Name), CfgDataMgr.Instance.GetModeName(mode));
        _awards.ShowFor([.. Season.Awards.Select(static award => GoodsData.Create(award.Id, award.Count)).OfType<GoodsData>()],
            awardContent);
    }

    protected override void OnUninitialize() => SeasonMgr.Instance.DataChgDlg.Invoke();

    /// <summary>The back key does what the button of the moment does.</summary>
    void GoOn()
    {
        if (!_isTaken)
            OnClickGetAward();
        else if (BtnOk2.ActiveSelf)
            ShowNewSeason();
        else if (BtnOk.ActiveSelf)
            Close();
    }

    /// <summary>Without a new season this is the end.</summary>
    IEnumerator ShowOldSeason()
    {
        BtnOk.SetActive(false);
        BtnOk2.SetActive(false);
        yield return UIPopupAward.Closing();
        Panel1.SetActive(false);
        Panel2.SetActive(true);
        var first = _change.oldMaxCupMode;
        seasonItem.Init(_change, first);
        seasonItem2.Init(_change, first == PVPMODE.MirevoRank ? PVPMODE.TeamBattleRank : PVPMODE.MirevoRank);
        CallLater(Cheer, CheerDelay);
        SlideIn();
        yield return Wait.Seconds(SlideTime);
        (Season.NewIndex == 0 ? BtnOk : BtnOk2).SetActive(true);
    }

    IEnumerator Roll()
    {
        BtnOk2.SetActive(false);
        CancelCalls(Cheer);
        ShowSeason(Season.NewIndex, "SeasonPlay_25");
        SlideIn();
        seasonItem.StartShow();
        yield return Wait.Seconds(Pause);
        seasonItem2.StartShow();
        while (!seasonItem.isEnd || !seasonItem2.isEnd)
            yield return null;
        Cheer();
        BtnOk.SetActive(true);
    }

    void Cheer()
    {
        AudioManager.PlayEffect(PopupSound);
        Ribbons.SetActive(false);
        Ribbons.SetActive(true);
    }

    void SlideIn()
    {
        UITweenAlphaCanvasGroup.Play(seasonNumText.Node, 0, 1, SlideTime, playOnce: true);
        UITweenMove.Play(seasonNumText.Node, SlideWay, SlideTime, moveType: MoveType.Right, playOnce: true);
    }

    void ShowSeason(uint season, string text)
    {
        Picture.SetSpriteDynamic(SeasonTheme.Picture(season));
        (seasonNumText.Content, txtContent.Content) = (Localization.GetText("SeasonPlay_44", season), Localization.GetText(text));
    }
}
