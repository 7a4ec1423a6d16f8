/*
 * Shares a picture of the player's card. A chosen place starts DoShare, which slides the buttons
 * away, captures the screen, brings them back and hands the picture to ShareMgr. The result comes
 * later, through ShareBackDlg, to OnShareResult. A screen lock covers the time between; it is
 * removed when the share call fails, when the result arrives and when the player closes the
 * window.
 */
using System.Collections;

namespace Mirevo.Client.Lobby;

/// <summary>The player's card fills the screen. Whatever place is chosen gets a picture of it without the buttons.</summary>
[ResourceConfig("UI/Templates/Hall/Share/UIHallShare"), AutoCreateSingleton]
[Until(Stay.Lobby)]
public class UIHallShare : UIMenu<UIHallShare>
{
    const float SlideTime = .5f, LockTime = 5;

    public UISharePlayerInfo Player;
    public TabMoveAnim CloseBtn;

    Routine? _sharing;

    public static void OpenUI(object? tp = null) => ShowPopup();

    public void OnClickClose()
    {
        UIScreenLock.Remove(this);
        Close();
    }

    protected override void OnInitialize()
    {
        When(ShareMgr.Instance.ShareBackDlg, OnShareResult);
        // OnUninitialize sets it back; the two have to stay a pair.
        ShareMgr.isOnShare = true;
        Player.InitUI(OnShareState);
    }

    protected override void OnUninitialize() => ShareMgr.isOnShare = false;

    protected override void OnVisable() => When(BackKey.Pressed, OnClickClose);

    void OnShareState(PlatformType place)
    {
        // A new choice ends the routine of the one before, so that two captures don't run side by
        // side.
        StopRoutine(_sharing);
        _sharing = StartRoutine(DoShare(place));
    }

    IEnumerator DoShare(PlatformType place)
    {
        ShowOptButtons(false);
        // The buttons need this half second to slide out; captured sooner, they would still be in
        // the picture.
        yield return Wait.Seconds(SlideTime);
        yield return ShareMgr.Instance.Capture();
        ShowOptButtons(true);
        if (ShareMgr.Instance.OrskImgFilePath == "")
        {
            UIPopupTips.ShowLocalized("Share_SavePic_Faild");
            yield break;
        }
        UIScreenLock.Add(this, LockTime, true);
        if (ShareMgr.Instance.ShareImage(place, ShareMgr.Instance.CapturePath) < 0)
            UIScreenLock.Remove(this);
    }

    void ShowOptButtons(bool bShow)
    {
        CloseBtn.Show(bShow);
        Player.ShowOpt(bShow);
    }

    void OnShareResult(ResponseState state, PlatformType type)
    {
        UIScreenLock.Remove(this);
        ShareMgr.Tell(state);
        // After any other result the card stays open, and another place can be chosen.
        if (state == ResponseState.Success)
            Close();
    }
}
