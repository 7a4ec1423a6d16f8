namespace Mirevo.Client.Battle;

/// <summary>Whether the shop opens at the start of a round.</summary>
public class StoreAutoOpen : DateSet
{
    public bool IsActive;

    protected override void Apply()
    {
        if (UIHeroSelectPanel.Instance is { } shop)
            shop.IsActiveAutoOpenStore = IsActive;
    }
}
