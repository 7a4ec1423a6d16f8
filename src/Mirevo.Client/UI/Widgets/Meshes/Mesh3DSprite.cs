namespace Mirevo.Client.UI;

/// <summary>A bar in the scene whose length shows a value. One end is fixed.</summary>
public class Mesh3DSprite : Component
{
    static readonly PropertyId _color = "_Color", _topColor = "_TopColor", _bottomColor = "_BottomColor";
    static readonly int[] _triangles = [0, 1, 2, 2, 1, 3];

    public EShaderType ShaderType = EShaderType.Mesh3d;

    /// <summary>Defaults to the shader of <see cref="ShaderType"/>.</summary>
    [Optional] public Shader? Shader;

    [Optional] public Sprite? Sprite;

    /// <summary>The colour, or the top colour of a gradient.</summary>
    public Color ImageColor = Color.White;

    public Color BottomColor = Color.White;

    /// <summary>Shared by all sprites with the same texture, colours and shader.</summary>
    [NotAuthored] public Material? Mat;

    /// <summary>Pixels per unit of the scene.</summary>
    public float PixPerUnit = 100;

    /// <summary>In pixels.</summary>
    public Vector2 Size = new(100);

    /// <summary>Higher values are drawn in front.</summary>
    public int RenderQueue = 3000;

    MeshRenderer? _renderer;
    Mesh? _mesh;
    Vector3 _place, _scale;
    float _value = 1;

    public MeshRenderer MeshRenderer => _renderer ??= Node.GetOrAdd<MeshRenderer>();

    string ShaderName => ShaderType switch
    {
        EShaderType.Mesh3d_Lerp => "Sprites/Mesh3D_Lerp",
        EShaderType.Mesh3d_Division => "Sprites/Mesh3D_Division",
        _ => "Sprites/Mesh3D",
    };

    /// <summary>Creates the mesh again. The current position is that of a full bar.</summary>
    /// <param name="mat">Defaults to a shared one.</param>
    public void Create(Material? mat = null)
    {
        (_place, _scale) = (Node.LocalPosition, Node.LocalScale);
        CreateMaterial(mat);
        _mesh.DestroyNow();
        Node.GetOrAdd<MeshFilter>().SharedMesh = _mesh = new Mesh();
        Rebuild();
    }

    public void Rebuild()
    {
        RebuildMaterial();
        RebuildGemotry();
    }

    /// <param name="value">0 to 1.</param>
    /// <param name="isHorizontal">True to keep the left end in place, false for the top end.</param>
    public void SetValue(float value, bool isHorizontal)
    {
        _value = Math.Clamp(value, 0, 1);
        var gone = (1 - _value) / 2 * Size / PixPerUnit;
        Node.LocalScale = isHorizontal ? _scale with { X = _value } : _scale with { Y = _value };
        Node.LocalPosition = _place + (isHorizontal ? new Vector3(-gone.X, 0, 0) : new Vector3(0, gone.Y, 0));
    }

    public float GetValue() => _value;

    protected override void HookWake() => Create();

    protected override void HookDestroy()
    {
        _mesh.DestroyNow();
        (_mesh, Mat) = (null, null);
    }

    void CreateMaterial(Material? mat)
    {
        MeshRenderer.CastsShadows = MeshRenderer.ReceivesShadows = false;
        Shader ??= ShaderLab.Find(ShaderName);
        var key = $"{ImageColor.ToUint32():X8}" + (ShaderType == EShaderType.Mesh3d_Lerp ? $"{BottomColor.ToUint32():X8}" : "");
        Mat = mat ?? SharedSpriteMaterial.GetMaterial(SpriteTextures.Of(Sprite), key, Shader);
        if (Mat != null)
            Mat.Queue = RenderQueue;
    }

    void RebuildMaterial()
    {
        MeshRenderer.SharedMaterial = Mat;
        if (Mat == null)
            return;
        if (ShaderType == EShaderType.Mesh3d_Lerp)
        {
            Mat.Set(_topColor, ImageColor);
            Mat.Set(_bottomColor, BottomColor);
        }
        else
            Mat.Set(_color, ImageColor);
        Mat.Texture = SpriteTextures.Of(Sprite);
    }

    void RebuildGemotry()
    {
        if (_mesh is null)
            return;
        var half = Size / PixPerUnit / 2;
        _mesh.Positions = [new(-half.X, half.Y, 0), new(half, 0), new(-half, 0), new(half.X, -half.Y, 0)];
        _mesh.Uv = [Vector2.UnitY, Vector2.One, Vector2.Zero, Vector2.UnitX];
        _mesh.Triangles = _triangles;
    }
}
