namespace Mirevo.Client.Social;

/// <summary>A match of a tournament, or one that was announced beforehand.</summary>
public class UISpectatorTournamentLItem : UISpectatorItem
{
    /// <summary>Of an announced match that has one.</summary>
    public UINetRawImage Picture;

    /// <summary>The most important match has a larger picture.</summary>
    public bool TagBigShow { get; set; }

    protected override string QuestionFor(CSDTRecommendPvpInfo match) => Localization.GetText("Spectator_Season44", TitleOf(match));

    protected override string WatchedIn(CSDTRecommendPvpInfo match) => "";

    protected override void InitContent(CSDTRecommendPvpInfo match)
    {
        base.InitContent(match);
        txtName.Content = FeaturedOf(match) == null ? match.PlayerInfo?.Name ?? "" : TitleOf(match);
        txtDan.Content = FeaturedOf(match) is { } featured ? Localization.GetText(featured.Content)
            : _data?.TournamentRoundData is { } round
            ? round.NoticeTitle == "" ? $"{TitleOf(match)}: {Localization.GetText(round.TournamentRoundName)}"
            : Localization.GetText(round.NoticeTitle) : "";
        FeaturedPicture.Show(Picture, (TagBigShow ? FeaturedOf(match)?.BigPic : FeaturedOf(match)?.SmallPic) ?? "");
    }

    static CSDTThirdPvpInfo? FeaturedOf(CSDTRecommendPvpInfo match) =>
        SpectatorMgr.Instance.thirdPvpInfos.GetValueOrDefault(match.ThirdPvpID);

    static string TitleOf(CSDTRecommendPvpInfo match) =>
        FeaturedOf(match) is { } featured ? Localization.GetText(featured.Title)
        : match.Tournament is { } cup && CfgDataMgr.Instance.TryGetTournamentData(cup.TournamentID, out var row)
        ? Localization.GetText(row.TournamentName)
        : match.PlayerInfo?.Name ?? "";
}
