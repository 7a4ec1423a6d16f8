namespace Mirevo.Client.Assets;

/// <summary>Unloads a scene in the next frame.</summary>
public sealed class SceneUnload(string name) : LoadOperation
{
    protected override void Finish() => Scenes.Unload(name);
}
