/*
 * Checks two file tools in a temporary folder: deletion by type from a file list, and copying of
 * picture folders. The constructor points the static Device.DataFolder into that folder before a
 * test asks for LocalizedDataPath. Dispose then removes the folder.
 */
namespace Mirevo.Client.Tests.Tools;

[Collection(nameof(Game))]
public sealed class FileToolTests : IDisposable
{
    readonly TestFolder _folder = new();

    public FileToolTests() => Device.DataFolder = _folder["client"];

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void OnlyFilesOfTheTypeAreDeletedAndTakenOffTheList()
    {
        var installed = ResUtility.LocalizedDataPath;
        Directory.CreateDirectory(installed);
        File.WriteAllText(_folder["client/keep"], "");
        File.WriteAllText(installed + "a", "");
        File.WriteAllText(installed + "b", "");
        // The last column decides: "a" and "../keep" carry 1 and count as two deletions, while "b"
        // carries 0. The file behind "../keep" lies outside the folder and stays. Empty and
        // malformed lines are written back as they were.
        File.WriteAllLines(installed + "files.txt", ["a|1|0|1", "b|1|0|0", "../keep|1|0|1", "", "broken"]);

        Assert.Equal(2, ResUpdateMonitorTest.Delete("1", 5));
        Assert.Equal((false, true, true), (File.Exists(installed + "a"), File.Exists(installed + "b"), File.Exists(_folder["client/keep"])));
        Assert.Equal(["b|1|0|0", "", "broken"], File.ReadAllLines(installed + "files.txt"));
    }

    [Fact]
    public void PicturesAreCopiedWithTheirFolders()
    {
        foreach (var file in (string[])["top.jpg", "Award/a.jpg", "Mall/b.jpg", "Mall/deep/c.jpg"])
        {
            Directory.CreateDirectory(Path.GetDirectoryName(_folder["from/" + file])!);
            File.WriteAllText(_folder["from/" + file], file);
        }
        Directory.CreateDirectory(_folder["share"]);
        var target = UploadFile.UploadArtFile(_folder["from"], _folder["share"])!;
        // Pictures exactly one folder deep arrive; top.jpg lies too high and Mall/deep/c.jpg too
        // low.
        Assert.Equal(["Award/a.jpg", "Mall/b.jpg"],
            Directory.GetFiles(target, "*", SearchOption.AllDirectories)
                .Select(file => Path.GetRelativePath(target, file).Replace('\\', '/')).Order());
    }
}
