/*
 * Drives the round banner through the inverted IsForbiddenRoundStart flag of the match screen, and
 * on activation also calls for the first banner right away.
 */
namespace Mirevo.Client.Battle;

/// <summary>The banner that names the round.</summary>
public class RoundStartTip : ActiveView
{
    public override bool GetCurValue() => UIBattleMirevoMode.Instance is { IsForbiddenRoundStart: false };

    protected override void Apply()
    {
        if (UIBattleMirevoMode.Instance is not { } screen)
            return;
        screen.IsForbiddenRoundStart = !IsActive;
        if (IsActive)
            screen.FirstRoundStartTip();
    }
}
