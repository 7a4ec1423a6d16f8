using System.Collections;

namespace Mirevo.Client.Economy;

/// <summary>
/// The end of a ranked season: first the player's best rank and what it gives, then reels that roll to the ranks of the new season.
/// </summary>
[ResourceConfig("UI/Templates/Hall/Season/UIHallSeasonEnd")]
[Until(Stay.Screen)]
public class UIHallSeasonEnd : UIMenu<UIHallSeasonEnd>
{
    const string PopupSound = "Sound/UI:seasonpopup";
    const float Pause = .6f;

    public Text seasonNumText, txtContent, cupNameText, modeText;
    public Image Picture, picCup;

    /// <summary>The best rank with the awards, and the reels.</summary>
    public Node Panel1, Panel2;

    /// <summary>Contains the awards.</summary>
    public Node awardContent;
    public Node getAwardBtn, BtnOk;

    /// <summary>The kind of match with the better rank first.</summary>
    public UISeasonEndItem seasonItem, seasonItem2;

    readonly List<UIGoodsItem> _awards = [];
    CloneRankSeason _change;
    bool _isRolling;

    public static void OpenUI()
    {
        if (SeasonMgr.Instance.cloneRankSeason?.rankSeasonEval != null)
            ShowPopup();
    }

    /// <summary>The awards are in the bag already.</summary>
    public void OnClickGetAward()
    {
        if (_isRolling)
            return;
        _isRolling = true;
        if (_change.rankSeasonEval!.Awards.Count > 0)
            UIPopupAward.OnlyShow(_change.rankSeasonEval.Awards);
        StartRoutine(Roll());
    }

    protected override void OnInitialize()
    {
        _change = SeasonMgr.Instance.cloneRankSeason!;
        var (season, mode) = (_change.rankSeasonEval!, _change.oldMaxCupMode);
        AudioManager.PlayEffect(PopupSound);
        When(BackKey.Pressed, GoOn);
        Panel2.SetActive(false);
        BtnOk.SetActive(false);
        ShowSeason(season.OldIndex, "SeasonPlay_11");
        var best = _change.CupsOf(mode).Best;
        picCup.SetSpriteDynamic(best?.Icon);
        (cupNameText.Content, modeText.Content) = (Localization.GetCfgText(best?.Name), CfgDataMgr.Instance.GetModeName(mode));
        _awards.ShowFor([.. season.Awards.Select(static award => GoodsData.Create(award.Id, award.Count)).OfType<GoodsData>()],
            awardContent);
    }

    protected override void OnUninitialize() => SeasonMgr.Instance.DataChgDlg.Invoke();

    /// <summary>The back key does what the button of the moment does.</summary>
    void GoOn()
    {
        if (!_isRolling)
            OnClickGetAward();
        else if (BtnOk.ActiveSelf)
            Close();
    }

    IEnumerator Roll()
    {
        yield return UIPopupAward.Closing();
        if (_change.rankSeasonEval!.NewIndex == 0)
        {
            Close();
            yield break;
        }
        Panel1.SetActive(false);
        Panel2.SetActive(true);
        var first = _change.oldMaxCupMode;
        seasonItem.Init(_change, first);
        seasonItem2.Init(_change, first == PVPMODE.MirevoRank ? PVPMODE.TeamBattleRank : PVPMODE.MirevoRank);
        yield return Wait.Seconds(Pause);
        ShowSeason(_change.rankSeasonEval.NewIndex, "SeasonPlay_25");
        seasonItem.StartShow();
        yield return Wait.Seconds(Pause / 2);
        seasonItem2.StartShow();
        while (!seasonItem.isEnd || !seasonItem2.isEnd)
            yield return null;
        BtnOk.SetActive(true);
    }

    void ShowSeason(uint season, string text)
    {
        Picture.SetSpriteDynamic(SeasonTheme.Picture(season));
        (seasonNumText.Content, txtContent.Content) = (Localization.GetText("SeasonPlay_44", season), Localization.GetText(text));
    }
}
