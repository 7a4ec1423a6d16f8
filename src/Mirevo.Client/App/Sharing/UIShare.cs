/*
 * Shows a finished picture in a fitted frame and carries a share or save through to its end. The
 * picture is decoded from its file or, for cards of UIShareCommon other than the settlement, is
 * the card itself moved into this window. A chosen place passes the permission check to reach
 * Share, which locks the screen and hands the file to ShareMgr. The outcome returns by
 * ShareBackDlg, or by ReturnedDlg from the community app; success leads to the report, the Shared
 * signal, the reward request and closing.
 */
using System.Collections;

namespace Mirevo.Client.App;

/// <summary>Shows a picture and the places it can be shared to.</summary>
[ResourceConfig("UI/Templates/Share/UIShare"), AutoCreateSingleton]
[Until(Stay.Screen)]
public class UIShare : UIMenu<UIShare>
{
    const string StoragePermission = "android.permission.WRITE_EXTERNAL_STORAGE";
    const float LockTime = 5;

    public RectNode frame, Panel;
    public RawImage rawImage;
    public UISharePlatformOpt platformOpt;

    eShareCommonType _curType;
    string _url = "";
    /// <summary>
    /// _pt is the place picked, _curPt the one whose share was started once permission was there.
    /// </summary>
    PlatformType _pt, _curPt;
    Vector2 _room;
    bool _isSaved;

    public static void OpenUI(eShareCommonType type, string url)
    {
        Instance.DoShow(type, url);
        // Must follow DoShow, which sets the path that GetImage reads.
        Instance.StartRoutine(Instance.GetImage());
    }

    /// <param name="ui">The window that has made the picture. It closes.</param>
    public static void OpenUI(string url, UIShareCommon ui)
    {
        if (ui.Tab == AttachTab.UIShareSettlement) // what stands behind the card belongs to this picture
            OpenUI(ui.curShareType, url);
        else
        {
            Instance.DoShow(ui.curShareType, url);
            Instance.ShowShareUI(ui.Card);
        }
        // Comes last: the card has moved to this window by then, and the closing window finds
        // UIShare open and leaves isOnShare set.
        ui.Close();
    }

    /// <summary>The picture was shared.</summary>
    public void OnClickSuccess()
    {
        UIScreenLock.Remove(this);
        UIPopupTips.ShowLocalized("Share_0");
        ShareMgr.Instance.SendShareQuorrInfo([(int)_curType, 2, (int)_curPt]);
        ShareMgr.Instance.Shared.Invoke(_curType);
        // A win is skipped if its match was already rewarded; the daily kinds are checked in
        // SendShareRewardRequest.
        if (_curType != eShareCommonType.Win || !ShareMgr.IsWinRewarded)
            ShareMgr.Instance.SendShareRewardRequest(_curType);
        Close();
    }

    public void OnClickClose()
    {
        UIScreenLock.Remove(this);
        if (!_isSaved) // else the player has what they came for
            ShareMgr.Tell(ResponseState.Cancel);
        Close();
    }

    /// <summary>The host has saved the picture to the player's gallery.</summary>
    public void SavePicSucceed()
    {
        _isSaved = true;
        Get<UILink>()!.Get("saveIcon")?.Get<Image>()?.SetSpriteDynamic("ui-fengxiang-banner1");
    }

    public void OnClickSave()
    {
        // Without the permission, SavePic is left as the callback that receives the player's
        // answer.
        if (ShareMgr.Instance.CheckPermission(StoragePermission, SavePic))
            SavePic("true");
    }

    protected override void OnInitialize()
    {
        // Read once at the start, because FitFrame overwrites the frame's size and would otherwise
        // work from the previous picture's result.
        _room = frame.SizeDelta;
        When(ShareMgr.Instance.ShareBackDlg, OnShareResult);
        When(ShareMgr.Instance.ReturnedDlg, OnClickSuccess);
    }

