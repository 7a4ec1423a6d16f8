namespace Mirevo.Client.Tests.Lobby;

[Collection(nameof(Game))]
public sealed class PrivateHistoryTests : IDisposable
{
    readonly TestFolder _folder = new();

    public PrivateHistoryTests() => Device.DataFolder = _folder.Path;

    string File
    {
        get
        {
            KeptFile.FinishAll();
            return Assert.Single(Directory.GetFiles(_folder["ChatsFile"], "*.bin"));
        }
    }

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void TalksComeBackAndForgottenOnesDoNot()
    {
        const string Own = "../../etc/TILDA"; // a server names it
        foreach (var (sender, receiver) in new[] { ("PIM", Own), (Own, "PIM"), ("ODA", Own) })
            PrivateHistory.Of(Own).Add(new CSNtfChat { SenderId = sender, RecverId = receiver, Content = sender });
        Assert.EndsWith("Chats_etcTILDA.bin", File);
        Assert.Equal(["PIM", Own, "ODA"], PrivateHistory.Of(Own).Lines.Select(line => line.Content));
        PrivateHistory.Of(Own).Forget("PIM");
        Assert.Equal(["ODA"], PrivateHistory.Of(Own).Lines.Select(line => line.Content));
    }

    [Theory]
    [InlineData(-3), InlineData(100 << 20)]
    public void ABrokenFileIsSetAside(int growth)
    {
        PrivateHistory.Of("TILDA").Add(new CSNtfChat { SenderId = "PIM", RecverId = "TILDA", Content = "Hello" });
        using (var file = new FileStream(File, FileMode.Open))
            file.SetLength(file.Length + growth);
        var history = PrivateHistory.Of("TILDA");
        Assert.Empty(history.Lines);
        Assert.True(System.IO.File.Exists(_folder["ChatsFile/Chats_TILDA.bin.broken"]));
        history.Add(new CSNtfChat { SenderId = "PIM", RecverId = "TILDA", Content = "Hello again" });
        Assert.Single(PrivateHistory.Of("TILDA").Lines);
    }

    [Fact]
    public void WhatWasNotReadIsStillNewAfterARestart()
    {
        SelfPlayerInfo.UserId = "TILDA";
        GameSettings.Instance.ShieldPrivate = false;
        Start();
        Hear("Hello");
        Start();
        Assert.True(ChatMgr.Instance.GetRedPointState(EChatType.PERSONAL_CHAT));
        ChatMgr.Instance.SetPrivateTo("PIM");
        Hear("Are you there?"); // read at once
        Start();
        Hear("Are you there?"); // the server can't know that it had arrived
        Assert.False(ChatMgr.Instance.GetRedPointState(EChatType.PERSONAL_CHAT));

        static void Hear(string words) => HallConnector.Instance.Network.Pretend(
            CSMsgID.NtfChat, new CSNtfChat { SenderId = "PIM", RecverId = "TILDA", Content = words });

        static void Start()
        {
            AccountProfile.Accout = null;
            AccountProfile.Accout = "TILDA";
            ChatMgr.DestroyInstance();
            ChatMgr.Instance.CleraData();
        }
    }
}
