namespace Mirevo.Client.Assets;

/// <summary>Loads a packaged scene in a later frame.</summary>
public sealed class SceneLoad(Bundle? bundle, string name, SceneMode mode) : LoadOperation
{
    /// <summary>Loaded immediately, because the bundle may be unloaded before the scene is activated.</summary>
    readonly Node? _template = bundle?.Load<Node>(name);

    /// <summary>False keeps the scene inactive until this is set to true.</summary>
    public bool AllowActivation { get; set; } = true;

    /// <summary>Null if the bundle doesn't contain the scene.</summary>
    public Node? Scene { get; private set; }

    protected override bool IsReady => AllowActivation;

    protected override void Finish() => Scene = Scenes.Load(_template, mode);
}
