namespace Mirevo.Client.Assets;

/// <summary>Brings a packaged scene into the game in a later frame.</summary>
public sealed class SceneLoad(Bundle? bundle, string name, SceneMode mode) : LoadOperation
{
    /// <summary>Taken at once: the bundle may be gone when the scene is let in.</summary>
    readonly Node? template = bundle?.Load<Node>(name);

    /// <summary>False holds the scene back until somebody allows it.</summary>
    public bool AllowActivation { get; set; } = true;

    /// <summary>Null when the bundle holds no such scene.</summary>
    public Node? Scene { get; private set; }

    protected override bool IsReady => AllowActivation;

    protected override void Finish() => Scene = Scenes.Load(template, mode);
}
