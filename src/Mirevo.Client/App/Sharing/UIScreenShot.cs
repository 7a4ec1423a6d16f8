using System.Collections;

namespace Mirevo.Client.App;

/// <summary>Appears for a few seconds after a screenshot and offers to share it.</summary>
[ResourceConfig("UI/Templates/Share/UIScreenShot"), AutoCreateSingleton]
[Until(Stay.Login)]
public class UIScreenShot : UIMenu<UIScreenShot>
{
    const float ShownTime = 3, LockTime = 5, ShareTime = .5f;
    const int Order = 20;

    /// <summary>The last screenshot. Taking another one deletes the file.</summary>
    static string _url = "";

    public UISharePlatformOpt platformOpt;

    /// <summary>Hidden until the screenshot is taken, so that it isn't in the picture.</summary>
    public Node BG;

    public static void OpenUI()
    {
        if (!ShareMgr.isOnShare)
            Instance.DoShow();
    }

    public void OnClickClose()
    {
        UIScreenLock.Remove(this);
        Close();
    }

    protected override void OnInitialize()
    {
        BG.SetActive(false);
        StartRoutine(DoScreenShot());
        CallLater(nameof(OnClickClose), ShownTime);
        ShareMgr.Instance.SendShareQuorrInfo([(int)eShareCommonType.ScreenShoot, 1]);
    }

    protected override void OnVisable() => When(BackKey.Pressed, OnClickClose);

    void DoShow()
    {
        var canvas = Get<Canvas>()!;
        (canvas.Mode, canvas.SortOrder) = (CanvasMode.Overlay, Order);
        platformOpt.InitUI(ShareMgr.Instance.GetSharePlatforms(eShareType.PlayerInfo), OnShareState);
    }

    IEnumerator DoScreenShot()
    {
        yield return ShareMgr.Instance.Capture();
        _url = ShareMgr.Instance.ImgCachePath + ShareMgr.Instance.OrskImgFilePath;
        BG.SetActive(true);
    }

    void OnShareState(PlatformType pt)
    {
        StopAllRoutines();
        StartRoutine(DoShare(pt));
    }

    /// <summary>Doesn't wait for the result of the share.</summary>
    IEnumerator DoShare(PlatformType pt)
    {
        UIScreenLock.Add(this, LockTime, true);
        if (ShareMgr.Instance.ShareImage(pt, _url) < 0)
            UIScreenLock.Remove(this);
        ShareMgr.Instance.SendShareQuorrInfo([(int)eShareCommonType.ScreenShoot, 2, (int)pt]);
        yield return Wait.Seconds(ShareTime);
        if (!CheckAppInstall(pt))
            yield break;
        UIPopupTips.ShowLocalized("Share_0");
        OnClickClose();
    }

    static bool CheckAppInstall(PlatformType type) => ShareMgr.Instance.CheckAppInstall(type switch
    {
        PlatformType.Corzo or PlatformType.Parlo => CHANELTYPE.Parlo,
        PlatformType.Chirra or PlatformType.ChirraMoments => CHANELTYPE.Cr,
        _ => CHANELTYPE.Guest,
    });
}
