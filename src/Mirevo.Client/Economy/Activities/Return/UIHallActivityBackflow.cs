namespace Mirevo.Client.Economy;

/// <summary>What waits for players who were away for a long time.</summary>
[ResourceConfig("UI/Templates/Hall/Activity/UIHallActivityBackflow")]
[Until(Stay.Page)]
public class UIHallActivityBackflow : ActivityHub<UIHallActivityBackflow, HallActivityBackflowState>, IActivityHub
{
    public static int Kind => ActivityKind.BACKFLOW;
}

public class HallActivityBackflowState : ScreenState<HallActivityBackflowState, UIHallActivityBackflow>;
