namespace Mirevo.Engine.Tests;

[Collection(nameof(Game))]
public class TextTests : IDisposable
{
    /// <summary>Keeps the mesh that the text made.</summary>
    sealed class Spy : MeshModifier
    {
        public UiVertex[] Mesh = [];

        public override void Modify(VertexList mesh) => Mesh = mesh.Vertices.ToArray();
    }

    readonly Game _game = new();

    public void Dispose() => _game.Dispose();

    // Where a text of six or seven units a letter breaks in 100 units: the first characters of its lines.
    [Theory]
    [InlineData("iiii iiii\nii", "0 10")]
    [InlineData("mmmm mmmm mmmm", "0 5 10")]
    [InlineData("mmmm\u00A0mmmm", "0 6")] // the space holds: the word is cut where the room ends
    [InlineData("mmmmmmmmmm", "0 5")]
    [InlineData("棋手棋手棋手棋手", "0 5")]
    [InlineData("棋手棋手棋。棋手", "0 4")] // a stop never begins a line
    [InlineData("<size=40>mm</size> mm", "0 19")]
    [InlineData("", "0")]
    public void BreaksLines(string content, string expected)
    {
        var text = Add<Text>(content, 100);
        Assert.Equal(expected, string.Join(' ', text.Lines.ToArray().Select(line => line.First)));
    }

    [Fact]
    public void MeshHasFourVerticesForEachCharacter()
    {
        var text = Add<Text>("a<b>b</b> <color=#FF000080>c</color>\n<x>", 400);
        var mesh = MeshOf(text);
        Assert.Equal(4 * text.Content.Length, mesh.Length);

        Assert.Equal("abc<x>", string.Concat(text.Content.Where((_, i) => HasInk(i)))); // unknown tags are text
        Assert.Equal(new ByteColor(255, 0, 0, 128), mesh[4 * text.Content.IndexOf('c', 12)].Color);
        var letter = mesh.AsSpan(0, 4);
        Assert.True(letter[0].Position.X < letter[1].Position.X && letter[0].Position.Y > letter[3].Position.Y
            && letter[2].Position.Y == letter[3].Position.Y);
        var space = mesh.AsSpan(4 * text.Content.IndexOf(' '), 4);
        Assert.True(space[0].Position.Y == space[2].Position.Y && space[0].Position.X < space[2].Position.X,
            "a space has a width and no height");

        bool HasInk(int index) => mesh[4 * index].Position.Y > mesh[4 * index + 2].Position.Y;
    }

    [Fact]
    public void MeasuresWithoutCanvasAndWhileHidden()
    {
        var text = Add<Text>("Two words", 400);
        text.Node.SetActive(false);
        var (width, line) = (text.PreferredWidth, text.PreferredHeight);
        Assert.Equal(width, text.Measure("Two words").X, .3f);
        Assert.True(text.Measure("Two words", width - 1).Y > 1.9f * line);
        text.FontStyle = FontStyle.Bold;
        Assert.NotEqual(width, text.PreferredWidth);
        text.FontSize *= 2;
        text.FontStyle = FontStyle.Normal;
        Assert.Equal(2 * width, text.PreferredWidth, .5f);
    }

    [Fact]
    public void BestFitTakesTheLargestSizeThatFits()
    {
        var text = Add<Text>("Some words that need room", 100);
        (text.BestFit, text.BestFitMin, text.BestFitMax) = (true, 5, 60);
        var used = text.Lines[^1];
        Assert.InRange(used.Top + used.Height, 60, 100);
        text.RectNode.SetSize(new Vector2(1000));
        Assert.Equal(text.Measure("S").Y * 60 / text.FontSize, text.Lines[0].Height, .5f);
    }

