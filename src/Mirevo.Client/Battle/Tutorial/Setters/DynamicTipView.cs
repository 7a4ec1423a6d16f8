namespace Mirevo.Client.Battle;

/// <summary>Ends the tips for this match.</summary>
public class DynamicTipView : DateSet
{
    public bool IsActive;

    protected override void Apply()
    {
        if (!IsActive)
            TipsManager.DestroyInstance();
    }
}
