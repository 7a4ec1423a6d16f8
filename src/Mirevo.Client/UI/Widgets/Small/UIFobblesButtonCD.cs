namespace Mirevo.Client.UI;

/// <summary>Like its base class, with a price on the button, which the window sets.</summary>
/// <inheritdoc/>
public class UIFobblesButtonCD : UIButtonCD
{
    /// <summary>The price. Where there is none, <see cref="TxtTip"/> tells why.</summary>
    public Node RootValue;
    public TextGraphic TxtTip, TxtValue;
    public Image ImgCurrency;
    public Button Btn;
    [Optional] public RectNode? layoutgGroup;
}
