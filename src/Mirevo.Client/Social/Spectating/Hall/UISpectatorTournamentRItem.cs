namespace Mirevo.Client.Social;

public class UISpectatorTournamentRItem : UILink, IScrollViewFillItem
{
    public Text titleData, titleTime, tournamentTitle, tournamentDetail;
    public UINetRawImage bg;
    public Image leftIcon;

    public void SetFillParam(object? p, int idx)
    {
        if (p is not UISpectatorTournamentRItemData row)
            return;
        (titleData.Content, titleTime.Content) = (row.Date, row.Clock);
        (tournamentTitle.Content, tournamentDetail.Content) = (row.Title, row.Detail);
        leftIcon.SetSpriteDynamic(row.Icon == "" ? "ui_gz_ty_sx_icon1" : row.Icon);
        FeaturedPicture.Show(bg, row.Picture);
        if (row.Back == "")
            return;
        bg.SetTextureDynamic(row.Back, isAutoSetNativeSize: false);
        bg.Node.SetActive(true);
    }
}
