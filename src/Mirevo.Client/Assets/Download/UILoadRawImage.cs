namespace Mirevo.Client.Assets;

/// <summary>A downloaded picture whose path is set in a template. Share cards can wait for it.</summary>
public class UILoadRawImage : NetRawImage
{
    const string ArtRoot = "Assets/ArtResources/";

    /// <summary>Shown whenever the control appears.</summary>
    public string Path = "";

    /// <summary>Share cards wait until it is here.</summary>
    public bool NeedLoadDone;

    /// <summary>The picture has versions for some languages.</summary>
    public bool IsMultilingual;

    string _res = "";
    bool _ishaveThisLanguage = true;

    string Key => IsMultilingual ? Util.ProcessLagUrl(_res) : _res;

    /// <param name="Res">A path on the content network or a whole address.</param>
    public void SetImage(string Res)
    {
        _res = Res;
        var isUrl = Res.StartsWith("http", StringComparison.Ordinal);
        if (NeedLoadDone && !NetPictures.IsHere(isUrl ? NetPictures.FileOfUrl(Res) : NetPictures.FileOf(Key)))
        {
            FileDownloadMgr.IsLoading = true;
            if (!FileDownloadMgr.NeedDoneCDNRes.Contains(Key))
                FileDownloadMgr.NeedDoneCDNRes.Add(Key);
        }
        if (isUrl)
            SetFixedCDNRes(Res, null);
        else
            SetCDNRes(Key, null);
    }

    public void SetCDNRes(string res, Action? callBack) => Show(res, callBack);

    public void SetFixedCDNRes(string res, Action? callBack) => ShowUrl(res, callBack);

    protected override string SourceOf(string res) => _ishaveThisLanguage ? res : Util.DeleteLagUrl(res);

    protected override void OnRefused(long status)
    {
        if (status == 404 && IsMultilingual)
            _ishaveThisLanguage = false;
    }

    /// <summary>Keeps the template's size unless a limit is set.</summary>
    protected override void Resize(Vector2 size)
    {
        if (_maxWidth + _maxHeight > 0)
            RectNode.SetSize(size);
    }

    protected override void OnLoaded()
    {
        if (NeedLoadDone && _res != "")
            FileDownloadMgr.Instance.CheckNeedDoneRes(Key);
    }

    protected override void HookEnable()
    {
        base.HookEnable();
        if (Path != "")
            SetImage(Path.Replace(ArtRoot, ""));
    }
}
