/*
 * Shows the picture at a web address from its local file, downloading it when the file is missing,
 * empty or can't be loaded. SetFixedCDNRes, HookWake and SetMaxWidthHeight lead to LoadFixedRes,
 * and each download result leads back there, until the picture is shown or the attempts run out.
 */
namespace Mirevo.Client.Assets;

/// <summary>A downloaded picture as a sprite in its original size. Transparent parts don't block presses.</summary>
public class UINetImage : Image
{
    const int Attempts = 6;
    const float LeastHitAlpha = .1f;

    /// <summary>A whole address.</summary>
    public string FixedCNDPath = "";

    // The largest size in canvas units; 0 for no limit.
    public int _maxWidth, _maxHeight;

    /// <summary>Called after a picture was shown.</summary>
    [NotAuthored] public Action? CallBack;

    Texture? _tmpTex;
    int _retryCnt = Attempts;

    /// <inheritdoc cref="NetPictures.CheckFixedCDNFileInLocal"/>
    public static bool CheckFixedCDNFileInLocal(string? res, bool bDown) => NetPictures.CheckFixedCDNFileInLocal(res, bDown);

    public void SetFixedCDNRes(string res, Action? callBack)
    {
        if (string.IsNullOrEmpty(res))
            return;
        (FixedCNDPath, CallBack, _retryCnt) = (res, callBack, Attempts);
        LoadFixedRes();
    }

    public void SetMaxWidthHeight(int mW, int mH, bool bLoad)
    {
        (_maxWidth, _maxHeight) = (mW, mH);
        if (bLoad)
            LoadFixedRes();
    }

    public void DestroyTexture()
    {
        Sprite = null;
        _tmpTex.Destroy();
        _tmpTex = null;
    }

    protected override void HookWake()
    {
        base.HookWake();
        LoadFixedRes();
    }

    protected override void HookFreed()
    {
        base.HookFreed();
        DestroyTexture();
    }

    void LoadFixedRes()
    {
        if (FixedCNDPath == "")
            return;
        var file = NetPictures.FileOfUrl(FixedCNDPath);
        if (Utility.SafeReadAllBytes(file) is { Length: > 0 } bytes
            && NetPictures.TryLoad(file, bytes, out var texture, () => CallLater(LoadFixedRes, 0)))
        {
            // The old texture goes only after the new one has loaded, so a failed load leaves the
            // current picture on display.
            DestroyTexture();
            _tmpTex = texture;
            Sprite = new Sprite(texture);
            AlphaHitMinimum = LeastHitAlpha;
            RectNode.SetSize(NetPictures.Fit(texture, _maxWidth, _maxHeight));
            CallBack?.Invoke();
        }
        else if (_retryCnt-- > 0)
        {
            // A new address starts with 6 attempts, so it gets up to six requests; the next failed
            // load finds 0 and requests nothing.
            NetPictures.FetchUrl(FixedCNDPath, OnFileDownloadFixedCDNRes);
        }
    }

    /// <summary>
    /// Drops results for an address that has been replaced meanwhile. A failed download isn't told
    /// apart: the load fails again and uses up another attempt.
    /// </summary>
    void OnFileDownloadFixedCDNRes(NotiData data)
    {
        if (!IsDestroyed && data.SavePath == NetPictures.FileOfUrl(FixedCNDPath))
            LoadFixedRes();
    }
}
