namespace Mirevo.Client.Social;

public class UISpectatorTournamentRItem : UILink, IScrollViewFillItem
{
    public Text titleData, titleTime, tournamentTitle, tournamentDetail;
    public UINetRawImage bg;

    public void SetFillParam(object? p, int idx)
    {
        if (p is not UISpectatorTournamentRItemData row)
            return;
        (titleData.Content, titleTime.Content) = (row.Date, row.Clock);
        (tournamentTitle.Content, tournamentDetail.Content) = (row.Title, row.Detail);
        FeaturedPicture.Show(bg, row.Picture);
    }
}
