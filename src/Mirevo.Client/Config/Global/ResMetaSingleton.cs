using System.Text;

namespace Mirevo.Client.Config;

/// <summary>
/// Settings out of a packaged file, or its newer copy. Members that the file does not name keep their values. Read again whenever files
/// have changed: whoever holds the object sees the new values.
/// </summary>
[ResMetaSingleton]
public abstract class ResMetaSingleton<T> where T : ResMetaSingleton<T>, new()
{
    static readonly bool AutoCreate = AutoCreateSingletonAttribute.Check<T>();
    static readonly string Key = typeof(T).GetFirstAttr<ResourceConfigAttribute>()?.ResKey ?? "";
    static T? _instance;

    /// <summary>Null when none lives and the class is not marked for automatic creation.</summary>
    public static T Instance => _instance ?? (AutoCreate ? CreateInstance() : null!);

    public static bool HasInstance => _instance != null;

    public static T CreateInstance()
    {
        if (_instance == null)
        {
            _instance = new T();
            _instance.Initialize();
        }
        return _instance;
    }

    public static void DestroyInstance()
    {
        _instance?.Uninitialize();
        _instance = null;
    }

    public static implicit operator bool(ResMetaSingleton<T>? settings) => settings is not null;

    public virtual void Initialize()
    {
        ResUtility.ResUpdateCallback += Reload;
        Reload();
    }

    public virtual void Uninitialize() => ResUtility.ResUpdateCallback -= Reload;

    public void Reload()
    {
        var text = ResUtility.ReadAssestBytes(Key) is { } bytes ? Encoding.UTF8.GetString(Utility.SelfXorCrypt(bytes, Utility.ScramblerStep)!) : "";
        if (!RecordJson.ReadOver(text, this))
            Log.Error($"The settings '{Key}' can't be read and stay as they were.");
        OnReload();
    }

    /// <summary>After every load.</summary>
    protected virtual void OnReload() { }
}
