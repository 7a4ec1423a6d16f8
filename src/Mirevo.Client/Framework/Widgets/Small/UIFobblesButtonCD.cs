namespace Mirevo.Client.Framework;

/// <summary>The same with a price on the button, which its window fills.</summary>
/// <inheritdoc/>
public class UIFobblesButtonCD : UIButtonCD
{
    [Optional] public Node? RootValue;
    [Optional] public TextGraphic? TxtTip, TxtValue;
    [Optional] public Image? ImgCurrency;
    [Optional] public Button? Btn;
    [Optional] public RectNode? layoutgGroup;
}
