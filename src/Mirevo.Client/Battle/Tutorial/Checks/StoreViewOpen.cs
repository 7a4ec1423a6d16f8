namespace Mirevo.Client.Battle;

/// <summary>The shop is open.</summary>
public class StoreViewOpen : StateCheck
{
    public override bool IsMet => UIHeroSelectPanel.Instance is { IsOpen: true };
}
