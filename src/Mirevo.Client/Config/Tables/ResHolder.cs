using Google.Protobuf;

namespace Mirevo.Client.Config;

/// <summary>
/// A packaged table, loaded on first use and again after its file may have changed. Players in some countries get
/// additional rows from a second file, "name_zone.bin".
/// </summary>
public abstract class ResHolder : IDisposable
{
    /// <summary>Called when an update has discarded the content.</summary>
    public Action? ReloadCallback;

    readonly string _resPath;
    string _appZone = "";
    CountryData? _country;
    bool _isLoaded, _isForAll;

    protected ResHolder(string resPath, Action? callback)
    {
        _resPath = resPath;
        ReloadCallback = callback;
        ResUtility.ResUpdateCallback.Add(OnResBinUpdate);
        ResUtility.CfgUpdateCallback.Add(OnCfgCountyUpdate);
        ServerDataConfigMgr.ConfigUpdateCompletedDlg.Add(OnSvrCfgUpdate);
    }

    /// <summary>The table is the same for all countries.</summary>
    protected virtual bool HasNoZones => false;

    public void Dispose()
    {
        ResUtility.ResUpdateCallback.Remove(OnResBinUpdate);
        ResUtility.CfgUpdateCallback.Remove(OnCfgCountyUpdate);
        ServerDataConfigMgr.ConfigUpdateCompletedDlg.Remove(OnSvrCfgUpdate);
        GC.SuppressFinalize(this);
    }

    /// <summary>For "Config/resbin/iteminfo.bin" and zone 3 this is "Config/resbin/iteminfo_3.bin".</summary>
    internal static string? ZonePathOf(string path, string zone) =>
        zone != "" && path.LastIndexOf('.') is var dot and >= 0 ? $"{path[..dot]}_{zone}{path[dot..]}" : null;

    protected void LoadIfNeeded()
    {
        if (!_isLoaded || !(_isForAll || ReferenceEquals(_country, CfgDataMgr.CfgCountryData)))
            Load();
    }

    void Load()
    {
        _isForAll = HasNoZones;
        _country = _isForAll ? null : CfgDataMgr.CfgCountryData;
        var zone = _isForAll ? "" : CfgDataMgr.GetCfgCountryZone();
        if (_isLoaded && zone == _appZone)
            return;
        _appZone = zone;
        Reload();
        _isLoaded = true; // even if the file can't be read; an update tries again
    }

    protected abstract void Reload();

    /// <summary>Discards the rows.</summary>
    protected abstract void Drop();

    /// <summary>The next access reads the files again.</summary>
    protected void Forget()
    {
        _isLoaded = false;
        Drop();
    }

    protected T? ReadTable<T>() where T : class, IMessage<T>, new() =>
        Utility.LoadPbRes<T>(ServerDataConfigMgr.Instance.GetTableConfigContent(_resPath));

    /// <summary>Null if the player's country has no file of its own.</summary>
    protected T? ReadZone<T>() where T : class, IMessage<T>, new() =>
        !HasNoZones && ZonePathOf(_resPath, _appZone) is { } path
        && ServerDataConfigMgr.Instance.GetTableConfigContent(path) is { Length: > 0 } bytes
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
        if (!HasNoZones && _appZone != CfgDataMgr.GetCfgCountryZone())
            OnResBinUpdate();
    }
}
