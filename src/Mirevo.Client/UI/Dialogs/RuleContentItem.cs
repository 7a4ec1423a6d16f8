namespace Mirevo.Client.UI;

/// <summary>One line of <see cref="UIPopupRules"/>.</summary>
public class RuleContentItem : UILink
{
    Text content;
    Image imgBg;

    public override void Initialize()
    {
        content = Get<Text>("textShow")!;
        imgBg = Get<Image>("RuleContentItem")!;
    }

    public void InitUI(string str)
    {
        content.Content = str;
        ShowUI(isShowBg: true, 22);
    }

    public void ShowUI(bool isShowBg, int fontsSize)
    {
        imgBg.Color = isShowBg ? Color.White : Color.Clear;
        content.FontSize = fontsSize;
    }
}
