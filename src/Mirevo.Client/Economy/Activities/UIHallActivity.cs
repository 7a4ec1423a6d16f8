namespace Mirevo.Client.Economy;

/// <summary>What is going on now, a tab for each.</summary>
[ResourceConfig("UI/Templates/Hall/Activity/UIHallActivity")]
[Until(Stay.Page)]
public class UIHallActivity : ActivityHub<UIHallActivity, HallActivityState>, IActivityHub
{
    public static int Kind => ActivityKind.WELFARE;

    protected override void OnVisable()
    {
        UIToolBar.OpenUI(ToolBarShowType.All, ToolBarShowType2.Friend, showSwitchBtn: true);
        base.OnVisable();
    }

    protected override void OnInvisable() => UIToolBar.IsVisable = false;
}

public class HallActivityState : ScreenState<HallActivityState, UIHallActivity>;
