/*
 * Covers and uncovers the screen in two halves. FadeIn shows the mask and tells the caller how
 * long to wait; FadeOut removes the mask at once, but hides the node only after its effects have
 * run. Both first cancel a pending DelayHide, so that an earlier fade can't hide a new one
 * halfway.
 */
namespace Mirevo.Client.UI;

/// <summary>Covers the screen while the camera goes to another board.</summary>
[ResourceConfig("UI/Templates/Battle/Common/UIBattleAreaSwitch"), AutoCreateSingleton, Until(Stay.Battle)]
public class UIBattleAreaSwitch : UIMenu<UIBattleAreaSwitch>
{
    [Optional] public Animator? Animator;
    [Optional] public Particles? FadeOutPs;
    public Node Mask;

    /// <summary>
    /// Length of the first clip, used for both fades; stays 1 if there are no clips.
    /// </summary>
    float _animTime = 1;

    /// <returns>Seconds until the screen is covered.</returns>
    public static float FadeIn()
    {
        ShowPopup();
        Instance.CancelCalls(Instance.DelayHide);
        Instance.Mask.SetActive(true);
        Instance.Animator.DoPlay("fadein");
        return Instance._animTime;
    }

    /// <returns>Seconds until the screen is clear; 0 if it wasn't covered.</returns>
    public static float FadeOut() => IsVisable ? Instance.Clear() : 0;

    protected override void OnInitialize()
    {
        Mask.SetActive(false);
        if (Animator?.Clips is [var first, ..])
            _animTime = first.Length;
    }

    float Clear()
    {
        CancelCalls(DelayHide);
        Mask.SetActive(false);
        var time = 0f;
        if (FadeOutPs != null)
        {
            FadeOutPs.Play();
            time = FadeOutPs.Duration;
        }
        if (Animator != null)
        {
            Animator.DoPlay("fadeout");
            // The longer effect decides: particles of 2 s and a clip of 1 s hide the node after 2
            // s.
            time = Math.Max(time, _animTime);
        }
        CallLater(DelayHide, time);
        return time;
    }

    void DelayHide() => Node.SetActive(false);
}