    /// <summary>Whoever closes it.</summary>
    protected override void OnUninitialize() => ShareMgr.isOnShare = false;

    protected override void OnVisable() => When(BackKey.Pressed, OnClickClose);

    void DoShow(eShareCommonType type, string url)
    {
        (_curType, _url, _isSaved) = (type, url, false);
        ShareMgr.isOnShare = true;
        ShareMgr.Instance.SendShareQuorrInfo([(int)type, 1]);
        rawImage.Node.SetActive(false);
        platformOpt.InitUI(ShareMgr.Instance.GetSharePlatforms(eShareType.PlayerInfo), OnShareState);
    }

    /// <summary>The same card again, a little smaller. A new one would say something else.</summary>
    void ShowShareUI(RectNode card)
    {
        // Taken before the move, since the new parent and anchors can change it.
        var size = card.Size;
        FitFrame(size);
        card.SetParent(Panel, keepWorld: false);
        card.AnchorMin = card.AnchorMax = card.Pivot = new Vector2(.5f);
        (card.SizeDelta, card.AnchoredPosition, card.LocalScale) = (size, Vector2.Zero, new Vector3(Panel.Size.X / size.X));
    }

    /// <summary>Decoding takes longer than a frame.</summary>
    IEnumerator GetImage()
    {
        // Kept locally, so that a later DoShow doesn't change the path in the middle.
        var url = _url;
        var decoding = Task.Run(() => Picture.Decode(File.ReadAllBytes(url)));
        while (!decoding.IsCompleted)
            yield return null;
        if (!decoding.IsCompletedSuccessfully)
        {
            Log.Error($"{url} can't be shown: {decoding.Exception?.InnerException?.Message}");
            UIPopupTips.ShowLocalized("Share_1");
            yield break;
        }
        rawImage.Texture = new Texture(decoding.Result, url);
        rawImage.Node.SetActive(true);
        FitFrame(new Vector2(rawImage.Texture.Width, rawImage.Texture.Height));
    }

    /// <summary>Pictures have the shape of the player's window.</summary>
    void FitFrame(Vector2 picture)
    {
        // A stretched image inset by 20 on each side has a SizeDelta of (-40, -40), giving a
        // border of 40. With _room 1000 x 700 and a picture of 1920 x 1080, the factors are .5 and
        // .61; the smaller keeps both sides inside, and the frame becomes 1000 x 580.
        var border = -rawImage.RectNode.SizeDelta;
        var room = (_room - border) / picture;
        frame.SizeDelta = picture * MathF.Min(room.X, room.Y) + border;
    }

    void OnShareState(PlatformType pt)
    {
        _pt = pt;
        if (ShareMgr.Instance.CheckPermission(StoragePermission, Share))
            Share("true");
    }

    void Share(string parm)
    {
        if (!IsPermitted(parm))
            return;
        UIScreenLock.Add(this, LockTime, true);
        _curPt = _pt;
        // The lock goes at once here; the community app reports back through ReturnedDlg, not
        // through the host's answer.
        if (ShareMgr.Instance.ShareImage(_pt, _url) < 0)
            UIScreenLock.Remove(this);
    }

    /// <summary>After a failure the window stays open, so that the player can try another place.</summary>
    void OnShareResult(ResponseState state, PlatformType type)
    {
        UIScreenLock.Remove(this);
        if (state == ResponseState.Success)
            OnClickSuccess();
        else
            ShareMgr.Tell(state);
    }

    void SavePic(string parm)
    {
        if (IsPermitted(parm))
            PlatformBridge.Instance.ScanFile(_url);
    }

    static bool IsPermitted(string answer)
    {
        // Whatever isn't exactly "true" counts as a refusal.
        if (answer == "true")
            return true;
        UIPopupDialog.Open1(Localization.GetText("Common_Prompt"), Localization.GetText("Permission_Tips"), null, null);
        return false;
    }
}
