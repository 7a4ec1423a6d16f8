/*
 * Shows a rule's text over an optional background. Initialize must run first, as it finds the text
 * and image that the other methods change.
 */
namespace Mirevo.Client.UI;

/// <summary>One line of <see cref="UIPopupRules"/>.</summary>
public class RuleContentItem : UILink
{
    Text _content;
    Image _imgBg;

    public override void Initialize()
    {
        _content = Get<Text>("textShow")!;
        _imgBg = Get<Image>("RuleContentItem")!;
    }

    public void InitUI(string str)
    {
        _content.Content = str;
        ShowUI(isShowBg: true, 22);
    }

    public void ShowUI(bool isShowBg, int fontsSize)
    {
        // Only the colour changes, so the image's node stays active.
        _imgBg.Color = isShowBg ? Color.White : Color.Clear;
        _content.FontSize = fontsSize;
    }
}
