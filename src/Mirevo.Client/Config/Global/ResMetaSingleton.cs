using System.Text;

namespace Mirevo.Client.Config;

/// <summary>
/// Settings from a packaged file or its newer copy. Members missing from the file keep their values. Reloaded whenever files
/// have changed, into the same object.
/// </summary>
[ResMetaSingleton]
public abstract class ResMetaSingleton<T> where T : ResMetaSingleton<T>, new()
{
    static readonly bool AutoCreate = AutoCreateSingletonAttribute.Check<T>();
    static readonly string Key = typeof(T).GetFirstAttr<ResourceConfigAttribute>()?.ResKey ?? "";
    static T? _instance;

    /// <summary>Null if it doesn't exist and the class isn't marked with <see cref="AutoCreateSingletonAttribute"/>.</summary>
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
            Log.Error($"Can't read the settings '{Key}', so they keep their values. Check the file below content/ or install the game again.");
        OnReload();
    }

    /// <summary>Called after every load.</summary>
    protected virtual void OnReload() { }
}
