namespace Mirevo.Client.BattleUI;

/// <summary>The lesson for new players.</summary>
[AutoCreateSingleton]
public class GuideManager : ComponentSingleton<GuideManager>
{
    /// <summary>The battle that runs is the lesson.</summary>
    [Pending]
    public static bool IsGuide => false;

    [Pending]
    public void LeaveGuide() { }
}
