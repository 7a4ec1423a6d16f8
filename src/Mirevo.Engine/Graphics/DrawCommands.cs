namespace Mirevo.Engine;

/// <summary>Solid things that are drawn once more, each in a material that isn't its own.</summary>
public sealed class DrawCommands
{
    readonly List<Step> _steps = [];
    readonly DrawView _view = new();

    /// <summary>Everything below a node, whatever is put there later.</summary>
    sealed class Step(Node root, Material material)
    {
        readonly List<Renderer> _renderers = [];
        uint? _knownTree;

        public List<Renderer> Renderers
        {
            get
            {
                if (_knownTree == root.TreeVersion)
                    return _renderers;
                _knownTree = root.TreeVersion;
                _renderers.Clear();
                root.GetAllBelow(_renderers, includeInactive: true);
                _renderers.RemoveAll(static renderer => renderer.Queue >= Shader.SeeThrough);
                return _renderers;
            }
        }

        public void Run(DrawView view)
        {
            if (material.IsDestroyed)
                return;
            view.Replacement = material;
            foreach (var renderer in Renderers)
                if (renderer.IsActive)
                    renderer.Draw(view);
        }
    }

    public void Clear() => _steps.Clear();

    public void Draw(Node root, Material material) => _steps.Add(new Step(root, material));

    /// <summary>Draws into the target in use.</summary>
    /// <param name="camera">Whose eyes it is seen through.</param>
    public void Run(Camera camera)
    {
        if (!Gpu.IsOpen)
            return;
        _view.Begin(camera, Screen.Width, Screen.Height, camera.Matrix, RenderSettings.Lighting);
        foreach (var step in _steps)
            step.Run(_view);
    }

    /// <summary>Around all of it, in shares of a camera's picture. Empty when there is nothing to see.</summary>
    public Rect PlaceIn(Camera camera)
    {
        var (low, high) = (Vector2.One, Vector2.Zero);
        foreach (var step in _steps)
            foreach (var renderer in step.Renderers)
            {
                if (!renderer.IsActive)
                    continue;
                var bounds = renderer.Bounds;
                for (var corner = 0; corner < 8; corner++)
                {
                    var side = new Vector3(corner & 1, corner >> 1 & 1, corner >> 2) * 2 - Vector3.One;
                    var place = camera.WorldToScreen(bounds.Center + bounds.Extents * side);
                    if (place.Z <= 0)
                        return new Rect(0, 0, 1, 1); // it reaches behind the camera
                    var share = new Vector2(place.X, place.Y) / camera.PixelSize;
                    (low, high) = (Vector2.Min(low, share), Vector2.Max(high, share));
                }
            }
        (low, high) = (Vector2.Max(low, Vector2.Zero), Vector2.Min(high, Vector2.One));
        return high.X > low.X && high.Y > low.Y ? Rect.Between(low, high) : default;
    }
}
