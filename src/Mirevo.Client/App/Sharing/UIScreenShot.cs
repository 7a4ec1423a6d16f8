/*
 * Offers to share a screenshot in a window that closes itself after ShownTime. Choosing a place
 * stops that countdown and locks the screen until the host's answer arrives through ShareBackDlg.
 * A failure or cancellation starts the countdown anew; a success is reported and closes the
 * window.
 */
namespace Mirevo.Client.App;

/// <summary>Appears for a few seconds after a screenshot and offers to share it.</summary>
[ResourceConfig("UI/Templates/Share/UIScreenShot"), AutoCreateSingleton]
[Until(Stay.Login)]
public class UIScreenShot : UIMenu<UIScreenShot>
{
    const float ShownTime = 3, LockTime = 5;
    const int Order = 20;

    public UISharePlatformOpt platformOpt;

    string _url = "";
    PlatformType _place;

    /// <param name="url">The screenshot, which the host has kept.</param>
    public static void OpenUI(string url)
    {
        if (!ShareMgr.isOnShare)
            Instance.DoShow(url);
    }

    public void OnClickClose()
    {
        UIScreenLock.Remove(this);
        Close();
    }

    protected override void OnInitialize()
    {
        // Closes the window before the game captures the screen, so that it doesn't end up in the
        // picture.
        When(ShareMgr.Instance.CaptureDlg, OnClickClose);
        When(ShareMgr.Instance.ShareBackDlg, OnShareResult);
    }

    protected override void OnVisable() => When(BackKey.Pressed, OnClickClose);

    void DoShow(string url)
    {
        _url = url;
        var canvas = Get<Canvas>()!;
        (canvas.Mode, canvas.SortOrder) = (CanvasMode.Overlay, Order);
        platformOpt.InitUI(ShareMgr.Instance.GetSharePlatforms(eShareType.PlayerInfo), DoShare);
        ShareMgr.Instance.SendShareQuorrInfo([(int)eShareCommonType.ScreenShoot, 1]);
        CloseSoon();
    }

    void DoShare(PlatformType pt)
    {
        _place = pt;
        // If the messenger is missing, the countdown simply runs on.
        if (!ShareMgr.Instance.CheckAppInstall(MessengerOf(pt)))
            return;
        CancelCalls(OnClickClose);
        UIScreenLock.Add(this, LockTime, true);
        // Also negative when the picture went to the community app, so the lock is lifted here
        // instead of in OnShareResult.
        if (ShareMgr.Instance.ShareImage(pt, _url) < 0)
        {
            UIScreenLock.Remove(this);
            CloseSoon();
        }
    }

    /// <summary>
    /// Guest stands for places that need no messenger check; CheckAppInstall returns true for it.
    /// </summary>
    static CHANELTYPE MessengerOf(PlatformType place) => place switch
    {
        PlatformType.Parlo or PlatformType.Corzo => CHANELTYPE.Parlo,
        PlatformType.Chirra or PlatformType.ChirraMoments => CHANELTYPE.Cr,
        _ => CHANELTYPE.Guest,
    };

    /// <summary>After a failure the player can try another place.</summary>
    void OnShareResult(ResponseState state, PlatformType type)
    {
        UIScreenLock.Remove(this);
        ShareMgr.Tell(state);
        if (state != ResponseState.Success)
        {
            CloseSoon();
            return;
        }
        ShareMgr.Instance.SendShareQuorrInfo([(int)eShareCommonType.ScreenShoot, 2, (int)_place]);
        Close();
    }

    void CloseSoon()
    {
        // Drops a countdown already running, which would otherwise close the window too early.
        CancelCalls(OnClickClose);
        CallLater(OnClickClose, ShownTime);
    }
}
