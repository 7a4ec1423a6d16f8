namespace Mirevo.Engine.Tests;

public class ModelRecipeTests
{
    const string Head = "model toy\nbone arm root 1 2 3\n";

    [Theory]
    [InlineData("box arm sand 0 0 0  1 1 1", "#E9D3A6")]
    [InlineData("box arm leaf 0 0 0  1 1 1\ntint leaf coral", "#F2554F")] // a tint below reaches the shapes above
    [InlineData("tint leaf leaf-1\nbox arm leaf 0 0 0  1 1 1", "#4AA256")] // inside its own tint a name means the palette's
    [InlineData("use kit with cloth coral", "#F2554F")]
    [InlineData("use outer with skin leaf", "#5CCB6B")] // with inside with
    [InlineData("box arm #102030+1 0 0 0  1 1 1", "#45515E")]
    public void ColorsAreFoundThroughTheirNames(string lines, string color)
    {
        var mesh = Read(lines).BuildMesh(Detail.Light);
        _ = Color.TryParse(color, out var wanted);
        foreach (var seen in mesh.Colors)
            Assert.True(Math.Abs(seen.R - 255 * wanted.R) < 1.5f && Math.Abs(seen.G - 255 * wanted.G) < 1.5f
                && Math.Abs(seen.B - 255 * wanted.B) < 1.5f, $"{seen} is not {color}");
    }

    [Theory]
    [InlineData("box arm sand .5 0 0  .2 .2 .2", 1.5f, 2, 3)]
    [InlineData("box arm sand .5 0 0  .2 .2 .2  mirror", 1, 2, 3)] // one on each side of the bone
    [InlineData("put kit arm 0 1 0  size 2", 1, 3, 3)]
    [InlineData("put pair arm 4 0 0  turn 0 20 0", 5, 2, 3)] // on each side of the kit's own middle
    [InlineData("put kit arm 0 0 0  turn 0 90 0", 1, 2, 3)]
    [InlineData("bone arm root 5 0 0\nbox arm sand 0 0 0  .2 .2 .2", 5, 0, 3 - 3)] // given again, a bone moves
    public void ShapesLandWhereTheyBelong(string lines, float x, float y, float z)
        => Assert.Equal(new Vector3(x, y, z), Read(lines).BuildMesh(Detail.Light).Bounds.Center, new Near());

    [Theory]
    [InlineData("ball arm sand 0 0 0  .2 .3 .2")]
    [InlineData("box arm sand .4 0 0  1 1 1  bevel .1  mirror  turn 10 20 30")]
    [InlineData("lathe arm sand 0 0 0  .3,0 .2,.5")]
    [InlineData("tube arm sand 0 0 0  0,0,0,.1 0,.5,0,.1 .3,.8,0,0  mirror")]
    [InlineData("plate arm sand 0 0 0  .1  0,0 .4,0 .4,.4 0,.4")]
    [InlineData("rod arm sand 0 0 0  0 1 0  .1 .05")]
    public void ClosedShapesFaceOutwards(string line)
    {
        foreach (var detail in Enum.GetValues<Detail>())
        {
            var mesh = Read(line).BuildMesh(detail);
            var (triangles, places) = (mesh.Triangles, mesh.Positions);
            var volume = 0f;
            for (var i = 0; i < triangles.Length; i += 3)
                volume += Vector3.Dot(places[triangles[i]], Vector3.Cross(places[triangles[i + 1]], places[triangles[i + 2]])) / 6;
            Assert.True(volume > 0, $"{detail}: {volume}");
        }
    }

    /// <summary>A zigzag around a robe would stick out of it.</summary>
    [Fact]
    public void AWaveOnAConeStaysOnIt()
    {
        foreach (var place in Read("lathe arm sand 0 0 0  .3,0 .2,.1  sides 12  wave .05  open").BuildMesh(Detail.High).Positions)
        {
            var (x, height, z) = (place.X - 1, place.Y - 2, place.Z - 3);
            Assert.Equal(.3f - height, MathF.Sqrt(x * x + z * z), 1e-4f);
        }
    }

    /// <summary>Outlines grow apart from no edge, or they would show gaps there.</summary>
    [Theory]
    [InlineData("ball arm sand 0 0 0  .3 .3 .3", .9f, 1)]
    [InlineData("box arm sand 0 0 0  .4 .4 .4", .5f, .6f)] // a cube's corners look along its diagonals, its faces don't
    public void BentThingsLookRoundAndEdgesStay(string line, float least, float most)
    {
        var mesh = Read(line).BuildMesh(Detail.High);
        for (var i = 0; i < mesh.VertexCount; i++)
        {
            var away = Vector3.Normalize(mesh.Positions[i] - new Vector3(1, 2, 3));
            Assert.InRange(Vector3.Dot(Vector3.Normalize(mesh.Normals[i]), away), least, most + .01f);
            Assert.InRange(Vector3.Dot(mesh.Outwards[i], away), .95f, 1.01f);
        }
    }

    [Theory]
    [InlineData("boxx arm sand 0 0 0", "toy.model(3): unknown word 'boxx'")]
    [InlineData("\nbox leg sand 0 0 0  1 1 1", "toy.model(4): unknown bone 'leg'")]
    [InlineData("box arm puce 0 0 0  1 1 1", "toy.model(3): there is no colour 'puce'")]
    [InlineData("box arm sand 0 0 0  1 1", "toy.model(3): something is missing after '1'")]
    [InlineData("box arm sand 0 0 x  1 1 1", "toy.model(3): 'x' is no number")]
    [InlineData("use circle", "kit/circle.model(1): kits use each other in a circle")]
    [InlineData("use nothing", "toy.model(3): models/nothing.model is missing")]
    [InlineData("same skill skill01", "toy.model(3): clip skill is the same as skill01, which is missing")]
    [InlineData("clip run 1\n arm rx 0:0 .5", "toy.model(4): '.5' is no time:value")]
    public void FaultsNameTheirPlace(string lines, string message)
        => Assert.Equal(message, Assert.Throws<RecipeException>(() => Read(lines).BuildMesh(Detail.Light)).Message);

    [Fact]
    public void LaterClipsWinAndSecondNamesGiveWay()
    {
        var model = Read("clip run 1 loop\nclip run 2\nsame walk run\nsame stand run\nclip stand 3");
        Assert.Equal((2f, false, 2f, 3f),
            (model.Clips["run"].Length, model.Clips["run"].Loops, model.Clips["walk"].Length, model.Clips["stand"].Length));
    }

    static ModelRecipe Read(string lines) => ModelRecipe.Read(new TextSource(
        ("toy.model", Head + lines),
        ("kit/kit.model", "bone tail root 0 0 0\nbox arm cloth 0 0 0  .2 .2 .2\ntint cloth sand"),
        ("kit/outer.model", "use kit with cloth skin"),
        ("kit/pair.model", "box arm sand .5 0 0  .2 .2 .2  mirror"),
        ("kit/circle.model", "use circle")), "toy.model");

    sealed class Near : IEqualityComparer<Vector3>
    {
        public bool Equals(Vector3 a, Vector3 b) => Vector3.Distance(a, b) < 1e-4f;
        public int GetHashCode(Vector3 vector) => 0;
    }
}
