namespace Mirevo.Client.Tests.Tools;

[Collection(nameof(Game))]
public sealed class FileToolTests : IDisposable
{
    readonly TestFolder folder = new();

    public FileToolTests() => Device.DataFolder = folder["client"];

    public void Dispose() => folder.Dispose();

    [Fact]
    public void OnlyFilesOfTheTypeAreDeletedAndTakenOffTheList()
    {
        var installed = ResUtility.LocalizedDataPath;
        Directory.CreateDirectory(installed);
        File.WriteAllText(folder["client/keep"], "");
        File.WriteAllText(installed + "a", "");
        File.WriteAllText(installed + "b", "");
        File.WriteAllLines(installed + "files.txt", ["a|1|0|1", "b|1|0|0", "../keep|1|0|1", "", "broken"]);

        Assert.Equal(2, ResUpdateMonitorTest.Delete("1", 5));
        Assert.Equal((false, true, true), (File.Exists(installed + "a"), File.Exists(installed + "b"), File.Exists(folder["client/keep"])));
        Assert.Equal(["b|1|0|0", "", "broken"], File.ReadAllLines(installed + "files.txt"));
    }

    [Fact]
    public void PicturesAreCopiedWithTheirFolders()
    {
        foreach (var file in (string[])["top.jpg", "Award/a.jpg", "Mall/b.jpg", "Mall/deep/c.jpg"])
        {
            Directory.CreateDirectory(Path.GetDirectoryName(folder["from/" + file])!);
            File.WriteAllText(folder["from/" + file], file);
        }
        Directory.CreateDirectory(folder["share"]);
        var target = UploadFile.UploadArtFile(folder["from"], folder["share"])!;
        Assert.Equal(["Award/a.jpg", "Mall/b.jpg"],
            Directory.GetFiles(target, "*", SearchOption.AllDirectories)
                .Select(file => Path.GetRelativePath(target, file).Replace('\\', '/')).Order());
    }
}