    // The characters from left to right as they stand on the screen.
    [Theory]
    [InlineData("سلم", "ملس")]
    [InlineData("abc سل 12", "abc 12 لس")]
    [InlineData("سل abc 12!", "!abc 12 لس")]
    [InlineData("سل (ab) لس", "سل )ab( لس")] // the brackets show their other form
    [InlineData("ab سل <i>نم</i>", "ab من لس")] // tags don't part what is written from the right
    public void WritesFromTheRight(string written, string seen)
    {
        var text = Add<Text>(written, 400);
        var mesh = MeshOf(text);
        var order = Enumerable.Range(0, written.Length).Where(i => mesh[4 * i].Position.Y > mesh[4 * i + 2].Position.Y)
            .OrderBy(i => mesh[4 * i].Position.X + mesh[4 * i + 1].Position.X);
        Assert.Equal(seen.Replace(" ", ""), string.Concat(order.Select(i => written[i])).Replace(" ", ""));
    }

    [Theory]
    [InlineData("سلام", "\uFEE1\uFEFC\uFEB3")] // lam and alef are one letter
    [InlineData("abc سل ^5", "^5 \uFEDE\uFEB3 abc")]
    [InlineData("سل&^5&(ab)", "^5&(ab)&\uFEDE\uFEB3")]
    [InlineData("(سل)", "(\uFEDE\uFEB3)")]
    [InlineData("بببب\nب", "\uFE90\uFE92\uFE92\uFE91\n\uFE8F")]
    public void ShapesForThoseWhoDrawFromTheLeft(string written, string expected) =>
        Assert.Equal(expected, ArabicShaper.ForLeftToRight(written));

    [Fact]
    public void TurnedTextIsReadFromItsEndDownwards()
    {
        var text = Add<Text>(ArabicShaper.ForLeftToRight("سلام بلال نور\nب"), 400);
        var words = text.Content.Split(' ', '\n');
        text.RectNode.SetSize(new Vector2(text.Measure($"{words[1]} {words[2]}").X + 1, 100));
        var lines = text.Lines.ToArray();
        Assert.Equal([words[0] + " ", $"{words[1]} {words[2]}\n", words[3]], lines.Select(line => text.Content[line.First..line.End]));
        Assert.Equal([1, 0, 2], lines.Select(line => (int)MathF.Round(line.Top / line.Height)));
        Assert.Equal(3 * lines[0].Height, text.PreferredHeight, .1f);
    }

    [Fact]
    public void BakedGlyphsAreLikeFreshOnes()
    {
        var data = GlyphSheet.Bake(Font.Default, ["Zß字"]);
        var sheet = new GlyphSheet(data);
        foreach (var character in "Z字 ")
        {
            var (baked, fresh) = (sheet.Find(Font.Default.Face(true).Name, character)!, Font.Default.Face(true).Find(character));
            Assert.Equal(fresh.Advance, baked.Advance);
            Assert.Equal(fresh.IsEmpty, baked.Width == 0);
        }
        Assert.Null(sheet.Find(Font.Default.Face(true).Name, '很'));
        Assert.Throws<InvalidDataException>(() => new GlyphSheet(data[..50]));
    }

    // Large letters have wavy rims if the distances around a round shape aren't even.
    [Fact]
    public void DistancesAroundADotAreEven()
    {
        const int Side = 40, Detail = 5, Radius = 12;
        var mask = new byte[Side * Detail * Side * Detail];
        for (var i = 0; i < mask.Length; i++)
            mask[i] = (byte)(255 * Math.Clamp(FromRim(i, Side * Detail, Radius * Detail) + .5f, 0, 1));
        var field = new byte[Side * Side];
        DistanceField.Make(mask, Side, Side, field, Detail);
        for (var i = 0; i < field.Length; i++)
            Assert.Equal(Math.Clamp(128 + FromRim(i, Side, Radius) * 127 / DistanceField.Reach, 0, 255), field[i], 3f);

        static float FromRim(int pixel, int side, float radius) =>
            radius - Vector2.Distance(new Vector2(pixel % side + .5f, pixel / side + .5f), new Vector2(side / 2f));
    }

    T Add<T>(string content, float width) where T : TextGraphic, new()
    {
        var text = new RectNode { SizeDelta = new Vector2(width, 100) }.Add<T>();
        text.Content = content;
        return text;
    }

    static UiVertex[] MeshOf(TextGraphic text)
    {
        var spy = text.Node.Add<Spy>();
        text.MarkVertices();
        text.Freshen();
        return spy.Mesh;
    }
}
