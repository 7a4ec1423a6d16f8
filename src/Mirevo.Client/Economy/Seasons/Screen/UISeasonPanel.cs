namespace Mirevo.Client.Economy;

/// <summary>A past season in a player's profile. It unfolds to show the figures.</summary>
public class UISeasonPanel : UILink
{
    const float FoldTime = .2f;

    /// <summary>Unfolded and folded.</summary>
    public float MaxWidth = 978, MinWidth = 317;

    public Text seasonNumText, seasonTimeText, cupText, textTitle;
    public Image cupIcon, SeasonIcon;
    public LayoutElement Width;

    /// <summary>Where the figures go while it is open.</summary>
    public Node ArchivesCtrolParent;

    /// <summary>Marks: open, and the running season.</summary>
    public Node SelectImg, fireworksImg;

    Action? _click;
    Tween _tween;

    public bool IsOpen { get; private set; }

    public SeasonArchivesData Data { get; private set; }

    public void OnClick() => _click?.Invoke();

    public void Init(SeasonArchivesData season, Action? click)
    {
        DoInitIfDont();
        (Data, _click) = (season, click);
        Clear();
        (seasonNumText.Content, seasonTimeText.Content) = (Localization.GetText("BattlePassport_Season", season.id), season.timeValue);
        textTitle.Content = SeasonTheme.Name(season.id);
        SeasonIcon.SetSpriteDynamic(SeasonTheme.Picture(season.id));
        cupIcon.SetSpriteDynamic(season.maxCupData?.Icon);
        cupText.Content = Localization.GetCfgText(season.maxCupData?.Name);
        fireworksImg.SetActive(season.id == SelfPlayerInfo.PlayerInfo.season.CurRankSeason);
    }

    public void Clear()
    {
        _tween.Kill();
        IsOpen = false;
        SelectImg.SetActive(false);
        Width.MinWidth = MinWidth;
    }

    /// <returns>Waits until it is done.</returns>
    public Wait FoldOrUnFoldPanel()
    {
        IsOpen = !IsOpen;
        SelectImg.SetActive(IsOpen);
        _tween.Kill();
        _tween = Tween.MinWidth(Width, IsOpen ? MaxWidth : MinWidth, FoldTime);
        return Wait.Seconds(FoldTime);
    }
}
