/*
 * Plays the opening of one chest as a timed routine. OpneUI creates the popup and starts Open on
 * it; Open drops in the closed picture, shakes it, swaps it for the open one and closes the popup.
 * Its waits add up to .22 + .5 + .8 = 1.52 seconds, unless the back key calls Close first.
 */
using System.Collections;

namespace Mirevo.Client.Economy;

/// <summary>A chest opens as a picture. A click ends it early; whoever waits for the contents goes on when it has closed.</summary>
[ResourceConfig("UI/Templates/Hall/Award/UIPopupRandomBox")]
[Until(Stay.Screen)]
public class UIPopupRandomBox : UIMenu<UIPopupRandomBox>
{
    const string ClosedPicture = "_closed", OpenPicture = "_open";
    const float DropTime = .22f, ShakeTime = .5f, BurstTime = .3f, LookTime = .5f, Strength = 14;

    public Image boxClose, boxOpen, Flash;
    public Node Light;

    public static void OpneUI(GoodsDataBox? box)
    {
        // A popup that is already up keeps its chest: a second call neither restarts nor replaces
        // the running animation.
        if (box == null || HasInstance)
            return;
        ShowPopup();
        if (HasInstance)
            Instance.StartRoutine(Instance.Open(box));
    }

    protected override void OnInitialize() => When(BackKey.Pressed, Close);

    IEnumerator Open(GoodsDataBox box)
    {
        var picture = box.GetSpriteName(eSpriteSizeType.Null);
        boxClose.SetSpriteDynamic(picture + ClosedPicture);
        boxOpen.SetSpriteDynamic(picture + OpenPicture);
        boxOpen.Node.SetActive(false);
        Light.SetActive(false);
        Flash.Node.SetActive(false);

        // Starts from nothing so that the tween to 1 shows as growth.
        boxClose.Node.LocalScale = Vector3.Zero;
        Tween.Scale(boxClose.Node, 1, DropTime).SetEase(Ease.OutBack);
        yield return Wait.Seconds(DropTime);
        AudioManager.PlayEffect("Sound/UI:chessmove");
        Tween.Shake(boxClose.Node, ShakeTime, new Vector3(Strength, Strength / 2, 0), fades: false);
        yield return Wait.Seconds(ShakeTime);

        AudioManager.PlayEffect("Sound/UI:rewardcell");
        boxClose.Node.SetActive(false);
        // All three start at .6 of their size and then part ways: the chest ends at 1.15, the
        // light at 1, and the flash at 3 while it fades out.
        foreach (var part in (ReadOnlySpan<Node>)[boxOpen.Node, Light, Flash.Node])
        {
            part.SetActive(true);
            part.LocalScale = new Vector3(.6f);
        }
        Tween.Scale(boxOpen.Node, 1.15f, BurstTime).SetEase(Ease.OutBack);
        Tween.Scale(Light, 1, BurstTime);
        Tween.Scale(Flash.Node, 3, BurstTime);
        Tween.Fade(Flash, 0, BurstTime);
        // The tweens run alongside this wait, so .3 seconds go to the burst and .5 to looking at
        // the result.
        yield return Wait.Seconds(BurstTime + LookTime);
        Close();
    }
}
