namespace Mirevo.Client.Assets;

/// <summary>
/// Shows a picture from the content network or another address. Missing ones are downloaded first, trying each base
/// address in turn. Owns its texture.
/// </summary>
public abstract class NetRawImage : RawImage
{
    const int Attempts = 6;
    /// <summary>With this many attempts left, the fallback picture is tried instead.</summary>
    const int FallbackTurn = 4;

    /// <summary>Path on the content network.</summary>
    public string CDNRes = "";

    /// <summary>A whole address.</summary>
    public string FixedCNDPath = "";

    // The largest size in canvas units; 0 for no limit.
    public int _maxWidth, _maxHeight;

    /// <summary>Called after a picture was shown.</summary>
    [NotAuthored] public Action? CallBack;

    string _originalCdnRes = "";
    int _retryCnt = Attempts, _urlRetryCnt = Attempts;
    bool _bHasContent, _isHidden;

    /// <inheritdoc cref="NetPictures.CheckFileInLocal"/>
    public static bool CheckFileInLocal(string? res, bool bDown) => NetPictures.CheckFileInLocal(res, bDown);

    /// <inheritdoc cref="NetPictures.CheckFixedCDNFileInLocal"/>
    public static bool CheckFixedCDNFileInLocal(string? url, bool bDown) => NetPictures.CheckFixedCDNFileInLocal(url, bDown);

    /// <summary>Whether exactly this picture can be shown at once. One that can't is fetched for the next time.</summary>
    /// <param name="picture">A whole address, or a path on the content network.</param>
    public static bool Prepare(string picture) => IsAddress(picture)
        ? CheckFixedCDNFileInLocal(picture, bDown: true) : CheckFileInLocal(picture, bDown: true);

    /// <summary>The same for the picture in the player's language.</summary>
    public static bool HasPicture(string picture) => Prepare(InOwnLanguage(picture));

    /// <summary>The version of a picture for the player's language. Whole addresses have only one.</summary>
    public static string InOwnLanguage(string picture) => IsAddress(picture) ? picture : Util.ProcessLagUrl(picture);

    protected static bool IsAddress(string picture) => picture.StartsWith("http", StringComparison.OrdinalIgnoreCase);

    /// <summary>Shows a picture that may not exist, and another one until it has loaded or if it fails.</summary>
    /// <param name="tryUrl">For example the version for one language.</param>
    /// <param name="bSupLoc">Allows the other picture as a replacement.</param>
    public virtual void SetCDNRes(string tryUrl, string oriUrl, Action? callback, bool bSupLoc)
    {
        if (string.IsNullOrEmpty(tryUrl))
            return;
        Begin(tryUrl, callback);
        _originalCdnRes = bSupLoc ? oriUrl : "";
        TryLoadRes(NetPictures.FileOf(oriUrl));
        LoadRes();
    }

    public void SetMaxWidthHeight(int mW, int mH, bool bLoad)
    {
        (_maxWidth, _maxHeight) = (mW, mH);
        if (!bLoad)
            return;
        LoadRes();
        LoadFixedRes();
    }

    public void DestroyTexture()
    {
        Texture.Destroy();
        Texture = null;
    }

    protected void Show(string res, Action? callBack)
    {
        if (string.IsNullOrEmpty(res))
            return;
        Begin(res, callBack);
        _originalCdnRes = "";
        LoadRes();
    }

    protected void ShowUrl(string url, Action? callBack)
    {
        if (string.IsNullOrEmpty(url))
            return;
        (FixedCNDPath, CallBack, _urlRetryCnt) = (url, callBack, Attempts);
        LoadFixedRes();
    }

    protected void LoadRes()
    {
        if (CDNRes == "")
            return;
        if (TryLoadRes(NetPictures.FileOf(CDNRes)))
        {
            CallBack?.Invoke();
            OnLoaded();
            return;
        }
        if (!_bHasContent)
        {
            _isHidden = true;
            Color = Color.White.WithAlpha(0);
        }
        ReqNetRes();
    }

    protected void LoadFixedRes()
    {
        if (FixedCNDPath == "")
            return;
        if (TakeFile(NetPictures.FileOfUrl(FixedCNDPath)))
        {
            CallBack?.Invoke();
            OnLoaded();
        }
        else if (_urlRetryCnt-- > 0)
        {
            NetPictures.FetchUrl(FixedCNDPath, OnFileDownloadFixedCDNRes);
        }
    }

    /// <summary>Whether setting the same path again resets the number of attempts.</summary>
    protected virtual bool StartsAnew(string res) => true;

    /// <summary>The path to request from the network.</summary>
    protected virtual string SourceOf(string res) => res;

    protected virtual void OnRefused(long status) { }

    /// <summary>Override to use the raw file instead of showing a picture. Return true if you did.</summary>
    protected virtual bool TakeBytes(byte[] bytes) => false;

    protected abstract void Resize(Vector2 size);

    protected virtual void OnLoaded() { }

    protected override void HookFreed()
    {
        base.HookFreed();
        DestroyTexture();
    }

    void Begin(string res, Action? callBack)
    {
        if (StartsAnew(res))
            _retryCnt = Attempts;
        (CDNRes, CallBack) = (res, callBack);
    }

    bool TryLoadRes(string file)
    {
        if (!TakeFile(file))
            return false;
        _bHasContent = true;
        Color = Color.White;
        return true;
    }

    bool TakeFile(string file)
    {
        if (file == "" || Utility.SafeReadAllBytes(file) is not { Length: > 0 } bytes)
            return false;
        if (TakeBytes(bytes))
            return true;
        Action again = file == NetPictures.FileOfUrl(FixedCNDPath) ? LoadFixedRes : LoadRes;
        if (!NetPictures.TryLoad(file, bytes, out var texture, () => CallLater(again, 0)))
            return false;
        DestroyTexture();
        Texture = texture;
        if (_isHidden)
            Color = Color.White;
        _isHidden = false;
        Resize(NetPictures.Fit(texture, _maxWidth, _maxHeight));
        return true;
    }

    void ReqNetRes()
    {
        var file = NetPictures.FileOf(CDNRes);
        if (file == "" || _retryCnt == 0)
            return;
        _retryCnt--;
        if (_retryCnt == FallbackTurn && _originalCdnRes != "")
        {
            CDNRes = _originalCdnRes;
            LoadRes();
            return;
        }
        NetPictures.Fetch(CdnConfig.GetCdnRepeat(CdnConfig.DefaultCdns, _retryCnt), SourceOf(CDNRes), file, OnFileDownload);
    }

    void OnFileDownload(NotiData data)
    {
        if (IsDestroyed || data.SavePath != NetPictures.FileOf(CDNRes))
            return;
        if (data.IsFinished)
        {
            LoadRes();
            return;
        }
        OnRefused(data.responseCode);
        ReqNetRes();
    }

    void OnFileDownloadFixedCDNRes(NotiData data)
    {
        if (!IsDestroyed && data.SavePath == NetPictures.FileOfUrl(FixedCNDPath))
            LoadFixedRes();
    }
}
