namespace Mirevo.Client.Tests.Login;

[Collection(nameof(Game))]
public class AccountProfileTests : IDisposable
{
    readonly TestFolder _folder = new();

    public AccountProfileTests()
    {
        AccountProfile.Accout = null;
        Device.DataFolder = _folder.Path;
    }

    public void Dispose()
    {
        AccountProfile.Accout = null;
        _folder.Dispose();
    }

    [Fact]
    public void EachAccountKeepsItsOwnValues()
    {
        AccountProfile.Accout = "anna";
        AccountProfile.SetProfileString("news", "two\nlines = one value");
        AccountProfile.SetProfileLong("seen", -5);
        AccountProfile.Accout = "ben";
        Assert.Equal(7, AccountProfile.GetProfileLong("seen", 7));
        AccountProfile.SetProfileUint("seen", 1);
        AccountProfile.Accout = "anna";
        Assert.Equal("two\nlines = one value", AccountProfile.GetProfileString("news", ""));
        Assert.Equal(-5, AccountProfile.GetProfileInt("seen", 7));
        Assert.Equal(7u, AccountProfile.GetProfileUint("seen", 7));
    }

    [Fact]
    public void ChangesSaveThemselves()
    {
        using var game = new Game();
        var (mine, other) = (_folder["AccountProfile/anna.dat"], _folder["AccountProfile/ben.dat"]);
        AccountProfile.Accout = "anna";
        AccountProfile.SetProfileInt("seen", 1);
        game.Run();
        game.Until(() => File.Exists(mine));
        Assert.Equal("seen=1\n", File.ReadAllText(mine));

        AccountProfile.SetProfileInt("seen", 2);
        File.WriteAllText(mine + ".unfinished", "se"); // what is left if the program is killed while it writes
        AccountProfile.Accout = "ben";
        Assert.Equal("seen=2\n", File.ReadAllText(mine));
        game.Run(3);
        AccountProfile.Accout = null;
        AccountProfile.SetProfileInt("seen", 3);
        game.Run(3);
        Assert.Equal("seen=2\n", File.ReadAllText(mine));
        Assert.False(File.Exists(other)); // nothing changed there
    }

    [Fact]
    public void AFileThatCannotBeReadStaysAsItIs()
    {
        Directory.CreateDirectory(_folder["AccountProfile"]);
        File.WriteAllText(_folder["AccountProfile/anna.dat"], "seen=1\n");
        using (new FileStream(_folder["AccountProfile/anna.dat"], FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            AccountProfile.Accout = "anna";
        AccountProfile.SetProfileInt("seen", 2);
        AccountProfile.Save();
        Assert.Equal(2, AccountProfile.GetProfileInt("seen", 0));
        Assert.Equal("seen=1\n", File.ReadAllText(_folder["AccountProfile/anna.dat"]));
    }

    [Fact]
    public void LinesThatMeanNothingArePassedOver()
    {
        Directory.CreateDirectory(_folder["AccountProfile"]);
        File.WriteAllText(_folder["AccountProfile/anna.dat"], "\nplain\n=\nopen=\na=b=c\n==d==e\n f = g \na=later\n");
        AccountProfile.Accout = "anna";
        Assert.Equal(["later", "e", "g", "none", "none"],
            new[] { "a", "d", "f", "plain", "open" }.Select(key => AccountProfile.GetProfileString(key, "none")));
    }

    [Fact]
    public void TheServerCannotSendTheFileElsewhere()
    {
        AccountProfile.Accout = "../../outside";
        AccountProfile.SetProfileInt("a", 1);
        AccountProfile.Save();
        Assert.Empty(Directory.GetFileSystemEntries(_folder.Path));
        Assert.False(File.Exists(_folder["../../outside.dat"]));
    }

    [Fact]
    public void SomethingNewIsMarkedOnce()
    {
        var told = new List<string>();
        AccountProfile.RedPointStateChangeCallback.Add(Hear);
        AccountProfile.AddRedPoint("season_3");
        AccountProfile.AddRedPoint("season_3");
        AccountProfile.RedPointStateChangeCallback.Remove(Hear);
        Assert.Equal(["season_3 New"], told);
        Assert.True(AccountProfile.CheckRedPoint("season"));
        AccountProfile.SetProfileInt("season_3", 1);
        Assert.False(AccountProfile.CheckRedPoint("season"));

        void Hear(string name, RedPointState state) => told.Add($"{name} {state}");
    }
}
