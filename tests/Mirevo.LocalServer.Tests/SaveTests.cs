using Google.Protobuf;
using Mirevo.LocalServer.Accounts;
using Mirevo.LocalServer.Maps;
using Msg;

namespace Mirevo.LocalServer.Tests;

public class SaveTests
{
    public static TheoryData<string, Func<byte[], byte[]>> Damage => new()
    {
        { "empty", _ => [] },
        { "cut", save => save[..(save.Length / 2)] },
        { "cut in the check sum", save => save[..9] },
        { "a changed number", save => Flip(save, save.Length - 1) },
        { "a changed mark", save => Flip(save, 4) },
        { "nonsense", _ => [0x0A, 0xFF, 1, 2, 3] },
        { "another message", _ => new CSDTItem { Id = 7, Count = 7 }.ToByteArray() },
    };

    [Theory]
    [InlineData("null")]
    [InlineData("{}")]
    [InlineData("{\"maps\":")]
    [InlineData("""{"modes":[],"tags":[],"maps":[null]}""")]
    public void WithoutReadableMapsThereAreNone(string file)
    {
        using var server = new ServerFixture(withConfig: true);
        File.WriteAllText(Path.Combine(server.Options.ConfigFolder!, "maps", "maps.json"), file);
        server.Restart();
        using var anna = server.Connect("anna", out _);
        Assert.Equal(RESULT.Success, anna.Ask(CSMsgID.ReqObTeamInfo, new() { OBTeamInfo = new() }).ErrCode);
        Assert.Contains(server.Log, line => line.Contains("maps.json is damaged"));
    }

    [Theory]
    [MemberData(nameof(Damage))]
    public void ADamagedSaveIsKeptAndTheOneBeforeTakesItsPlace(string kind, Func<byte[], byte[]> damage)
    {
        _ = kind;
        using var server = new ServerFixture();
        using (var client = server.Connect("anna", out _))
            client.Ask(CSMsgID.ReqUsernameSet, new() { UserNameSet = new() { UserName = "Anna" } });
        server.Restart();
        using (var client = server.Connect("anna", out _))
            client.Ask(CSMsgID.ReqShieldChat, new() { ShieldChat = new() { Opening = true } });
        server.Stop();
        var save = Path.Combine(server.Options.DataFolder, "anna.save");
        var damaged = damage(File.ReadAllBytes(save));
        File.WriteAllBytes(save, damaged);

        server.Start();
        server.Connect("anna", out var login).Dispose();
        Assert.Equal("Anna", login.UsrName);
        Assert.StartsWith("Server_SaveRestored|", Assert.Single(login.SysMsgs));
        Assert.Equal(damaged, File.ReadAllBytes(Assert.Single(server.Files(), file => file.Contains("broken"))));

        server.Stop();
        foreach (var file in server.Files().Where(file => !file.Contains("broken")))
            File.WriteAllBytes(file, []);
        server.Start();
        server.Connect("anna", out login).Dispose();
        Assert.Equal("", login.UsrName);
        Assert.StartsWith("Server_SaveLost|", Assert.Single(login.SysMsgs));
    }

    [Fact]
    public void SavesFromBeforeTheCheckSumAreRead()
    {
        using var server = new ServerFixture();
        server.Connect("anna", out var first).Dispose();
        server.Stop();
        var path = Path.Combine(server.Options.DataFolder, "anna.save");
        Assert.True(SaveSeal.TryOpen(File.ReadAllBytes(path), out var message));
        File.WriteAllBytes(path, message);
        server.Start();
        server.Connect("anna", out var login).Dispose();
        Assert.Equal((first.Id, 0), (login.Id, login.SysMsgs.Count));
    }

