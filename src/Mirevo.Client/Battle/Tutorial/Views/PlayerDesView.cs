/*
 * Maps the view onto the player panel's IsForbiddenDesWindow flag, inverted, so a missing panel
 * reads as false and ignores writes.
 */
namespace Mirevo.Client.Battle;

/// <summary>The list of players can be opened.</summary>
public class PlayerDesView : ActiveView
{
    public override bool GetCurValue() => UIBattlePlayerPanel.Instance is { IsForbiddenDesWindow: false };

    protected override void Apply()
    {
        if (UIBattlePlayerPanel.Instance is { } players)
            players.IsForbiddenDesWindow = !IsActive;
    }
}
