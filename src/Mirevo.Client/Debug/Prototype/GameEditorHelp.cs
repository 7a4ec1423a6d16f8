/*
 * Builds the cells, heroes and scenery which ChessTableControl places. Cells and heroes come back
 * without a table or position in the game's terms, so the caller has to run their Install before
 * using them.
 */
namespace Mirevo.Client.Debug;

/// <summary>Makes what the trial battle consists of.</summary>
static class GameEditorHelp
{
    const string Lit = "Character/Character_Fresnel_emission";
    const float Rim = .48f, Thickness = .05f;

    /// <summary>
    /// Index 0 is dark and 1 is light. The cells share these two meshes, but each gets a material
    /// of its own.
    /// </summary>
    static readonly Mesh[] _tiles = [Tile(new ByteColor(140, 107, 77)), Tile(new ByteColor(199, 168, 120))];

    /// <param name="isLight">Of two colours.</param>
    public static ChessElement CreatChessElement(Node parent, Vector3 place, bool isLight)
    {
        var node = new Node("cell", parent) { LocalPosition = place };
        node.Add<MeshFilter>().SharedMesh = _tiles[isLight ? 1 : 0];
        node.Add<MeshRenderer>().SharedMaterial = new Material(ShaderLab.Find(Lit)!);
        // A tile is .96 wide, its collider a full 1, so a press into the gap between two tiles
        // still hits a cell.
        node.Add<BoxCollider>().Size = new Vector3(1, Thickness, 1);
        return node.Add<ChessElement>();
    }

    /// <returns>Null if there is no such hero, which is reported.</returns>
    public static HeroControl? CreatHero(string id)
    {
        if (RoleModelShowDebugPanel.CreatHero(id) is { } figure)
            return figure.Add<HeroControl>();
        Log.Error("不存在英雄角色" + id);
        return null;
    }

    /// <summary>Puts a piece of scenery somewhere.</summary>
    public static void CreatSceneSkin(string name, Node parent, Vector3 place) =>
        ResourceManagerExt.LoadAndInstantiate("Scene/Templates/" + name, parent)?.LocalPosition = place;

    /// <summary>
    /// A flat square around the origin, facing up; its two triangles share the diagonal between
    /// corners 0 and 2.
    /// </summary>
    static Mesh Tile(ByteColor color) => new()
    {
        Name = "tile",
        Positions = [new(-Rim, 0, -Rim), new(-Rim, 0, Rim), new(Rim, 0, Rim), new(Rim, 0, -Rim)],
        Normals = [Vector3.UnitY, Vector3.UnitY, Vector3.UnitY, Vector3.UnitY],
        Colors = [color, color, color, color],
        Triangles = [0, 1, 2, 0, 2, 3],
    };
}
