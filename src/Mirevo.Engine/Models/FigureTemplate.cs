namespace Mirevo.Engine;

/// <summary>
/// Makes a figure of nodes from its recipe: a body with one mesh, a node for each bone and each socket, and the animator
/// that moves them. The result stands outside the game: copy it.
/// </summary>
public static class FigureTemplate
{
    static Material? _material;

    /// <summary>Shared by all figures that nobody has changed.</summary>
    public static Material Material => _material ??= new Material(ShaderList.Figure);

    /// <param name="name">Carries the star level for those who read it.</param>
    public static Node Build(ModelRecipe recipe, string name)
    {
        var root = new Node(name, null, inGame: false);
        BuildBody(recipe, "body", root, ModelParts.All).LocalScale = new Vector3(recipe.Size);
        AddClips(root, recipe);
        return root;
    }

    /// <summary>The same with a node of its own around it, so that code can place it without disturbing its clips.</summary>
    /// <param name="inner">Name of the node with the animator.</param>
    public static Node BuildWrapped(ModelRecipe recipe, string name, string inner)
    {
        var root = new Node(name, null, inGame: false);
        Build(recipe, inner).SetParent(root, keepWorld: false);
        return root;
    }

    /// <summary>Nodes for all bones and sockets, with the mesh that hangs on them.</summary>
    internal static Node BuildBody(ModelRecipe recipe, string name, Node parent, ModelParts which)
    {
        var body = new Node(name, parent, inGame: false);
        var bones = new Node[recipe.Bones.Count];
        for (var i = 0; i < bones.Length; i++)
        {
            var bone = recipe.Bones[i];
            bones[i] = new Node(bone.Name, bone.Parent < 0 ? body : bones[bone.Parent], inGame: false) { LocalPosition = bone.Place };
        }
        foreach (var socket in recipe.Sockets.Values)
        {
            var bone = recipe.BoneIndex(socket.Bone) is var index and >= 0 ? bones[index] : bones[0];
            _ = new Node(socket.Name, bone, inGame: false) { LocalPosition = socket.Place };
        }

        var skin = body.Add<SkinRenderer>();
        (skin.SharedMesh, skin.Bones, skin.RootBone, skin.SharedMaterial) = (recipe.BuildMesh(which), bones, bones[0], Material);
        return body;
    }

    internal static void AddClips(Node node, ModelRecipe recipe)
    {
        if (recipe.Clips.Count > 0)
            node.Add<Animator>().Graph = new FigureGraph(recipe.Name, [.. recipe.Clips.Values]);
    }
}
