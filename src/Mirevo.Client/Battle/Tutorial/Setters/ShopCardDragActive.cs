namespace Mirevo.Client.Battle;

/// <summary>Whether cards of the shop can be pressed.</summary>
public class ShopCardDragActive : InstantSet
{
    public bool IsActive;

    protected override void Apply()
    {
        if (UIBattleMirevoPresenter.Instance is { } hand)
            hand.IsForbiddenShopDrag = !IsActive;
    }
}
