namespace Mirevo.Client.UI;

/// <summary>Some texts and a button that are set together.</summary>
public class UICustomText : Component
{
    public TextGraphic?[] Texts = [];

    [Optional] public Button? BtnClick;

    /// <param name="str">If there are fewer strings than texts, the remaining texts don't change.</param>
    /// <param name="onClick">The button is hidden if this is null.</param>
    public void SetTextContent(string[] str, Action? onClick)
    {
        for (var i = 0; i < Texts.Length && i < str.Length; i++)
            if (Texts[i] is { } text)
                text.Content = str[i];
        if (BtnClick == null)
            return;
        BtnClick.Node.SetActive(onClick is not null);
        BtnClick.OnClick.RemoveAll();
        if (onClick is not null)
            BtnClick.OnClick.Add(onClick);
    }

    public UICustomText Clone(RectNode parent)
    {
        var copy = Node.Copy(parent);
        copy.SetActive(true);
        return copy.Get<UICustomText>()!;
    }
}
