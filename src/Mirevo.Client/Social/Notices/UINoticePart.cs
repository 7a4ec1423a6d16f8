namespace Mirevo.Client.Social;

/// <summary>A piece of a notice: its title, a text, a picture or a link.</summary>
public class UINoticePart : UILink
{
    const int PicMaxWidth = 900, PicMaxHeight = 316;

    public Text Title, Words;
    public UINetRawImage Picture;
    public UIUrlItem WebLink;

    public void InitUI(NoticePart part, string value)
    {
        Title.Node.SetActive(part == NoticePart.Title);
        Words.Node.SetActive(part == NoticePart.Text);
        Picture.Node.SetActive(part == NoticePart.Picture);
        WebLink.Node.SetActive(part == NoticePart.Link);
        switch (part)
        {
            case NoticePart.Title:
                Title.Content = value;
                break;
            case NoticePart.Text:
                Words.Content = value;
                break;
            case NoticePart.Link:
                WebLink.InitUI(value);
                break;
            default:
                Picture.SetMaxWidthHeight(PicMaxWidth, PicMaxHeight, bLoad: false);
                Picture.SetCDNRes(Util.ProcessLagUrl(value), value, null, bSupLoc: true);
                break;
        }
    }
}
