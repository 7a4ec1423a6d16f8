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
        foreach (var line in _textInfoList)
            line.Node.SetActive(false);
        var width = data.Infos is [{ } only] ? Math.Clamp(Text_Tip.Measure(only, float.PositiveInfinity).X, Narrow, Wide) : Narrow;
        for (var i = 0; i < data.Infos.Length; i++)
        {
            if (i == _textInfoList.Count)
                _textInfoList.Add(Text_Tip.Node.Copy(TextContent).Get<Text>()!);
            var line = _textInfoList[i];
            line.Node.SetActive(!string.IsNullOrEmpty(data.Infos[i]));
            line.Node.GetOrAdd<LayoutElement>().PreferredWidth = width;
            line.Content = data.Infos[i] ?? "";
        }
    }

    protected override void OnClose()
    {
        foreach (var line in _textInfoList)
            line.Node.Destroy();
        _textInfoList.Clear();
    }
}
