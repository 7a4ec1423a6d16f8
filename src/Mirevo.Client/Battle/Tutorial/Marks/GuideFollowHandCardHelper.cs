namespace Mirevo.Client.Battle;

/// <summary>Marks the first piece on the bench, while pieces can be moved.</summary>
public class GuideFollowHandCardHelper : GuideMark
{
    Node? _target;

    protected override Vector3? Place
    {
        get
        {
            if (UIBattleMirevoPresenter.Instance is not { CanOperationChessman: true }
                || UIChessmanPresenterPanel.Instance is not { } bench)
                return null;
            _target = bench.HandCards.Find(static card => card.Data.IsNotNull)?.Node ?? _target;
            return _target is { IsDestroyed: false } ? GuidePlaces.OnScreen(_target.Position) : null;
        }
    }

    protected override void HookDisable() => _target = null;
}
