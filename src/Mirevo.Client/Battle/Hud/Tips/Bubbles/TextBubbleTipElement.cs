/*
 * Shows a title and lines copied from a pattern, all of one width; OnClose destroys the lines.
 */
namespace Mirevo.Client.Battle;

/// <summary>A title and lines of text.</summary>
[BubbleTipsUI, BubbleTip(BubbleTipType.Text), ResourceConfig("UI/Templates/Battle/Tips/Element/TextBubbleTipElement")]
public class TextBubbleTipElement : UIBubbleTipElement
{
    const float Narrow = 350, Wide = 450;

    public RectNode TextContent;
    public Text Text_Title;

    /// <summary>Pattern of a line.</summary>
    public Text Text_Tip;

    readonly List<Text> _textInfoList = [];

    protected override void OnFresh()
    {
        if (ViewData?.Data is not TextBubbleTipData data)
            return;
        Text_Title.Content = data.Title;
        // Only a single line that isn't null is measured: 400 stays 400, 600 becomes 450. Several
        // lines, or none, get 350.
        var width = data.Infos is [{ } only] ? Math.Clamp(Text_Tip.Measure(only, float.PositiveInfinity).X, Narrow, Wide) : Narrow;
        _textInfoList.ShowFor(data.Infos, Text_Tip, TextContent, (line, info) =>
        {
            line.Node.SetActive(!string.IsNullOrEmpty(info));
            line.Node.GetOrAdd<LayoutElement>().PreferredWidth = width;
            line.Content = info ?? "";
        });
    }

    protected override void OnClose()
    {
        foreach (var line in _textInfoList)
            line.Node.Destroy();
        // Emptied along with the nodes, so the next OnFresh makes new lines and doesn't write to
        // destroyed ones.
        _textInfoList.Clear();
    }
}
