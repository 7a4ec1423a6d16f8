namespace Mirevo.ContentBuilder.Tests;

public sealed class SourceTreeTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("mirevo-sources-");

    [Fact]
    public void AnEditorsCopyIsNoSource()
    {
        folder.CreateSubdirectory("texts");
        File.WriteAllText(Path.Combine(folder.FullName, "texts", "Common.txt"), "Common_Yes = Yes");
        var copy = Path.Combine(folder.FullName, "texts", ".Common.txt");
        File.WriteAllText(copy, "Common_Yes = Ye");
        File.SetAttributes(copy, FileAttributes.Hidden);

        Assert.Equal(["texts/Common.txt"], SourceTree.Read(folder.FullName).Under("texts").Select(file => file.Path));
    }

    public void Dispose() => folder.Delete(recursive: true);
}
