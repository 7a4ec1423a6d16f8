namespace Mirevo.Client.Economy;

/// <summary>What is going on now, a tab for each.</summary>
[ResourceConfig("UI/Templates/Hall/Activity/UIHallActivity")]
[Until(Stay.Page), Bar(ToolBarShowType.All, ToolBarShowType2.Friend)]
public class UIHallActivity : ActivityHub<UIHallActivity, HallActivityState>, IActivityHub
{
    public static int Kind => ActivityKind.WELFARE;
}

public class HallActivityState : ScreenState<HallActivityState, UIHallActivity>;
