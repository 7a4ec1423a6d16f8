using System.Collections;

namespace Mirevo.Client.UI;

/// <summary>Plays the first animation of an animator backwards.</summary>
public class AnimationReversePlay : Component
{
    /// <summary>Multiplies the speed of the state.</summary>
    const string SpeedName = "Spedd";

    public Animator m_Animator;

    public void ReversePlay(Action? callback)
    {
        if (m_Animator.Clips is not [var clip, ..])
        {
            callback?.Invoke(); // or callers would wait forever
            return;
        }
        m_Animator.DoPlay(clip.Name);
        m_Animator.SetFloat(SpeedName, -1);
        StartRoutine(Wait_(clip.Length, callback));
    }

    public void DelayReversePlay(float time, Action? callback) => StartRoutine(Wait_(time, () => ReversePlay(callback)));

    static IEnumerator Wait_(float time, Action? callback)
    {
        yield return Wait.Seconds(time);
        callback?.Invoke();
    }
}
