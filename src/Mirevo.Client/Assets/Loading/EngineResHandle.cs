namespace Mirevo.Client.Assets;

/// <summary>One asset, shared by all who asked for its key. It is finished, or on its way from a bundle or from the built-in content.</summary>
public class EngineResHandle
{
    /// <summary>Called once when the load ends, in their order.</summary>
    public Action<EngineResHandle>? Callbacks;

    readonly string _resKey;
    EngineObject? _asset;
    ABLoaderRequest? _abRequest;
    AssetRead? _resReqeust;
    int _refCnt;
    float _unrefTime;
    readonly float _createTime;

    public EngineResHandle() => _resKey = "";

    public EngineResHandle(string resKey, EngineObject? asset)
    {
        _resKey = resKey;
        _asset = asset;
        _unrefTime = _createTime = (float)Time.Real;
    }

    public EngineResHandle(string resKey, ABLoaderRequest abRequest) : this(resKey, (EngineObject?)null)
    {
        _abRequest = abRequest;
        abRequest.LoadCompleted += OnAbLoadComplete;
    }

    public EngineResHandle(string resKey, AssetRead resRequest) : this(resKey, (EngineObject?)null)
    {
        _resReqeust = resRequest;
        resRequest.Completed += () => OnResLoadComplete(resRequest);
    }

    public string ResKey => _resKey;

    public bool IsLoading => _abRequest != null || _resReqeust != null;

    /// <summary>Null while it loads and when it can't be loaded.</summary>
    public EngineObject? Asset => _asset;

    /// <summary>Completes the load at once when it is still running.</summary>
    public EngineObject? SyncAsset
    {
        get
        {
            if (_asset == null)
                LoadSync();
            return _asset;
        }
    }

    /// <summary>The loader may forget it when nobody has used it for a while.</summary>
    public bool AutoUnload { get; set; } = true;

    public int RefCount => _refCnt;

    public bool HasRef => _refCnt > 0;

    /// <summary>When the last reference was given back, in real seconds.</summary>
    public float Unreftime => _unrefTime;

    public float CreateTime => _createTime;

    /// <summary>Whoever uses the asset holds a reference: without any it is unloaded.</summary>
    public void IncRef() => _refCnt++;

    public void DecRef()
    {
        if (--_refCnt <= 0)
            _unrefTime = (float)Time.Real;
    }

    public void LoadSync()
    {
        if (_abRequest is { } request)
        {
            ABLoader.Instance.StopRequest(request, decRef: true);
            Finish(ABLoader.Instance.LoadAssetSync(request).Asset);
        }
        else if (_resReqeust is { } read)
        {
            _resReqeust = null; // it ends now, and would tell so
            Finish(read.Asset);
        }
    }

    public void OnAbLoadComplete(ABLoaderRequest req)
    {
        if (ReferenceEquals(req, _abRequest))
            Finish(req.Asset);
    }

    public void OnResLoadComplete(AssetRead req)
    {
        if (ReferenceEquals(req, _resReqeust))
            Finish(req.Asset);
    }

    public void NotifyFinish()
    {
        var callbacks = Callbacks;
        Callbacks = null; // a callback may ask again
        callbacks?.Invoke(this);
    }

    /// <returns>False while a bundle is on its way.</returns>
    public bool RecheckFinish()
    {
        if (_abRequest != null)
            return false;
        NotifyFinish();
        return true;
    }

    /// <summary>The loader forgets this handle. Nobody is called any more; the references to bundles are the loader's to give back.</summary>
    public void Clear()
    {
        if (_abRequest != null)
            ABLoader.Instance?.StopRequest(_abRequest, decRef: false);
        _abRequest = null;
        _asset = null;
        Callbacks = null;
    }

    void Finish(EngineObject? asset)
    {
        _asset = asset;
        _abRequest = null;
        _resReqeust = null;
        NotifyFinish();
    }
}
