namespace Mirevo.Engine.Tests;

[Collection(nameof(Game))]
public class FigureTests
{
    const int MostHeroTriangles = 1250, MostBones = 24;

    static readonly FolderSource _art = new(Path.Combine(Repository.Root, "content", "art"));
    static readonly string[] _pieceClips = ["idle", "run", "attack01", "skill01", "death", "victory", "born", "jump", "dizzy"];
    static readonly string[] _avatarClips = ["idle", "walk", "relax", "provoke", "cheer", "victory", "fail", "suffer", "attack01", "born"];
    static readonly string[] _sockets = ["m_buff", "e_head", "e_spine", "e_w_01"];

    public static TheoryData<string> Names => [.. _art.List("models", ".model").Select(path => Path.GetFileNameWithoutExtension(path))];

    /// <summary>Every figure is built in all forms, packed, copied into the game and moved through all its clips.</summary>
    [Theory, MemberData(nameof(Names))]
    public void EveryFigureIsCompleteAndMoves(string name)
    {
        using var game = new Game();
        for (var star = 1; star <= 3; star++)
        {
            var recipe = ModelRecipe.Read(_art, $"models/{name}.model", star);
            Assert.Equal(name, recipe.Name);
            Assert.Empty((name[0] == 'p' ? _avatarClips : _pieceClips).Except(recipe.Clips.Keys));
            Assert.Empty(_sockets.Except(recipe.Sockets.Keys));
            Assert.InRange(recipe.Bones.Count, 1, MostBones);

            var figure = FigureTemplate.Build(recipe, name).Copy();
            var skin = figure.GetBelow<SkinRenderer>()!;
            skin.SharedMesh = MeshFile.Read(MeshFile.Write(skin.SharedMesh!), name);
            if (name[0] == 'h' && star == 1)
                Assert.InRange(skin.SharedMesh.FormFor(Detail.Light).Triangles.Length / 3, 100, MostHeroTriangles);
            Assert.InRange(skin.SharedMesh.Bounds.Min.Y, -.03f, .1f);
            foreach (var detail in Enum.GetValues<Detail>())
                AssertHullsHold(skin.SharedMesh.FormFor(detail), skin.SharedMesh.Hulls);

            var animator = figure.Get<Animator>()!;
            animator.Graph = GraphFile.Read(GraphFile.Write(animator.Graph!), name);
            foreach (var state in animator.Graph.States)
            {
                animator.Play(state.Hash);
                for (var step = 0; step < 5; step++)
                {
                    animator.Advance(.15f);
                    foreach (var bone in skin.Bones)
                        Assert.True(float.IsFinite(bone.Position.LengthSquared()), $"{state.Name}, {bone.Name}");
                }
            }
        }
    }

    /// <summary>What stands out of them would be cut off.</summary>
    static void AssertHullsHold(Mesh mesh, BoneHull[] hulls)
    {
        for (var i = 0; i < mesh.VertexCount; i++)
        {
            var bone = (int)mesh.Bones[i];
            var (hull, point) = (hulls[bone], Vector3.Transform(mesh.Positions[i], mesh.BindPoses[bone]));
            var line = hull.To - hull.From;
            var share = line == default ? 0 : Math.Clamp(Vector3.Dot(point - hull.From, line) / line.LengthSquared(), 0, 1);
            Assert.InRange(Vector3.Distance(point, hull.From + share * line), 0, hull.Radius);
        }
    }

    [Fact]
    public void AStruckFigureGivesWayForAMoment()
    {
        using var game = new Game();
        var figure = new Node("figure") { Position = new Vector3(3, 0, 2) }.Add<SkinRenderer>();
        var head = figure.Node.Position + Vector3.UnitY;
        figure.Jolt(new Vector3(.2f, 0, 0), squash: .2f, flash: 1, seconds: .3f);
        var struck = Vector3.Transform(head, figure.Sway);
        Assert.True(struck.X > head.X + .1f && struck.Y < .9f, $"{struck}");
        Assert.Equal(new Vector3(3, 0, 2), figure.Node.Position);
        game.Run(30);
        Assert.True(figure.Sway.IsIdentity);
    }

    public static TheoryData<string> Boards => [.. _art.List("scenes", ".scene").Select(path => Path.GetFileNameWithoutExtension(path))
        .Where(static name => name.StartsWith("Scene_", StringComparison.Ordinal))];

    /// <summary>Boards and their lobbies.</summary>
    [Theory, MemberData(nameof(Boards))]
    public void EverySceneBringsItsLight(string name)
    {
        using var game = new Game();
        var scene = SceneTemplate.Build(ModelRecipe.Read(_art, $"scenes/{name}.scene"), name).Copy();

        Assert.NotNull(Light.Sun);
        Assert.False(scene.Find("camera")!.Get<Camera>()!.Enabled);
        Assert.InRange(scene.GetBelow<MeshFilter>()!.SharedMesh!.FormFor(Detail.Light).Triangles.Length / 3, 1000, 6000);
        Assert.NotEqual(default, RenderSettings.SkyColors.At(0) with { A = 0 });
    }

    /// <summary>Lanterns float, each with its light, and the figures on the table breathe.</summary>
    [Fact]
    public void TheLobbyIsAlive()
    {
        using var game = new Game();
        var scene = SceneTemplate.Build(ModelRecipe.Read(_art, "scenes/Scene_3_0_Hall.scene"), "lobby").Copy();
        Node[] moving = [scene.GetAllBelow<Glow>().First(glow => glow.Node.Name == "glow_l1").Node,
            .. scene.GetAllBelow<SkinRenderer>().Select(skin => skin.Bones[^1])];
        Assert.True(moving.Length > 2);
        game.Run();
        var before = Array.ConvertAll(moving, node => node.Matrix);
        game.Run(30);
        Assert.DoesNotContain(moving.Zip(before), pair => pair.First.Matrix == pair.Second);
    }
}
