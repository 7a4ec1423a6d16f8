using Google.Protobuf;

namespace Mirevo.Client.Config;

/// <summary>
/// A packaged table that is read when it is first needed, and again after its file may have changed. Players of some countries get
/// rows of their own out of a second file, "name_zone.bin".
/// </summary>
public abstract class ResHolder : IDisposable
{
    /// <summary>Called after the content was dropped because of an update.</summary>
    public Action? ReloadCallback;

    readonly string _resPath;
    string _appZone = "";
    CountryData? _country;
    bool _isLoaded, _isForAll;

    protected ResHolder(string resPath, Action? callback)
    {
        _resPath = resPath;
        ReloadCallback = callback;
        ResUtility.ResUpdateCallback += OnResBinUpdate;
        ResUtility.CfgUpdateCallback += OnCfgCountyUpdate;
        ServerDataConfigMgr.ConfigUpdateCompletedDlg += OnSvrCfgUpdate;
    }

    /// <summary>The table is the same for all countries.</summary>
    protected virtual bool HasNoZones => false;

    public void Dispose()
    {
        ResUtility.ResUpdateCallback -= OnResBinUpdate;
        ResUtility.CfgUpdateCallback -= OnCfgCountyUpdate;
        ServerDataConfigMgr.ConfigUpdateCompletedDlg -= OnSvrCfgUpdate;
        GC.SuppressFinalize(this);
    }

    /// <summary>Between "Config/resbin/iteminfo.bin" and its zone 3 lies "_3".</summary>
    internal static string? ZonePathOf(string path, string zone) =>
        zone != "" && path.LastIndexOf('.') is var dot and >= 0 ? $"{path[..dot]}_{zone}{path[dot..]}" : null;

    protected void LoadIfNeeded()
    {
        if (!_isLoaded || !(_isForAll || ReferenceEquals(_country, SelfPlayerInfo.CfgCountryData)))
            Load();
    }

    void Load()
    {
        _isForAll = HasNoZones;
        _country = _isForAll ? null : SelfPlayerInfo.CfgCountryData;
        var zone = _isForAll ? "" : SelfPlayerInfo.GetCfgCountryZone();
        if (_isLoaded && zone == _appZone)
            return;
        _appZone = zone;
        Reload();
        _isLoaded = true; // also without a readable file: it is looked for again after an update
    }

    protected abstract void Reload();

    /// <summary>Lets go of the rows.</summary>
    protected abstract void Drop();

    /// <summary>The next access reads the files again.</summary>
    protected void Forget()
    {
        _isLoaded = false;
        Drop();
    }

    protected T? ReadTable<T>() where T : class, IMessage<T>, new() => Utility.LoadPbRes<T>(ServerDataConfigMgr.Instance.GetTableConfigContent(_resPath));

    /// <summary>Null when this country has nothing of its own.</summary>
    protected T? ReadZone<T>() where T : class, IMessage<T>, new() =>
        !HasNoZones && ZonePathOf(_resPath, _appZone) is { } path && ServerDataConfigMgr.Instance.GetTableConfigContent(path) is { Length: > 0 } bytes
            ? Utility.LoadPbRes<T>(bytes)
            : null;

    void OnResBinUpdate()
    {
        Forget();
        ReloadCallback?.Invoke();
    }

    void OnSvrCfgUpdate() => OnResBinUpdate();

    void OnCfgCountyUpdate()
    {
        if (!HasNoZones && _appZone != SelfPlayerInfo.GetCfgCountryZone())
            OnResBinUpdate();
    }
}
