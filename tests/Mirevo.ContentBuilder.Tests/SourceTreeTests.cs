namespace Mirevo.ContentBuilder.Tests;

public sealed class SourceTreeTests : IDisposable
{
    readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("mirevo-sources-");

    [Fact]
    public void AnEditorsCopyIsNoSource()
    {
        _folder.CreateSubdirectory("texts");
        File.WriteAllText(Path.Combine(_folder.FullName, "texts", "Common.txt"), "Common_Yes = Yes");
        var copy = Path.Combine(_folder.FullName, "texts", ".Common.txt");
        File.WriteAllText(copy, "Common_Yes = Ye");
        File.SetAttributes(copy, FileAttributes.Hidden);

        Assert.Equal(["texts/Common.txt"], SourceTree.Read(_folder.FullName).Under("texts").Select(file => file.Path));
    }

    public void Dispose() => _folder.Delete(recursive: true);
}
