namespace Mirevo.Desktop;

/// <summary>A scene with its own camera.</summary>
static class SceneShow
{
    public static Node Build(Node template)
    {
        var scene = template.Copy();
        if (scene.Find("camera")?.Get<Camera>() is { } camera)
            camera.Enabled = true;
        return scene;
    }

    public static Node Add(string figure, Vector3 place, float degrees, string? clip = null, float start = 0)
    {
        var node = (Sources.Figure(figure) ?? throw new FileNotFoundException($"There is no figure {figure}.")).Copy();
        (node.Position, node.Angles) = (place, new Vector3(0, degrees, 0));
        if (clip != null)
            node.Get<Animator>()!.Play(clip, start);
        return node;
    }
}
