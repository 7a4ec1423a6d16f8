namespace Mirevo.Client.UI;

/// <summary>
/// Shows an atlas picture by name. Holds the picture only while active, so that hidden windows keep no atlas
/// loaded.
/// </summary>
public abstract class AtlasRefHelper<T> : Component, IUIAtlasReference where T : EngineObject
{
    [Authored, Optional] string? _resName;
    T? _res;
    bool _loaded;

    /// <summary>Setting the same name again does nothing.</summary>
    public string? ResName
    {
        get => _resName;
        set
        {
            if (value == _resName && !string.IsNullOrEmpty(value))
                return;
            var wasLoaded = _loaded;
            Unload(ntf: false);
            _resName = value;
            if (wasLoaded)
                Load();
        }
    }

    public bool Loaded => _loaded;

    /// <summary>Null while it is hidden, if it has no name, or if no atlas has the picture.</summary>
    public T? Res => _res;

    /// <summary>Uses the first name that exists. Without any names, clears the control.</summary>
    /// <returns>False if none exists. Nothing changes then.</returns>
    public bool SetValidRes(string[]? resNames)
    {
        if (resNames is not { Length: > 0 })
        {
            ResName = null;
            return true;
        }
        if (Array.Find(resNames, Exists) is not { } name)
            return false;
        ResName = name;
        return true;
    }

    /// <param name="ntf">Notifies the control.</param>
    public void Load(bool ntf = true)
    {
        if (_loaded)
            return;
        _loaded = true;
        _res = string.IsNullOrEmpty(_resName) ? null : Take(_resName);
        if (ntf)
            OnResChange(_res);
    }

    /// <inheritdoc cref="Load"/>
    public void Unload(bool ntf = true)
    {
        if (!_loaded)
            return;
        if (_res is not null)
            GiveBack(_resName!);
        (_res, _loaded) = (null, false);
        if (ntf)
            OnResChange(null);
    }

    /// <summary>Whether it shows a picture, or will once it is active.</summary>
    internal bool HasPicture() => _loaded ? _res is not null : !string.IsNullOrEmpty(_resName) && Exists(_resName);

    protected abstract T? Take(string name);

    protected abstract void GiveBack(string name);

    protected abstract bool Exists(string name);

    protected virtual void OnResChange(T? res) { }

    /// <summary>Without a name, the control keeps the picture from its template.</summary>
    protected override void HookEnable() => Load(ntf: !string.IsNullOrEmpty(_resName));

    protected override void HookDisable() => Unload(ntf: !string.IsNullOrEmpty(_resName));
}
