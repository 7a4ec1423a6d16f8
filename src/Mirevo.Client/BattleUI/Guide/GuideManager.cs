namespace Mirevo.Client.BattleUI;

/// <summary>The lesson for new players.</summary>
[AutoCreateSingleton]
public class GuideManager : ComponentSingleton<GuideManager>
{
    /// <summary>How far a new player has come.</summary>
    public enum GuideProgressState { None = 0, First = 1, Guiding = 2, Over = 3 }

    /// <summary>The battle that runs is the lesson.</summary>
    [Pending]
    public static bool IsGuide => false;

    [Pending]
    public static GuideProgressState GetGuideProgress() => GuideProgressState.Over;

    [Pending]
    public static void SetGuideProgress(GuideProgressState state) { }

    /// <summary>The player said so when the game was started first.</summary>
    [Pending]
    public static bool CheckIsNovice() => false;

    [Pending]
    public void LeaveGuide() { }
}
