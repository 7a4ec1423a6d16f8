namespace Mirevo.Client.Battle;

/// <summary>Pieces on the bench can be combined.</summary>
public class HandCanStarUp : NewsCheck
{
    protected override void Listen() => UIChessmanPresenterPanel.Instance.CanStarUpEvent += Trigger;

    protected override void Unlisten()
    {
        if (UIChessmanPresenterPanel.HasInstance)
            UIChessmanPresenterPanel.Instance.CanStarUpEvent -= Trigger;
    }
}
