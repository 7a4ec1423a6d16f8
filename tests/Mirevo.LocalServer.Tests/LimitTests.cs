using System.Security.Cryptography;
using System.Text.Json;
using Mirevo.LocalServer.Accounts;
using Mirevo.LocalServer.Battles;
using Mirevo.LocalServer.Reports;
using Msg;

namespace Mirevo.LocalServer.Tests;

/// <summary>What players send is kept, so none of it may fill the server.</summary>
public class LimitTests
{
    [Theory]
    [InlineData(40, RESULT.Success)]
    [InlineData(3000, RESULT.Fail)]
    public void ARoomsSettingsStaySmall(int letters, RESULT result)
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out _);
        var setting = new TeamOPSetting { Visible = true, Workshop = new() { MapName = new string('x', letters) } };
        Assert.Equal(result, Open(setting));
        Assert.Equal(RESULT.Success, Open(new()));
        Assert.Equal(result, anna.Ask(CSMsgID.ReqSetTeamMode,
            new() { SetTeamMode = new() { Mode = PVPMODE.Custom, Setting = setting } }).ErrCode);
        Assert.Equal(result, anna.Ask(CSMsgID.ReqTeamOp,
            new() { TeamOP = new() { OP = new() { Type = TEAMOP.Setting, Setting = setting } } }).ErrCode);

        RESULT Open(TeamOPSetting room) =>
            anna.Ask(CSMsgID.ReqTeamGame, new() { TeamGame = new() { Mode = PVPMODE.Custom, Setting = room } }).ErrCode;
    }

    /// <summary>Letters with many bytes count, too.</summary>
    [Theory]
    [InlineData("", 15, RESULT.Success)]
    [InlineData("", 16, RESULT.Fail)]
    [InlineData("英", 1, RESULT.Success)]
    [InlineData("x", 1000, RESULT.Fail)]
    [InlineData("英", 500, RESULT.Fail)]
    public void ASharedLineupHasNoPadding(string letter, int count, RESULT result)
    {
        using var server = new ServerFixture();
        using var anna = server.Connect("anna", out _);
        using var ben = server.Connect("ben", out var friend);
        var lineup = JsonSerializer.Serialize(new
        {
            name = string.Concat(Enumerable.Repeat(letter, count)),
            chessIds = Enumerable.Repeat("1001", letter == "" ? count : 1),
        }, new JsonSerializerOptions { Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping });
        Assert.Equal(result, anna.Ask(CSMsgID.ReqChat,
            new() { Chat = new() { ReceiverId = friend.Id, Content = lineup, SourceType = CHATSOURCETYPE.RecommendShare } }).ErrCode);
    }

    [Fact]
    public void AMatchGoesOnWithoutAnEndlessJournal()
    {
        using var server = new ServerFixture();
        server.Connect("anna", out _).Dispose(); // makes the folder
        var path = Path.Combine(server.Options.DataFolder, "long.match");
        using (var file = File.Create(path))
        using (var journal = new MatchJournal(file, [], server.Log.Enqueue))
        {
            journal.Add(new() { Step = 1 });
            Assert.NotEqual(0, file.Length);
            file.Position = 101 << 20; // nothing is written before it, so it takes no space
            journal.Add(new() { Step = 2 });
            journal.Add(new() { Step = 3 });
        }
        Assert.InRange(new FileInfo(path).Length, 1, 1000);
        Assert.Single(server.Log, static line => line.Contains("too long"));
    }

    [Fact]
    public void ReportsBeginANewFileWhenTheOldOneIsLong()
    {
        using var server = new ServerFixture();
        server.Connect("anna", out _).Dispose(); // makes the folder
        var box = new ReportBox(server.Options);
        var path = Path.Combine(server.Options.DataFolder, "reports.jsonl");
        Assert.True(Report("ben"));
        using (var file = File.OpenWrite(path))
            file.SetLength(11 << 20);
        Assert.True(Report("cora"));
        Assert.Contains("cora", Assert.Single(File.ReadAllLines(path)));
        Assert.Equal(11 << 20, new FileInfo(FileStore.CopyOf(path)).Length);

        bool Report(string player)
        {
            using var key = RSA.Create();
            key.FromXmlString(box.PublicKey);
            var report = JsonSerializer.SerializeToUtf8Bytes(new { playerID = player });
            var cipher = Convert.ToBase64String(key.Encrypt(report, RSAEncryptionPadding.Pkcs1));
            return box.Take(JsonSerializer.SerializeToUtf8Bytes(new { cipherText = cipher }));
        }
    }
}
