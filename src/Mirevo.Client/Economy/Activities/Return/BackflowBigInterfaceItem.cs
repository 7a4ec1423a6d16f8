/*
 * Shows one poster with its picture and optional caption, and keeps it so that a click can follow
 * its link; before SetItem a click does nothing.
 */
namespace Mirevo.Client.Economy;

public class BackflowBigInterfaceItem : Component
{
    public PosterImage Picture;
    public Text Caption;
    public Node Label;

    Poster? _poster;

    public void SetItem(Poster poster)
    {
        _poster = poster;
        Label.SetActive(poster.Text != "");
        Caption.Content = poster.Text == "" ? "" : Localization.GetText(poster.Text);
        Picture.Show(poster.Picture, "CDNRes/Backflow/");
    }

    public void OnClick() => _poster?.Go();
}
