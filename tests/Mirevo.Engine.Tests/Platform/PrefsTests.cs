namespace Mirevo.Engine.Tests;

[Collection(nameof(Game))]
public sealed class PrefsTests : IDisposable
{
    readonly string _before = Device.DataFolder;
    readonly string _folder = Directory.CreateTempSubdirectory("prefs").FullName;

    public PrefsTests() => Device.DataFolder = _folder;

    [Fact]
    public void ValuesSurviveAndOtherKindsFallBack()
    {
        Prefs.SetInt("number", 3);
        Prefs.SetFloat("share", .5f);
        Prefs.SetText("name", "Ada");
        Prefs.SetInt("gone", 1);
        Prefs.Delete("gone");
        Prefs.Save();
        Prefs.Forget();

        Assert.Equal((3, .5f, "Ada", false), (Prefs.GetInt("number"), Prefs.GetFloat("share"), Prefs.GetText("name"), Prefs.Has("gone")));
        Assert.Equal((7, "x", 1f), (Prefs.GetInt("name", 7), Prefs.GetText("number", "x"), Prefs.GetFloat("name", 1)));
        Assert.Equal(Device.Id, Device.Id);
    }

    [Fact]
    public void ADamagedFileBeginsAnew()
    {
        File.WriteAllText(Path.Combine(_folder, "prefs.json"), "{ \"number\": ");
        Assert.Equal(0, Prefs.GetInt("number"));
        Prefs.SetInt("number", 1);
        Prefs.Save();
        Prefs.Forget();
        Assert.Equal(1, Prefs.GetInt("number"));
    }

    [Fact]
    public void AFileThatAnotherProgramHoldsIsNotOverwritten()
    {
        var path = Path.Combine(_folder, "prefs.json");
        File.WriteAllText(path, "{ \"number\": 5 }");
        using (File.Open(path, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            Assert.Equal(0, Prefs.GetInt("number"));
            Prefs.SetInt("other", 1);
            Prefs.Save();
        }
        Prefs.Forget();
        Assert.Equal(5, Prefs.GetInt("number"));
    }

    [Fact]
    public void OnlyChangesAreWritten()
    {
        var path = Path.Combine(_folder, "prefs.json");
        Store(1);
        File.SetLastWriteTimeUtc(path, DateTime.UnixEpoch);
        Store(1);
        Assert.Equal(DateTime.UnixEpoch, File.GetLastWriteTimeUtc(path));
        File.Delete(path);
        Store(1);
        Assert.True(File.Exists(path));
        Store(2);
        Prefs.Forget();
        Assert.Equal(2, Prefs.GetInt("number"));

        static void Store(int number)
        {
            Prefs.SetInt("number", number);
            Prefs.Save();
        }
    }

    public void Dispose()
    {
        Device.DataFolder = _before;
        Directory.Delete(_folder, recursive: true);
    }
}
