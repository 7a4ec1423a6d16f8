namespace Mirevo.Client.Social;

[Pending]
public class UIRanking : PendingMenu<UIRanking>
{
    /// <summary>Opens the rankings. Other features rely on this spelling of the name.</summary>
    public static void OpneUI(object? arg) => PendingWindow.Tell();
}

public class HallRankState : ScreenState<HallRankState, UIRanking>;
