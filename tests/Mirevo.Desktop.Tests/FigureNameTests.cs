namespace Mirevo.Desktop.Tests;

[Collection(nameof(Game))]
public class FigureNameTests
{
    /// <summary>Names may look as if they ended with a star level.</summary>
    [Theory]
    [InlineData("chest_costume", true)]
    [InlineData("h001_c3", true)]
    [InlineData("h001_costume", false)]
    public void FiguresAreFoundByTheirFiles(string name, bool isThere) => Assert.Equal(isThere, Sources.Figure(name) != null);
}
