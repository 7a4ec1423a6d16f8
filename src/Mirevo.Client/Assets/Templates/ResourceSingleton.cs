namespace Mirevo.Client.Assets;

/// <summary>A singleton loaded from an asset that sets its public fields.</summary>
public abstract class ResourceSingleton<T> : EngineObject where T : ResourceSingleton<T>, new()
{
    static readonly bool AutoCreate = AutoCreateSingletonAttribute.Check<T>();
    static readonly ResourceConfigAttribute? config = typeof(T).GetFirstAttr<ResourceConfigAttribute>();
    static readonly Action end = DestroyInstance;
    static T? _instance;

    /// <summary>Null if it doesn't exist and the class isn't marked with <see cref="AutoCreateSingletonAttribute"/>, or has no asset.</summary>
    public static T Instance
    {
        get
        {
            if (AutoCreate && !HasInstance)
                CreateInstance();
            return _instance!;
        }
    }

    public static bool HasInstance => _instance != null;

    static string Key => config?.ResKey ?? "";

    static bool UseBundle => config?.UseBundle ?? false;

    public static void CreateInstance()
    {
        if (HasInstance)
            return;
        var asset = UseBundle ? EngineResLoader.LoadAsset<TextAsset>(Key) : BuiltInContent.Load<TextAsset>(Key);
        if (asset != null)
            Begin(asset.Text);
    }

    public static void DestroyInstance()
    {
        if (!HasInstance)
            return;
        _instance!.Uninitialize();
        if (UseBundle && EngineResLoader.HasInstance)
            EngineResLoader.UnloadAsset(Key);
        _instance = null;
        Singletons.Remove(end);
    }

    protected static void Begin(string settings)
    {
        _instance = new T { Name = Key };
        Singletons.Add(end);
        if (!RecordJson.ReadOver(settings, _instance))
            Log.Error($"The settings '{Key}' can't be read: build the content again.");
        _instance.Initialize();
    }

    protected virtual void Initialize() { }

    protected virtual void Uninitialize() { }
}
