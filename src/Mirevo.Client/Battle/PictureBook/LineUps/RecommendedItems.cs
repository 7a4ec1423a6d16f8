namespace Mirevo.Client.Battle;

/// <summary>A line-up of a winner of this week.</summary>
public class RecommendWeekItem : RecommendBaseItem
{
    public override uint Attach => LineUpTabs.Here.Week;
}

/// <summary>A line-up of the game itself.</summary>
public class RecommendOfficialItem : RecommendBaseItem
{
    public override uint Attach => LineUpTabs.Here.Official;

    /// <summary>All its numbers are those of models.</summary>
    protected override uint FirstModel => 0;
}

/// <summary>A line-up of one of the latest winners.</summary>
public class RecommendLatestItem : RecommendBaseItem
{
    public override uint Attach => LineUpTabs.Here.Latest;
}

/// <summary>A line-up that the player has ended a match with.</summary>
public class RecommendHistory : RecommendBaseItem
{
    public override uint Attach => LineUpTabs.Here.History;
}

/// <summary>A line-up that the player has marked.</summary>
public class RecommendGetCollection : RecommendBaseItem
{
    public override uint Attach => LineUpTabs.Here.Collection;
}
