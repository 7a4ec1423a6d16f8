/*
 * Draws an activity's tab for ActivityHub and hands clicks back to it. The hub calls InitUI again
 * whenever it chooses or refreshes, and the chosen tab gets no callback, so clicking it changes
 * nothing. The hub also reads Activity, to scroll to the chosen tab and to notice one that should
 * no longer be shown.
 */
namespace Mirevo.Client.Economy;

/// <summary>The tab of an activity.</summary>
public class UIActivityButton : Component
{
    static readonly Color _chosenColor = Utility.RGBAToColor(0xAFEAFFFF);

    /// <summary>Behind the chosen one, and the mark in the corner.</summary>
    public Image picComment, ImgTag;
    public Text textDes, TxtTag;
    public Node goRedPoint;

    Action<CActivity>? _onClick;

    public CActivity? Activity { get; private set; }

    public void InitUI(CActivity activity, bool isChoose, Action<CActivity> onClick)
    {
        (Activity, _onClick) = (activity, isChoose ? null : onClick);
        textDes.Content = activity.Name;
        (textDes.Color, textDes.FontSize, textDes.FontStyle) =
            isChoose ? (_chosenColor, 20, FontStyle.Bold) : (Color.White, 18, FontStyle.Normal);
        picComment.Node.SetActive(isChoose);
        ImgTag.Node.SetActive(activity.SubscriptType != 0);
        // For type 0 the corner is hidden, and neither icon nor name is looked up.
        if (activity.SubscriptType != 0)
        {
            ImgTag.SetSpriteDynamic(activity.TagIcon);
            TxtTag.Content = Localization.GetText(activity.TagName);
        }
        goRedPoint.SetActive(activity.CheckRedPoint());
    }

    public void Click()
    {
        if (Activity != null)
            _onClick?.Invoke(Activity);
    }
}
