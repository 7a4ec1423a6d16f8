namespace Mirevo.Client.Render;

/// <summary>A meadow of a backdrop. Its grass bends in the wind.</summary>
public class Meadow : Component
{
    const string Recipe = "grass";
    const float BladeWidth = .07f;

    static readonly PropertyId _bottom = "_BottomColor", _top = "_TopColor";
    static readonly Vector4 _wind = new(.14f, 0, .05f, 1.7f);

    /// <summary>The middle, and how far it reaches to the sides and away from the player.</summary>
    [Authored] Vector3 _place;

    /// <inheritdoc cref="_place"/>
    [Authored] Vector2 _size;

    [Authored] int _blades;
    [Authored] float _height;
    [Authored] Color _foot, _tip;

    Mesh? _ground;
    Material? _colors;

    /// <summary>"grass x y z  width depth  blades height  foot tip" in a scene's recipe.</summary>
    public static void Sow(Node scene, ModelRecipe recipe)
    {
        if (!recipe.Values.TryGetValue(Recipe, out var line))
            return;
        var meadow = scene.Add<Meadow>();
        (meadow._place, meadow._size) = (line.Vector(1) * recipe.Size, new Vector2(line.Number(4), line.Number(5)) * recipe.Size);
        (meadow._blades, meadow._height) = (line.Whole(6), line.Number(7) * recipe.Size);
        (meadow._foot, meadow._tip) = (Palette.Of(line[8]), Palette.Of(line[9]));
    }

    protected override void HookStart()
    {
        var random = new Random(_blades); // always the same meadow
        _ground = new Mesh { Positions = [.. Enumerable.Range(0, _blades).Select(_ => _place + new Vector3(
            (random.NextSingle() - .5f) * _size.X, 0, (random.NextSingle() - .5f) * _size.Y))] };
        _colors = new Material(ShaderLab.Find("Scene/Grass")!);
        _colors.Set(_bottom, _foot);
        _colors.Set(_top, _tip);
        var grass = new Node(Recipe, Node);
        var ground = new Node("ground", grass);
        (ground.Add<MeshFilter>().SharedMesh, ground.Add<MeshRenderer>().SharedMaterial) = (_ground, _colors);
        grass.SetActive(false);
        var blades = grass.Add<SceneGrass1>();
        (blades.OriginMeshFilter, blades.OriginMeshRenderer) = (ground.Get<MeshFilter>()!, ground.Get<MeshRenderer>()!);
        (blades.Height, blades.Width, blades.Wind) = (_height, BladeWidth, _wind);
        grass.SetActive(true);
    }

    protected override void HookFreed()
    {
        _ground.DestroyNow();
        _colors.DestroyNow();
    }
}
