namespace Mirevo.Client.Framework;

/// <summary>Animates only what is there to be seen.</summary>
public static class AnimatorUtil
{
    /// <summary>Goes over to a state, with the effects that the figure has for it.</summary>
    [Pending]
    public static void FXCrossFade(Animator? animator, string name, float fadeTime, float time = 0)
    {
        if (animator is { IsDestroyed: false, Node.ActiveInTree: true })
            animator.CrossFade(name, fadeTime, time);
    }

    public static void DoSetTrigger(Animator? animator, string name)
    {
        if (animator is { IsDestroyed: false, Node.ActiveInTree: true })
            animator.SetTrigger(name);
    }
}
