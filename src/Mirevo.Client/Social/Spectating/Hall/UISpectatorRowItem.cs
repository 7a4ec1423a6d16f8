/*
 * Shows an array of matches as one row, with a card for each match based on the hidden oneItem.
 * The row's index goes to its RowEntrance, if it has one.
 */
namespace Mirevo.Client.Social;

/// <summary>A row of cards in a list of matches.</summary>
public class UISpectatorRowItem : UILink, IScrollViewFillItem
{
    public UISpectatorItem oneItem;
    public Node Cards;

    readonly List<UISpectatorItem> _items = [];

    public override void Initialize() => oneItem.Node.SetActive(false);

    public void SetFillParam(object? p, int idx)
    {
        if (p is not SpectatorData[] matches)
            return;
        _items.ShowFor(matches, oneItem, Cards, static (card, match) => card.InitUI(match));
        Get<RowEntrance>()?.Fill(idx);
    }
}
