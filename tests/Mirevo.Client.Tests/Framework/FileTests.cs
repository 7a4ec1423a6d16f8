/*
 * Checks the file helpers against a real temporary folder: whole-file writes, missing files,
 * copies, path checks, the first-run mark and the frame sync record. Each test gets a fresh
 * TestFolder, and paths are made through its indexer. The log handler and Device.DataFolder are
 * shared by the process, so the class sits in the Game collection, whose tests do not run in
 * parallel. Dispose drops the log handler, and with it any callback a test has set.
 */
namespace Mirevo.Client.Tests.Framework;

[Collection(nameof(Game))]
public class FileTests : IDisposable
{
    readonly TestFolder _folder = new();

    public void Dispose()
    {
        LogHandler.DestroyInstance();
        _folder.Dispose();
    }

    [Fact]
    public void WritesWholeFilesOrLeavesTheOldOnes()
    {
        var file = _folder["new/deep/a.txt"];
        Assert.True(Utility.SafeWriteAllText(file, "old"));
        Assert.Equal([111, 108, 100], Utility.SafeReadAllBytes(file)); // no byte order mark
        // The failure comes after bytes were written. The exception must reach the caller, the old
        // text must survive, and no half-written file may stay beside it.
        Assert.Throws<IOException>(() => WholeFile.Write(file, stream =>
        {
            stream.Write([1, 2, 3]);
            throw new IOException("disk full");
        }));
        Assert.Equal("old", Utility.SafeReadAllText(file));
        Assert.Single(Directory.GetFiles(_folder["new/deep"]));

        var reports = new List<string>();
        // The Safe methods return false instead of throwing, so the callback is where the cause
        // can be seen.
        LogHandler.Instance.HandleExceptionCallback = (text, _) => reports.Add(text);
        Assert.False(Utility.SafeWriteAllBytes(_folder["new/deep"], [1])); // a folder stands there
        Assert.Single(reports);
    }

    [Fact]
    public void MissingFilesAreNoFailure()
    {
        var file = _folder["none"];
        Assert.Null(Utility.SafeReadAllText(file));
        Assert.Null(Utility.SafeReadAllBytes(file));
        Assert.Empty(Utility.SafeReadAllLines(file));
        Assert.True(Utility.SafeDeleteFile(file) && Utility.DeleteFolder(file));
        Utility.SafeMoveFile(file, _folder["target"], true);
        Assert.False(File.Exists(_folder["target"]));
    }

    [Fact]
    public void CopiesRespectWhatIsThere()
    {
        // One manifest stands in the source and another in the target. After the copy, the listing
        // holds neither, only the nested text file. The suffix "nothing" matches no file, so that
        // filter hides nothing.
        Write("from/x.manifest", "from/sub/a.txt", "to/x.manifest");
        Assert.True(Utility.SafeCopyFolder(_folder["from"], _folder["to"], ["manifest"]));
        var files = new List<string>();
        Utility.SafeRecursive(_folder["to"], ["nothing"], ref files);
        Assert.Equal([Path.GetFullPath(_folder["to/sub/a.txt"])], files.Select(Path.GetFullPath));

        File.WriteAllText(_folder["b"], "b");
        // Files made by Write contain their own name, so the text tells which file won.
        Utility.SafeCopyFile(_folder["b"], _folder["to/sub/a.txt"], b_override: false);
        Assert.Equal("from/sub/a.txt", Utility.SafeReadAllText(_folder["to/sub/a.txt"]));
        Utility.SafeMoveFile(_folder["b"], _folder["to/sub/a.txt"], b_override: true);
        Assert.Equal("b", Utility.SafeReadAllText(_folder["to/sub/a.txt"]));
    }

    [Theory]
    [InlineData("a/b.c.txt", "a/b.c.bin")]
    [InlineData("noext", "noext.bin")]
    [InlineData("a.d/noext", "a.bin")]
    public void ReplacesSuffixes(string path, string expected) => Assert.Equal(expected, Utility.ReplaceSuffix(path, ".bin"));

    /// <summary>
    /// Dots are judged by where the path ends up: a/../b.txt stays inside, a/../../outside does
    /// not. Backslashes and drive letters are refused on every platform, as are the folder itself,
    /// empty and null.
    /// </summary>
    [Theory]
    [InlineData("a/b.txt", true)]
    [InlineData("a/../b.txt", true)]
    [InlineData("../outside", false)]
    [InlineData("a/../../outside", false)]
    [InlineData("..\\outside", false)]
    [InlineData("/etc/passwd", false)]
    [InlineData("C:\\x", false)]
    [InlineData(".", false)]
    [InlineData("", false)]
    [InlineData(null, false)]
    public void NamesFromOutsideStayInTheirFolder(string? name, bool isInside)
    {
        Assert.Equal(isInside, SafePath.TryJoin(_folder.Path, name, out var path));
        if (isInside)
            Assert.StartsWith(_folder.Path + Path.DirectorySeparatorChar, path);
    }

    [Fact]
    public void FirstRunIsMarkedByTheVersion()
    {
        Device.DataFolder = _folder.Path;
        Assert.False(Utility.IsFirstRun);
        // Setting true writes the full app version to Version.txt, and setting false leaves no
        // text to be found there.
        Utility.IsFirstRun = true;
        Assert.Equal(AppUtil.GetAppVersionFull(), Utility.SearchPersistentText("Version.txt"));
        Utility.IsFirstRun = false;
        Assert.Equal("", Utility.SearchPersistentText("Version.txt"));
    }

    [Fact]
    public void RecordsAreKeptWhileTheyAreOpen()
    {
        Device.DataFolder = _folder.Path;
        // Only records between opening and Flush reach the file, so both "lost" lines must be
        // missing.
        DebugLogger.FrameSyncRecord("lost");
        DebugLogger.OpenFrameSyncRecorder();
        DebugLogger.FrameSyncRecord("frame {0}", 7);
        // No arguments follow, so the text must not go through string.Format, which would throw on
        // {braces}.
        DebugLogger.FrameSyncRecordWithStack(1, "with {braces}");
        DebugLogger.Flush();
        DebugLogger.FrameSyncRecord("lost");
        var lines = Utility.SafeReadAllLines(_folder["Cache/FrameSyncRecord.txt"]);
        Assert.Equal(["frame 7", "with {braces}", $"   at {GetType()}.{nameof(RecordsAreKeptWhileTheyAreOpen)}"], lines);
    }

    void Write(params string[] names)
    {
        foreach (var name in names)
            Utility.SafeWriteAllText(_folder[name], name);
    }
}
