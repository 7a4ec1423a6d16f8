namespace Mirevo.Desktop;

/// <summary>A board, and flat things to put on it, for samples of effects.</summary>
static class SampleStage
{
    public static void Table(Action<Node>? equipCamera = null)
    {
        var scene = SceneShow.Build(Sources.Scene("Scene_3_0")!);
        var camera = scene.Find("camera")!;
        camera.Position = new Vector3(0, 8.2f, -10);
        camera.LookAt(new Vector3(0, .5f, 0));
        camera.Get<Camera>()!.ViewAngle = 26;
        equipCamera?.Invoke(camera);
    }

    /// <summary>Something flat. It stands upright, or lies on the ground.</summary>
    public static T Add<T>(Vector3 place, float size, Material material, bool lies = false) where T : Component, new()
    {
        var node = new Node(typeof(T).Name) { Position = place, Angles = new Vector3(lies ? 90 : 0, 0, 0), LocalScale = new Vector3(size) };
        node.SetActive(false); // until its user has filled it in
        node.Add<MeshFilter>();
        node.Add<MeshRenderer>().SharedMaterial = material;
        return node.Add<T>();
    }

    public static Material Plain(Texture? texture = null, string color = "paper", float alpha = 1)
    {
        var material = new Material(Shader.Find("Sprites/Default")!) { Texture = texture };
        material.Set("_Color", Palette.Of(color).WithAlpha(alpha));
        return material;
    }

    /// <summary>Four by two tiles of different colours, with a dot that wanders.</summary>
    public static Texture Tiles()
    {
        const int Tile = 32, Columns = 4, Rows = 2;
        string[] colors = ["coral", "amber", "lantern", "leaf", "tide", "sky", "plum", "mist"];
        var picture = new Picture(Columns * Tile, Rows * Tile);
        for (var y = 0; y < picture.Height; y++)
            for (var x = 0; x < picture.Width; x++)
            {
                var tile = (Rows - 1 - y / Tile) * Columns + x / Tile;
                var isDot = Vector2.Distance(new Vector2(x % Tile, y % Tile), new Vector2(6 + 2.8f * tile, 16)) < 5;
                picture.Pixels[y * picture.Width + x] = isDot ? ByteColor.White : Palette.Of(colors[tile]);
            }
        return new Texture(picture, "tiles") { Wrap = TextureWrap.Repeat, Filter = TextureFilter.Nearest };
    }

    /// <summary>For what was added.</summary>
    public static void Begin()
    {
        foreach (var node in Scenes.Roots.ToArray())
            node.SetActive(true);
    }
}
