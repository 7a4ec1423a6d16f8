/*
 * Draws a filter choice from the values given to InitUI. The click handler reads _clicked at click
 * time, so another InitUI call replaces the action without registering a second handler.
 */
namespace Mirevo.Client.Economy;

/// <summary>One choice of a filter.</summary>
public class UIBagFilterBtn : UILink
{
    public Text Txt;
    public Image Img;
    public Node Selected;

    Action? _clicked;

    public override void Initialize() => SetClickEvent(() => _clicked?.Invoke());

    /// <param name="sprite">Empty for none.</param>
    public void InitUI(string text, string sprite, bool isChosen, Action clicked)
    {
        DoInitIfDont();
        _clicked = clicked;
        Txt.Content = text;
        Selected.SetActive(isChosen);
        Img.Node.SetActive(sprite != "");
        if (sprite != "")
            Img.SetSpriteDynamic(sprite);
    }
}