    [Theory]
    [InlineData("guilds", new byte[] { 0x0A, 0xFF, 1 })]
    [InlineData("guilds", new byte[0])]
    [InlineData("lineups", new byte[] { 0x0A, 0xFF, 1 })]
    public void ADamagedBookOfTheServerHarmsNobody(string book, byte[] damaged)
    {
        using var server = new ServerFixture();
        server.Stop();
        var folder = Directory.CreateDirectory(Path.Combine(server.Options.DataFolder, book)).FullName;
        File.WriteAllBytes(Path.Combine(folder, "book.save"), damaged);
        server.Start();
        using var client = server.Connect("anna", out _);
        Assert.Equal(RESULT.Success, client.Ask(CSMsgID.ReqRecommendLatest, new() { RecommendLatest = new() }).ErrCode);
        Assert.Single(client.Ask(CSMsgID.ReqGuildInfo, new() { GuildInfo = new() { IDs = { "10001" } } }).GuildInfo.Info);
        Assert.Equal(damaged, File.ReadAllBytes(Path.Combine(folder, "book.save.broken1")));
    }

    /// <summary>As with a full disk: the folder can't be made where a file lies.</summary>
    [Fact]
    public void WhoCannotSavePlaysOnAndIsSavedLater()
    {
        using var server = new ServerFixture(withConfig: true);
        server.Stop();
        var folder = server.Options.DataFolder;
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
        File.WriteAllText(folder, "in the way");
        server.Start();

        using var lobby = server.Connect("anna", out var login);
        Assert.StartsWith("Server_CannotSave|", PlayedMatches.WaitFor(lobby, CSMsgID.NtfForbidInfo).ForbidInfo.Content);
        using (var second = server.Connect("ben", out var ben))
            Assert.StartsWith("Server_CannotSave|", Assert.Single(ben.SysMsgs));
        var (_, battle) = PlayedMatches.Enter(server, lobby, login.Id);
        using (battle)
            Assert.Contains(PlayedMatches.Watch(server, lobby, battle), news => news.Id == CSMsgID.NtfPvpStatus);

        File.Delete(folder);
        server.Clock.Advance(6);
        server.Restart();
        server.Connect("anna", out var later).Dispose();
        Assert.Equal((login.Id, 1u), (later.Id, later.Stat.CompetitionCnt));
    }

    [Fact]
    public void WhatWasRemovedLastStaysRemoved()
    {
        using var folder = new TestFolder();
        using var writer = new SaveWriter(new ServerOptions { DataFolder = folder.Path });
        var book = Open();
        book.Content.Maps.Add(7, new() { Good = 1 });
        book.Store();
        book = Open();
        Assert.Single(book.Content.Maps);
        book.Content.Maps.Clear();
        book.Store();
        Assert.Empty(Open().Content.Maps);

        Book<MapBook> Open() => new(new FileStore(folder.Path, writer), "maps", static () => new(), static _ => true, static _ => { });
    }

    /// <summary>The server was killed before the files got what the log has, or even while that was written.</summary>
    [Theory]
    [InlineData(0, "new", "")]
    [InlineData(1, "old", "old")]
    public void WhatBelongsTogetherIsThereTogether(int missing, string anna, string ben)
    {
        using var folder = new TestFolder();
        var (first, second, changes) = (folder.Path + "/anna.save", folder.Path + "/ben.save", Path.Combine(folder.Path, "changes"));
        using (var log = new ChangeLog(folder.Path))
        {
            log.Add([new(first, "old"u8.ToArray()), new(second, "old"u8.ToArray())]);
            log.Add([new(first, "new"u8.ToArray()), new(second, null)]);
        }
        File.WriteAllBytes(changes, File.ReadAllBytes(changes)[..^missing]);
        new SaveWriter(new ServerOptions { DataFolder = folder.Path }).Dispose();
        Assert.Equal((anna, ben, false), (Text(first), Text(second), File.Exists(changes)));

        static string Text(string path) => File.Exists(path) ? File.ReadAllText(path) : "";
    }

    [Fact]
    public void SavesFromSomebodyElseWriteNowhereElse()
    {
        using var folder = new TestFolder();
        var saves = Directory.CreateDirectory(Path.Combine(folder.Path, "saves")).FullName;
        using (var log = new ChangeLog(saves))
            log.Add([new(Path.Combine(folder.Path, "other"), [1])]);
        new SaveWriter(new ServerOptions { DataFolder = saves }).Dispose();
        Assert.False(File.Exists(Path.Combine(folder.Path, "other")));
    }

    static byte[] Flip(byte[] bytes, int index)
    {
        bytes[index] ^= 1;
        return bytes;
    }
}
