/*
 * Draws one paragraph of the rules window. InitUI resets the background and font size, so a caller
 * wanting another look calls ShowUI afterwards.
 */
namespace Mirevo.Client.App;

/// <summary>One line of <see cref="UIPopupRules"/>.</summary>
public class RuleContentItem : UILink
{
    [Authored] Text _textShow;
    [Authored] Image _ruleContentItem;

    public void InitUI(string str)
    {
        _textShow.Content = str;
        ShowUI(isShowBg: true, 22);
    }

    public void ShowUI(bool isShowBg, int fontsSize)
    {
        _ruleContentItem.Color = isShowBg ? Color.White : Color.Clear;
        _textShow.FontSize = fontsSize;
    }
}
