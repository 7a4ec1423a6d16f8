namespace Mirevo.Engine;

/// <summary>A figure or a scene as its recipe describes it.</summary>
public sealed class ModelRecipe
{
    readonly List<ModelBone> _bones = [new("root", -1, default)];

    public string Name { get; internal set; } = "";

    /// <summary>Of the whole figure.</summary>
    public float Size { get; internal set; } = 1;

    /// <summary>Parents before their children; the first is the root.</summary>
    public IReadOnlyList<ModelBone> Bones => _bones;

    public Dictionary<string, ModelSocket> Sockets { get; } = [];
    public Dictionary<string, Clip> Clips { get; } = [];

    /// <summary>What a scene says beside its shapes, such as "sun" or "fog": the line that begins with the word.</summary>
    public Dictionary<string, RecipeLine> Values { get; } = [];

    internal List<ModelFigure> Figures { get; } = [];
    internal Dictionary<string, string> Tints { get; } = [];
    internal Dictionary<int, ModelStar> Stars { get; } = [];
    internal List<ModelPart> Parts { get; } = [];

    /// <param name="files">Has the folders "kit", "models" and "scenes".</param>
    /// <param name="star">Star level of a figure, 1 to 3.</param>
    /// <exception cref="RecipeException">Something in it, or in a kit it uses, is wrong.</exception>
    public static ModelRecipe Read(IFileSource files, string path, int star = 1) => new ModelReader(files).Read(path, star);

    /// <summary>−1 when it has no such bone.</summary>
    public int BoneIndex(string name) => _bones.FindIndex(bone => bone.Name == name);

    /// <summary>Where a bone rests, relative to the figure.</summary>
    public Vector3 RestOf(int bone)
    {
        var place = Vector3.Zero;
        for (; bone >= 0; bone = _bones[bone].Parent)
            place += _bones[bone].Place;
        return place;
    }

    /// <summary>Shapes as one mesh.</summary>
    public Mesh BuildMesh(Detail detail, ModelParts which = ModelParts.All)
    {
        var builder = new MeshBuilder();
        var colors = new ModelColors(Tints);
        var outlined = 0;
        foreach (var part in Parts.Where(part => which == ModelParts.All || part.Bone == _bones[0].Name == (which == ModelParts.Still))
            .OrderBy(static part => part.IsFlat))
        {
            PartBuilder.Add(builder, this, part, colors, detail);
            if (!part.IsFlat)
                outlined = builder.Count;
        }
        var mesh = builder.Build(Name);
        mesh.OutlinedIndices = outlined;
        mesh.BindPoses = [.. _bones.Select((_, index) => Matrix4x4.CreateTranslation(-RestOf(index)))];
        return mesh;
    }

    /// <summary>One mesh that is drawn as finely as the player's machine allows.</summary>
    public Mesh BuildMesh(ModelParts which = ModelParts.All)
    {
        Mesh[] forms = [BuildMesh(Detail.Light, which), BuildMesh(Detail.Middle, which), BuildMesh(Detail.High, which)];
        forms[0].Forms = forms;
        return forms[0];
    }

    /// <summary>The living figures of a scene as they stand, each with its place.</summary>
    public IEnumerable<(Mesh Mesh, Matrix4x4 Place)> BuildFigures(Detail detail) => Figures.Select(figure => (
        figure.Recipe.BuildMesh(detail),
        Matrix4x4.CreateScale(figure.Size) * Matrix4x4.CreateRotationY(figure.Direction / 180 * MathF.PI)
        * Matrix4x4.CreateTranslation(figure.Place)));

    internal void SetBone(string name, string parent, Vector3 place, RecipeLine line)
    {
        if (BoneIndex(name) is var known and >= 0)
            _bones[known] = _bones[known] with { Place = place };
        else if (BoneIndex(parent) is var index and >= 0)
            _bones.Add(new ModelBone(name, index, place));
        else
            throw line.Fault($"unknown bone '{parent}'");
    }
}
