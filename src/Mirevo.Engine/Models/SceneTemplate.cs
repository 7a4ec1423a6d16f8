namespace Mirevo.Engine;

/// <summary>
/// Makes a board or backdrop of nodes from its recipe: scenery that never moves, what hangs on bones and does, its sun, its air and
/// the place of a camera.
/// </summary>
public static class SceneTemplate
{
    /// <summary>Path of the node with the scene's living figures, if it has any.</summary>
    public const string Company = "world/company";

    public static Node Build(ModelRecipe recipe, string name)
    {
        var root = new Node(name, null, inGame: false);
        var world = new Node("world", root, inGame: false) { LocalScale = new Vector3(recipe.Size) };
        var scenery = new Node("scenery", world, inGame: false);
        scenery.Add<MeshFilter>().SharedMesh = recipe.BuildMesh(ModelParts.Still);
        var renderer = scenery.Add<MeshRenderer>();
        (renderer.SharedMaterial, renderer.IsScenery) = (FigureTemplate.Material, true);
        if (recipe.Bones.Count > 1)
            AddMoving(world, recipe);
        var company = recipe.Figures.Count > 0 ? new Node("company", world, inGame: false) : world;
        foreach (var figure in recipe.Figures)
        {
            var node = FigureTemplate.Build(figure.Recipe, figure.Recipe.Name);
            node.SetParent(company, keepWorld: false);
            (node.LocalPosition, node.LocalAngles, node.LocalScale) =
                (figure.Place, new Vector3(0, figure.Direction, 0), new Vector3(figure.Size));
        }

        var air = root.Add<SceneAir>();
        foreach (var (key, line) in recipe.Values)
        {
            if (key == "camera")
                AddCamera(root, line, recipe.Size);
            else if (key == "sun")
                AddSun(root, line);
            else if (line[0] == "glow")
                AddGlow(world, line, recipe.Clips.Count > 0);
            else
                air.Read(line);
        }
        return root;
    }

    /// <summary>
    /// "camera x y z  x y z  angle": place, target, view angle. Switched off: it only says how the scene wants to be seen.
    /// </summary>
    static void AddCamera(Node root, RecipeLine line, float size)
    {
        var node = new Node("camera", root, inGame: false) { LocalPosition = line.Vector(1) * size };
        node.LocalRotation = Node.Looking(line.Vector(4) - line.Vector(1), Vector3.UnitY);
        var camera = node.Add<Camera>();
        (camera.ViewAngle, camera.Near, camera.Far, camera.Enabled) = (line.Number(7), .3f, 100, false);
    }

    /// <summary>"sun r g b  x y z": colour, and the way towards it.</summary>
    static void AddSun(Node root, RecipeLine line)
    {
        var node = new Node("sun", root, inGame: false) { LocalRotation = Node.Looking(-line.Vector(4), Vector3.UnitY) };
        node.Add<Light>().Color = new Color(line.Number(1), line.Number(2), line.Number(3));
    }

    /// <summary>Lanterns in the wind and the like: bones, moved by the recipe's clips.</summary>
    static void AddMoving(Node world, ModelRecipe recipe)
    {
        var moving = FigureTemplate.BuildBody(recipe, "moving", world, ModelParts.Moving);
        var skin = moving.Get<SkinRenderer>()!;
        (skin.CastsShadows, skin.IsScenery) = (false, recipe.Clips.Count == 0);
        FigureTemplate.AddClips(moving, recipe);
    }

    /// <summary>
    /// "glow name x y z colour radius strength", with "flat" at its end for light that lies on the ground. One named like a bone hangs on
    /// it.
    /// </summary>
    static void AddGlow(Node world, RecipeLine line, bool canMove)
    {
        var bone = world.GetAllBelow<SkinRenderer>(includeInactive: true).SelectMany(static skin => skin.Bones)
            .FirstOrDefault(bone => bone.Name == line[1]);
        var glow = new Node("glow_" + line[1], bone ?? world, inGame: false) { LocalPosition = line.Vector(2) }.Add<Glow>();
        (glow.IsScenery, glow.IsFlat) = (bone is null || !canMove, line.Has("flat"));
        try { (glow.Color, glow.Radius) = (Palette.Of(line[5]).WithAlpha(line.Number(7)), line.Number(6)); }
        catch (KeyNotFoundException fault) { throw line.Fault(fault.Message); }
    }
}
