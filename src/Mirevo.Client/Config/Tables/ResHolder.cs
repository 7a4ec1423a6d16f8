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

    protected ResHolder(string resPath, Action? callback)
    {
        _resPath = resPath;
        ReloadCallback = callback;
        ResUtility.ResUpdateCallback += OnResBinUpdate;
        ResUtility.CfgUpdateCallback += OnCfgCountyUpdate;
        ServerDataConfigMgr.ConfigUpdateCompletedDlg += OnSvrCfgUpdate;
    }

    protected abstract bool IsLoaded { get; }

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
        if (HasNoZones)
        {
            if (!IsLoaded)
                Reload();
            return;
        }
        var zone = SelfPlayerInfo.GetCfgCountryZone();
        if (IsLoaded && zone == _appZone)
            return;
        _appZone = zone;
        Reload();
    }

    protected abstract void Reload();

    protected abstract void Drop();

    protected T? ReadTable<T>() where T : class, IMessage<T>, new() => Utility.LoadPbRes<T>(ServerDataConfigMgr.Instance.GetTableConfigContent(_resPath));

    /// <summary>Null when this country has nothing of its own.</summary>
    protected T? ReadZone<T>() where T : class, IMessage<T>, new() =>
        !HasNoZones && ZonePathOf(_resPath, _appZone) is { } path && ServerDataConfigMgr.Instance.GetTableConfigContent(path) is { Length: > 0 } bytes
            ? Utility.LoadPbRes<T>(bytes)
            : null;

    void OnResBinUpdate()
    {
        Drop();
        ReloadCallback?.Invoke();
    }

    void OnSvrCfgUpdate() => OnResBinUpdate();

    void OnCfgCountyUpdate()
    {
        if (!HasNoZones && _appZone != SelfPlayerInfo.GetCfgCountryZone())
            OnResBinUpdate();
    }
}
