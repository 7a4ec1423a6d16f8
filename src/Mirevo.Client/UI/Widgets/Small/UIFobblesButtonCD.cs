namespace Mirevo.Client.UI;

/// <summary>Like its base class, with a price on the button, which the window sets.</summary>
/// <inheritdoc/>
public class UIFobblesButtonCD : UIButtonCD
{
    [Optional] public Node? RootValue;
    [Optional] public TextGraphic? TxtTip, TxtValue;
    [Optional] public Image? ImgCurrency;
    [Optional] public Button? Btn;
    [Optional] public RectNode? layoutgGroup;
}
