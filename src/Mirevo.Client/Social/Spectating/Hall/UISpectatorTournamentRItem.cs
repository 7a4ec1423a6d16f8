/*
 * Fills a row of the panel of coming matches from a UISpectatorTournamentRItemData, which holds
 * texts, date and picture names ready for display. Other parameters are ignored.
 */
namespace Mirevo.Client.Social;

public class UISpectatorTournamentRItem : UILink, IScrollViewFillItem
{
    public Text titleData, titleTime, tournamentTitle, tournamentDetail;
    public RawImage bg;
    public Image leftIcon;
    public FeaturedPicture PreShowPic, RecommendIcon;

    public void SetFillParam(object? p, int idx)
    {
        if (p is not UISpectatorTournamentRItemData row)
            return;
        (titleData.Content, titleTime.Content) = (row.Date, row.Clock);
        (tournamentTitle.Content, tournamentDetail.Content) = (row.Title, row.Detail);
        bg.SetTextureDynamic(row.Ground, isAutoSetNativeSize: false);
        leftIcon.SetSpriteDynamic(row.Icon);
        // Cup rounds have no announcement, so both pictures are given an empty name instead of
        // being left as they were.
        PreShowPic.Show(row.Featured?.PreShowPic ?? "");
        RecommendIcon.Show(row.Featured?.RecommendIcon ?? "");
    }
}
