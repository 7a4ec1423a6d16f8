/*
 * Shows a tournament match, normal or large. The base fills the card first, then name, detail and
 * pictures are set from the announcement that the match refers to or, without one, from its
 * tournament round. Plain pictures and the player's name fill the gaps.
 */
namespace Mirevo.Client.Social;

/// <summary>A match of a tournament, or one that was announced beforehand.</summary>
public class UISpectatorTournamentLItem : UISpectatorItem
{
    /// <summary>For matches that have none of their own.</summary>
    public const string PlainGround = "ui_gz_ss_02", PlainIcon = "ui_gz_ty_sx_icon1";

    const string LargeEnding = "_dt";

    public RawImage Ground;
    public Image Icon;
    public FeaturedPicture Picture, RecommendIcon;

    /// <summary>The most important match has a larger picture.</summary>
    public bool TagBigShow { get; set; }

    /// <summary>
    /// Looked up at each use, so it turns null once the manager drops the announcement.
    /// </summary>
    CSDTThirdPvpInfo? Featured =>
        _data is { } match ? SpectatorMgr.Instance.thirdPvpInfos.GetValueOrDefault(match.BaseData.ThirdPvpID) : null;

    /// <summary>
    /// The announcement's title comes first, then the tournament's name, and last the player's
    /// name, which isn't a text key and is used as it is.
    /// </summary>
    protected override string QuestionFor(CSDTRecommendPvpInfo match) => Localization.GetText("Spectator_Season44",
        (Featured?.Title ?? _data?.TournamentData?.TournamentName) is { } title
            ? Localization.GetText(title) : match.PlayerInfo?.Name ?? "");

    protected override string WatchedIn(CSDTRecommendPvpInfo match) => "";

    protected override void InitContent(CSDTRecommendPvpInfo match)
    {
        // Has to come first, because it writes txtName and txtDan, which are replaced below.
        base.InitContent(match);
        var featured = Featured;
        var round = featured == null ? _data?.TournamentRoundData : null;
        txtName.Content = featured == null ? match.PlayerInfo?.Name ?? "" : Localization.GetText(featured.Title);
        txtDan.Content = Localization.GetText(featured?.Content ?? round?.NoticeTitle ?? "");
        // The ending is added to either name, so the plain ground of the large card is
        // "ui_gz_ss_02_dt".
        Ground.SetTextureDynamic((round is { Observebg: not "" } ? round.Observebg : PlainGround) + (TagBigShow ? LargeEnding : ""),
            isAutoSetNativeSize: false);
        Icon.SetSpriteDynamic(round is { Observeicon: not "" } ? round.Observeicon : PlainIcon);
        Picture.Show((TagBigShow ? featured?.BigPic : featured?.SmallPic) ?? "");
        RecommendIcon.Show(featured?.RecommendIcon ?? "");
    }
}
