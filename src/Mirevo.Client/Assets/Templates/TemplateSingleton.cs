using System.Collections;

namespace Mirevo.Client.Assets;

/// <summary>A singleton created from a template. Every window is one.</summary>
public abstract class TemplateSingleton<T> : TemplateInstance<T> where T : TemplateSingleton<T>
{
    static readonly SingletonSlot<T> _slot = new(CreateInstance, DestroyInstance);

    /// <summary>
    /// Null if it doesn't exist and the class isn't marked with <see cref="AutoCreateSingletonAttribute"/>, or has no template.
    /// </summary>
    public static T Instance => HasInstance ? _slot.Value! : _slot.Create();

    public static bool HasInstance => _slot.Value != null;

    public static void CreateInstance() => CreateInstance(ResKey, UseBundle);

    public static void CreateInstance(Node parent) => CreateInstance(ResKey, UseBundle, parent);

    public static void CreateInstance(Node parent, Vector3 pos, Vector3 scale, Quaternion rot) =>
        CreateInstance(ResKey, UseBundle, parent, pos, scale, rot);

    public static void CreateInstance(string? resKey, bool useBundle) =>
        CreateInstance(resKey, useBundle, TemplateSingletonRoot.Instance.Root);

    public static void CreateInstance(string? resKey, bool useBundle, Node parent) =>
        CreateInstance(resKey, useBundle, parent, Vector3.Zero, Vector3.One, Quaternion.Identity);

    public static void CreateInstance(string? resKey, bool useBundle, Node parent, Vector3 pos, Vector3 scale, Quaternion rot)
    {
        if (!HasInstance)
            Create(resKey, useBundle, parent, pos, scale, rot);
    }

    /// <param name="defResKey">Used if the first template is missing.</param>
    public static void CreateInstance(string? resKey, string? defResKey, bool useBundle)
    {
        CreateInstance(resKey, useBundle);
        CreateInstance(defResKey, useBundle);
    }

    /// <summary>Destroys it immediately, including all clean-up.</summary>
    public static void DestroyInstance()
    {
        if (HasInstance)
            _slot.Value!.Node.DestroyNow();
    }

    /// <summary>Waits until it has closed. Continues immediately if it isn't open.</summary>
    public static IEnumerator Closing()
    {
        while (HasInstance)
            yield return null;
    }

    /// <summary>Loads the template in advance, so that the window opens without delay.</summary>
    public static void PreLoadRes()
    {
        if (UseBundle)
            EngineResLoader.LoadAsset(ResKey);
        else
            BuiltInContent.Load<Node>(ResKey ?? "");
    }

    protected virtual void Initialize() { }

    protected virtual void Uninitialize() { }

    protected override void BeforeTemplateWake()
    {
        base.BeforeTemplateWake();
        if (HasInstance)
        {
            this.DestroyNow();
            return;
        }
        Node.Name = Node.Name.Replace("(Clone)", "");
        TemplateSingletonTable.AddSingleton(this);
        _slot.Fill((T)this);
        Initialize();
    }

    protected override void AfterTemplateDestroy()
    {
        if (ReferenceEquals(_slot.Value, this))
        {
            Uninitialize();
            TemplateSingletonTable.RemoveSingleton(this);
            _slot.Clear();
        }
        base.AfterTemplateDestroy();
    }
}
