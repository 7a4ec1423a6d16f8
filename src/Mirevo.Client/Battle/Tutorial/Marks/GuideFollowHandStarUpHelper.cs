namespace Mirevo.Client.Battle;

/// <summary>Marks the stars above pieces that can be combined.</summary>
public class GuideFollowHandStarUpHelper : GuideMarks
{
    protected override void MarkAll()
    {
        if (UIChessmanPresenterPanel.Instance is { } bench)
            foreach (var card in bench.HandCards)
                if (card is { Data.IsNotNull: true, MountView: { IsPresenterStarUp: true } overhead })
                    Mark(overhead.Button_StarUp.Node);
    }
}
