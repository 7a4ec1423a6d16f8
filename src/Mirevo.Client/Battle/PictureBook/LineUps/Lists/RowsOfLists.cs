/*
 * Adds to the rows what their own list has to tell. LineUpRow calls Tell while it fills a row, and
 * Show hides a text whose fact is empty, so missing facts leave no blank label.
 */
namespace Mirevo.Client.Battle;

public class UIPicRecommendWeekItem : RankedRow
{
    public Text textUseName, textTime;

    protected override void Tell(RecommendBaseItem lineUp)
    {
        // Sets place and medal, which this override would otherwise leave out.
        base.Tell(lineUp);
        Show(textUseName, lineUp.UserName);
        Show(textTime, lineUp.GetTime);
    }
}

public class UIPicRecommendOfficialItem : RankedRow
{
    public Text textUseCount, textWinRate;

    protected override void Tell(RecommendBaseItem lineUp)
    {
        base.Tell(lineUp);
        Show(textUseCount, lineUp.GetRaceCountStr);
        Show(textWinRate, lineUp.GetWinRateStr);
    }
}

public class UIPicRecommendLatestItem : LineUpRow
{
    public Text textUseName, textTime;

    protected override void Tell(RecommendBaseItem lineUp)
    {
        Show(textUseName, lineUp.UserName);
        Show(textTime, lineUp.GetTime);
    }
}

/// <summary>The player's own can't be marked: they stay here anyway.</summary>
public class UIPicRecommendHistoryItem : LineUpRow;

public class UIPicRecommendGetCollectionItem : LineUpRow;
