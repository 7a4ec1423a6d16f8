namespace Mirevo.Engine;

/// <summary>Makes a board or backdrop of nodes from its recipe: scenery that never moves, its sun, its air and the place of a camera.</summary>
public static class SceneTemplate
{
    public static Node Build(ModelRecipe recipe, string name)
    {
        var root = new Node(name, null, inGame: false);
        var scenery = new Node("scenery", root, inGame: false);
        scenery.Add<MeshFilter>().SharedMesh = recipe.BuildMesh();
        var renderer = scenery.Add<MeshRenderer>();
        (renderer.SharedMaterial, renderer.IsScenery) = (FigureTemplate.Material, true);

        var air = root.Add<SceneAir>();
        foreach (var (key, line) in recipe.Values)
        {
            if (key == "camera") AddCamera(root, line);
            else if (key == "sun") AddSun(root, line);
            else if (line[0] == "glow") AddGlow(root, line);
            else air.Read(line);
        }
        return root;
    }

    /// <summary>"camera x y z  x y z  angle": place, target, view angle. Switched off: it only says how the scene wants to be seen.</summary>
    static void AddCamera(Node root, RecipeLine line)
    {
        var node = new Node("camera", root, inGame: false) { LocalPosition = line.Vector(1) };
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

    /// <summary>"glow name x y z colour radius strength".</summary>
    static void AddGlow(Node root, RecipeLine line)
    {
        var glow = new Node("glow_" + line[1], root, inGame: false) { LocalPosition = line.Vector(2) }.Add<Glow>();
        try { (glow.Color, glow.Radius) = (Palette.Of(line[5]).WithAlpha(line.Number(7)), line.Number(6)); }
        catch (KeyNotFoundException fault) { throw line.Fault(fault.Message); }
    }
}
