using System.Collections;

namespace Mirevo.Client.Lobby;

/// <summary>The fanfare when a match begins.</summary>
[ResourceConfig("UI/Templates/Hall/Match/UIHallMatching"), AutoCreateSingleton]
public class UIHallMatching : UIMenu<UIHallMatching>
{
    const string Sound = "Sound/UI:matchsuccess";

    /// <summary>In seconds.</summary>
    public float Duration;

    /// <summary>Shows it, and ends when it has closed.</summary>
    public static IEnumerator PlayMatchingAnim()
    {
        if (Instance is not { } window)
            yield break;
        AudioManager.PlayEffect(Sound);
        yield return Wait.RealSeconds(window.Duration);
        yield return Wait.EndOfFrame;
        Curtain.Close(); // the lobby ends before the match shows anything
        DestroyInstance();
    }
}
