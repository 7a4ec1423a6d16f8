namespace Mirevo.Client.Economy;

/// <summary>A past season in a player's profile. It unfolds to show the figures.</summary>
public class UISeasonPanel : UILink
{
    const float FoldTime = .2f;

    /// <summary>Unfolded and folded.</summary>
    public float MaxWidth = 822, MinWidth = 262;

    /// <summary>Of name and picture: the running season shines, the others are a memory.</summary>
    public Color curSeasonColor = Color.White, hisSeasonColor = new(.66f, .74f, .82f);

    public Text seasonNumText, seasonTimeText, cupText, textTitle;
    public Image cupIcon, SeasonIcon;

    /// <summary>Where the figures go while it is open.</summary>
    public Node ArchivesCtrolParent;

    /// <summary>Marks: open, and the running season.</summary>
    public Node SelectImg, fireworksImg;

    LayoutElement? _width;
    Action? _click;
    Tween _tween;

    public bool IsOpen { get; private set; }

    public SeasonArchivesData Data { get; private set; }

    LayoutElement Width => _width ??= Node.GetOrAdd<LayoutElement>();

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
        var isRunning = season.id == SelfPlayerInfo.PlayerInfo.season.CurRankSeason;
        fireworksImg.SetActive(isRunning);
        textTitle.Color = SeasonIcon.Color = isRunning ? curSeasonColor : hisSeasonColor;
    }

    public void Clear()
    {
        _tween.Kill();
        IsOpen = false;
        SelectImg.SetActive(false);
        Width.MinWidth = MinWidth;
    }

    /// <param name="figures">Moves into this panel.</param>
    /// <returns>Waits until it is done.</returns>
    public Wait FoldOrUnFoldPanel(UIArchivesControl figures)
    {
        IsOpen = !IsOpen;
        figures.Node.ResetTransfrom(ArchivesCtrolParent);
        if (IsOpen)
            figures.Init(Data);
        SelectImg.SetActive(IsOpen);
        _tween.Kill();
        _tween = Tween.MinWidth(Width, IsOpen ? MaxWidth : MinWidth, FoldTime);
        return Wait.Seconds(FoldTime);
    }
}
