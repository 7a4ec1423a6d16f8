/*
 * Shows a LinkActivity as a picture with a title, and passes a click on to its Open method, which
 * checks the address before opening it. The pages differ in their templates, and one adds a title
 * drawn for the current language.
 */
namespace Mirevo.Client.Economy;

/// <summary>A picture, and the way to the page.</summary>
public abstract class LinkPage : EventPage<LinkActivity>
{
    public PosterImage Picture;
    public Text TitleTxt;

    /// <summary>
    /// The address is asked for only now, at the click.
    /// </summary>
    public void OnUrlClick() => Activity?.Open();

    protected override void Show(LinkActivity activity)
    {
        Picture.Show(activity.Ref?.PicName ?? "", "CDNRes/Activity/");
        TitleTxt.Content = activity.Name;
    }
}

[ResourceConfig("UI/Templates/Hall/Activity/UIHallActivityH5")]
public class UIHallActivityH5 : LinkPage;

[ResourceConfig("UI/Templates/Hall/Activity/UIHallActivityH5LinksOverseas")]
public class UIHallActivityH5LinksOverseas : LinkPage;

[ResourceConfig("UI/Templates/Hall/Activity/UIHallActivityTP")]
public class UIHallActivityTP : LinkPage
{
    /// <summary>Has a drawing for each language.</summary>
    public Image Title;

    protected override void Show(LinkActivity activity)
    {
        base.Show(activity);
        // Each language needs a sprite of this name.
        Title.SetSpriteDynamic($"ui_Amazon_{Localization.CurrentLanguage}");
    }
}

[ResourceConfig("UI/Templates/Hall/Activity/UIHallTrafficSteering")]
public class UIHallTrafficSteering : LinkPage;
