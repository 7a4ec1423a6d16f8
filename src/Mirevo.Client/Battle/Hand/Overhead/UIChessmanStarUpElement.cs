/*
 * Draws a card's stars and remembers that card, so further refreshes with it change nothing until
 * ClearView forgets it.
 */
namespace Mirevo.Client.Battle;

/// <summary>The stars of a card that stands nowhere, with a flash when they rise.</summary>
[ResourceConfig("UI/Templates/Battle/Common/Templates/UIChessmanStarUpElement")]
public class UIChessmanStarUpElement : Component
{
    public UIImageSwitch Stars;
    public Animator Anim;
    [Optional] public Node? FX_Starup;

    ChessCardData? _cardData;

    public void FreshView(ChessCardData? card)
    {
        if (card?.Res is not { } piece)
        {
            ClearView();
            return;
        }
        // Compares the object, not its contents: the same instance with a new star count is not
        // redrawn.
        if (ReferenceEquals(card, _cardData))
            return;
        _cardData = card;
        var stars = UIStarUpMountElement.StarsOf(piece);
        Node.SetActive(true);
        FX_Starup?.SetActive(false);
        Stars.Node.SetActive(stars > 0);
        // Images count from 0, so two stars pick image 1; at 0 stars the node is already hidden.
        Stars.SetImage(stars - 1);
    }

    public void ClearView()
    {
        _cardData = null;
        Node.SetActive(false);
    }

    public void PlayerStarUpAnim(int starCount)
    {
        FX_Starup?.SetActive(false);
        FX_Starup?.SetActive(true);
        UIStarUpMountElement.PlayStarUp(Anim, starCount);
    }
}
