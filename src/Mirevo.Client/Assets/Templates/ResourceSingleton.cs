/*
 * Makes one object per class T by reading the text of its asset over a new instance.
 * CreateInstance loads the text and Begin builds the object; DestroyInstance undoes both. The slot
 * holds the instance and decides whether either has anything to do.
 */
namespace Mirevo.Client.Assets;

/// <summary>A singleton loaded from an asset that sets its public fields.</summary>
public abstract class ResourceSingleton<T> : EngineObject where T : ResourceSingleton<T>, new()
{
    static readonly ResourceConfigAttribute? _config = typeof(T).GetFirstAttr<ResourceConfigAttribute>();
    static readonly SingletonSlot<T> _slot = new(CreateInstance, DestroyInstance);

    /// <summary>
    /// Null if it doesn't exist and the class isn't marked with <see cref="AutoCreateSingletonAttribute"/>, or has no asset.
    /// </summary>
    public static T Instance => HasInstance ? _slot.Value! : _slot.Create();

    public static bool HasInstance => _slot.Value != null;

    static string Key => _config?.ResKey ?? "";

    static bool UseBundle => _config?.UseBundle ?? false;

    public static void CreateInstance()
    {
        if (HasInstance)
            return;
        // A missing asset leaves the slot empty, so a later call tries to load it again.
        var asset = UseBundle ? EngineResLoader.LoadAsset<TextAsset>(Key) : BuiltInContent.Load<TextAsset>(Key);
        if (asset != null)
            Begin(asset.Text);
    }

    public static void DestroyInstance()
    {
        if (!HasInstance)
            return;
        // Runs before the slot is cleared, so an override can still use Instance.
        _slot.Value!.Uninitialize();
        if (UseBundle && EngineResLoader.HasInstance)
            EngineResLoader.UnloadAsset(Key);
        _slot.Clear();
    }

    protected static void Begin(string settings)
    {
        var made = new T { Name = Key };
        // Filled before Initialize, so that code reached from there finds this object through
        // Instance.
        _slot.Fill(made);
        // Unreadable settings are only logged: Initialize still runs and must cope with fields
        // that were not set.
        if (!RecordJson.ReadOver(settings, made))
            Log.Error($"The settings '{Key}' can't be read: build the content again.");
        made.Initialize();
    }

    protected virtual void Initialize() { }

    protected virtual void Uninitialize() { }
}
