namespace Mirevo.Client.Battle;

/// <summary>Clicks beside the shop leave it open.</summary>
public class ForbiddenCloseStore : InstantSet
{
    public bool IsActive;

    protected override void Apply()
    {
        if (UIHeroSelectPanel.Instance is { } shop)
            shop.IsForbiddenClosePanel = IsActive;
    }
}
