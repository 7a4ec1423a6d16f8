namespace Mirevo.Client.Battle;

/// <summary>The tutorial for new players.</summary>
[AutoCreateSingleton]
public class GuideManager : ComponentSingleton<GuideManager>
{
    /// <summary>The new player's progress in the tutorial.</summary>
    public enum GuideProgressState { None = 0, First = 1, Guiding = 2, Over = 3 }

    /// <summary>True if the current battle is the tutorial.</summary>
    [Pending]
    public static bool IsGuide => false;

    /// <summary>What a running tutorial asks of the match's windows.</summary>
    public GuideDataSet DataSet { get; } = new();

    /// <summary>The step that was reached when the match was entered; 0 for the first time.</summary>
    [Pending]
    public int FinishGuideIndex => -1;

    [Pending]
    public static GuideProgressState GetGuideProgress() => GuideProgressState.Over;

    [Pending]
    public static void SetGuideProgress(GuideProgressState state) { }

    /// <summary>True if the player said they were new when they first started the game.</summary>
    [Pending]
    public static bool CheckIsNovice() => false;

    /// <summary>Prepares the lessons of the tutorial's battle.</summary>
    [Pending]
    public static void LoadGuide() { }

    [Pending]
    public void LeaveGuide() { }
}
