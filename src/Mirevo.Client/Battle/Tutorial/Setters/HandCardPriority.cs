namespace Mirevo.Client.Battle;

/// <summary>For places on the bench.</summary>
public class HandCardPriority : CardPriority
{
    protected override IEnumerable<Component> Cards => UIChessmanPresenterPanel.Instance is { } bench ? bench.HandCards : [];
}
