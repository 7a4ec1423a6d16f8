namespace Mirevo.Client.Assets;

/// <summary>An asset shared by everyone who loads the same key. May still be loading.</summary>
public class EngineResHandle
{
    /// <summary>Called once, in order, when loading ends.</summary>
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

    /// <summary>Null while loading or if loading failed.</summary>
    public EngineObject? Asset => _asset;

    /// <summary>Finishes loading immediately if necessary.</summary>
    public EngineObject? SyncAsset
    {
        get
        {
            if (_asset == null)
                LoadSync();
            return _asset;
        }
    }

    /// <summary>May be unloaded once it hasn't been used for a while.</summary>
    public bool AutoUnload { get; set; } = true;

    public int RefCount => _refCnt;

    public bool HasRef => _refCnt > 0;

    /// <summary>When the last reference was released, in seconds of real time.</summary>
    public float Unreftime => _unrefTime;

    public float CreateTime => _createTime;

    /// <summary>Hold a reference while using the asset; without any it is unloaded.</summary>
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
            _resReqeust = null; // it ends here and would call back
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

    /// <returns>False while a bundle is still loading.</returns>
    public bool RecheckFinish()
    {
        if (_abRequest != null)
            return false;
        NotifyFinish();
        return true;
    }

    /// <summary>Drops asset and callbacks. The loader releases the references to bundles.</summary>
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
