/*
 * Forwards calls to an animator only while its node is active in the tree, and otherwise drops
 * them silently. Most Do methods go through Wake, which also switches on a disabled animator by
 * way of ActiveAnimator. DoReActive skips that check, so it works on hidden nodes too. The FX
 * methods test the node themselves, leave the animator's enabled state alone and then show the
 * effects that belong to the same name.
 */
namespace Mirevo.Client.UI;

/// <summary>Calls for animators that may be inactive. Hidden ones are ignored, disabled ones are enabled first.</summary>
public static class AnimatorUtil
{
    public static void DoPlay(this Animator? animator, NameHash name, int layer = 0, float time = 0)
    {
        if (Wake(animator))
            animator!.Play(name, time);
    }

    /// <param name="fadeTime">In seconds.</param>
    public static void DoCrossFade(this Animator? animator, NameHash name, float fadeTime, int layer = 0, float time = 0)
    {
        if (Wake(animator))
            animator!.CrossFade(name, fadeTime, time);
    }

    public static void DoSetBool(this Animator? animator, string paramName, bool value)
    {
        if (CheckExitParam(animator, paramName) && Wake(animator))
            animator!.SetBool(paramName, value);
    }

    public static void DoSetFloat(this Animator? animator, string paramName, float value)
    {
        if (CheckExitParam(animator, paramName) && Wake(animator))
            animator!.SetFloat(paramName, value);
    }

    public static void DoSetInteger(this Animator? animator, string paramName, int value)
    {
        if (CheckExitParam(animator, paramName) && Wake(animator))
            animator!.SetInt(paramName, value);
    }

    public static void DoSetTrigger(this Animator? animator, string paramName)
    {
        if (Wake(animator))
            animator!.SetTrigger(paramName);
    }

    /// <summary>Only enables the animator, because animators have no text parameters.</summary>
    public static void DoSetString(this Animator? animator, string paramName, string value)
    {
        if (CheckExitParam(animator, paramName))
            Wake(animator);
    }

    /// <summary>Restarts with the first state.</summary>
    public static void DoReActive(this Animator? animator)
    {
        if (animator == null)
            return;
        ActiveAnimator(animator);
        // Switching the node off and on causes the restart. A node that was inactive is active
        // afterwards.
        animator.Node.SetActive(false);
        animator.Node.SetActive(true);
    }

    public static void ActiveAnimator(this Animator? animator)
    {
        if (animator == null)
            return;
        // Added even if the animator is already enabled. It does nothing while its AutoDisableObjs
        // list is empty.
        var rest = animator.Node.GetOrAdd<AnimatorAutoDisable>();
        // Both go on together: AnimatorAutoDisable switches itself off after hiding its objects,
        // and next to a disabled animator it would hide them at once.
        if (!animator.Enabled)
            (animator.Enabled, rest.Enabled) = (true, true);
    }

    /// <summary>Always true, because setting an unknown parameter does no harm.</summary>
    public static bool CheckExitParam(this Animator? animator, string paramName) => true;

    /// <summary>Plays an animation of a figure together with its effects.</summary>
    public static void FXPlay(this Animator? animator, string name, int layer = 0, float time = 0)
    {
        if (animator is not { Node.ActiveInTree: true })
            return;
        animator.Play(name, time);
        ShowEffects(animator, name);
    }

    /// <inheritdoc cref="FXPlay"/>
    public static void FXCrossFade(this Animator? animator, string name, float fadeTime, int layer = 0, float time = 0)
    {
        if (animator is not { Node.ActiveInTree: true })
            return;
        animator.CrossFade(name, fadeTime, time);
        ShowEffects(animator, name);
    }

    /// <summary>
    /// A true result also means that the animator isn't null, which the callers rely on when they
    /// use it.
    /// </summary>
    static bool Wake(Animator? animator)
    {
        if (animator is not { Node.ActiveInTree: true })
            return false;
        ActiveAnimator(animator);
        return true;
    }

    static void ShowEffects(Animator animator, string name)
    {
        // Effects are optional: without a binder or its config, only the animation plays.
        if (animator.Get<ActorEffectBinder>() is { } binder)
            binder.FXShowConfig?.PlayAnimShow(binder.NodeBinder, name);
    }
}
