namespace Mirevo.Client.Economy;

public class BackflowBigInterfaceItem : Component
{
    const string Folder = "CDNRes/Backflow/";

    /// <summary>Of the package. Also stands in for one that has to be downloaded first.</summary>
    public Image Picture;
    public UINetRawImage Downloaded;
    public Text Caption;
    public Node Label;

    Poster? _poster;

    public void SetItem(Poster poster)
    {
        _poster = poster;
        Label.SetActive(poster.Text != "");
        Caption.Content = poster.Text == "" ? "" : Localization.GetText(poster.Text);
        var isPackaged = !Path.HasExtension(poster.Picture);
        Downloaded.Node.SetActive(!isPackaged);
        if (isPackaged)
            Picture.SetSpriteDynamic(poster.Picture);
        else if (poster.Picture.StartsWith("http", StringComparison.OrdinalIgnoreCase))
            Downloaded.SetFixedCDNRes(poster.Picture, null);
        else
            Downloaded.SetCDNRes(Util.ProcessLagUrl(Folder + poster.Picture), Folder + poster.Picture, null, bSupLoc: true);
    }

    public void OnClick() => _poster?.Go();
}
