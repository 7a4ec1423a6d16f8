namespace Mirevo.Client.Battle;

/// <summary>Whether other boards can be visited.</summary>
public class SwitchAreaActive : InstantSet
{
    public bool IsActive;

    protected override void Apply()
    {
        if (UIBattlePlayerPanel.Instance is { } players)
            players.IsForbiddenSwitchArea = !IsActive;
    }
}
