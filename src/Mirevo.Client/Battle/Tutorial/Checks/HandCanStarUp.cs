namespace Mirevo.Client.Battle;

/// <summary>Pieces on the bench can be combined.</summary>
public class HandCanStarUp : NewsCheck
{
    protected override Action Listen() => UIChessmanPresenterPanel.Instance.CanStarUpEvent.Begin(Trigger);
}
