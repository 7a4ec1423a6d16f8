namespace Mirevo.Client.Battle;

/// <summary>The banner that welcomes the players.</summary>
public class GameStartTip : ActiveView
{
    public override bool GetCurValue() => UIBattleMirevoMode.Instance is { IsForbiddenGameStart: false };

    protected override void Apply()
    {
        if (UIBattleMirevoMode.Instance is not { } screen)
            return;
        screen.IsForbiddenGameStart = !IsActive;
        if (IsActive)
            screen.StartRoutine(screen.PlayBattleStartEffect());
    }
}
