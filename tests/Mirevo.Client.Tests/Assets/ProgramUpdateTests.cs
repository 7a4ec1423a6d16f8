namespace Mirevo.Client.Tests.Assets;

[Collection(nameof(Game))]
public sealed class ProgramUpdateTests : IDisposable
{
    readonly GameContent _content = new();
    readonly TestFolder _folder = new();
    readonly ContentServer _network = new();
    readonly TestHost _host = new();
    readonly List<string> _states = [];

    public ProgramUpdateTests()
    {
        Device.DataFolder = _folder.Path;
        End();
        _host["GetBuildChannelId"] = "built";
        _host["doGetDownloadChannelId"] = "shop";
        ResManager.Instance.ProcessApkUpdate((state, _, _, other) =>
        {
            if (state != eResUpdateState.Disconnect && (_states.Count == 0 || _states[^1] != $"{state}{other}"))
                _states.Add($"{state}{other}");
        });
    }

    public void Dispose()
    {
        End();
        CdnConfig.ZoneCdns = null;
        _host.Dispose();
        _network.Dispose();
        _content.Dispose();
        _folder.Dispose();
    }

    [Fact]
    public void ProgramThatIsNewEnoughGoesOn()
    {
        Utility.SafeWriteAllText(ResManager.LocalApkPath, "old download");
        Answer(new CSRspVersionCheck { ZoneCdn = "http://zone" });
        Assert.Equal(["Finish"], _states);
        Assert.False(File.Exists(ResManager.LocalApkPath));
        Assert.Equal(["http://zone", ""], CdnConfig.ZoneCdns);
    }

    [Fact]
    public void OtherServerAndNoAnswerAreTold()
    {
        Answer(new CSRspVersionCheck { VerifyGateAddr = "gate:7" }, RESULT.VerifyGateAddr);
        ResManager.Instance.RspVersionCheck(null);
        Answer(new CSRspVersionCheck(), RESULT.Fail);
        Assert.Equal(["NewAddressgate:7", "CheckTimeOut"], _states);
    }

    [Fact]
    public void NewProgramIsFetchedCheckedAndInstalled()
    {
        Publish("built", "new program", Utility.md5bytes("new program"u8.ToArray()));
        _network.Cuts["/apks/9.0/built.apk"] = 4;
        Choose(ButtonType.Yes);
        _content.Game.Until(() =>
        {
            Thread.Sleep(1); // or a minute of the game passes, and with it the client's patience, before the network has answered
            return _host.Calls.Contains("forceExit()");
        });
        Assert.Contains(Path.GetFileName(ResManager.RepackedApkPath), Assert.Single(_host.Of("InstallAPK")));
        Assert.Contains("/apks/9.0/built.apk 4", _network.Asked);
        Assert.Equal("new program", File.ReadAllText(ResManager.RepackedApkPath));
        Assert.Equal("InstallApk", _states[^1]);
    }

    [Fact]
    public void WithoutAnInstallerThePlayerIsSentToThePage()
    {
        Publish("built", "new program", Utility.md5bytes("new program"u8.ToArray()));
        _host.Fail("InstallAPK");
        Choose(ButtonType.Yes);
        _content.Game.Until(() => _host.Calls.Contains("forceExit()"));
        Assert.DoesNotContain(_network.Asked, line => line.Contains("built.apk "));
    }

    /// <param name="md5">That the network has for it; null for none.</param>
    [Theory]
    [InlineData("0123456789abcdef0123456789abcdef")]
    [InlineData(null)]
    public void ProgramThatCannotBeCheckedIsNeverInstalled(string? md5)
    {
        Publish("built", "new program", md5);
        Utility.SafeWriteAllText(ResManager.LocalApkPath, "left by an earlier run");
        Choose(ButtonType.Yes);
        _content.Game.Until(() => _states.Contains("CheckApkFailed") || _host.Calls.Contains("forceExit()"));
        Assert.DoesNotContain(_host.Calls, call => call.StartsWith("InstallAPK"));
    }

    [Theory]
    [InlineData(VERSIONUPGRADETYPE.Optional, false)]
    [InlineData(VERSIONUPGRADETYPE.Force, true)]
    public void OnlyANeededProgramKeepsThePlayerOut(VERSIONUPGRADETYPE type, bool ends)
    {
        Choose(ButtonType.No, type);
        Assert.Equal((ends, !ends), (_host.Calls.Contains("forceExit()"), _states.Contains("Finish")));
    }

    static void End()
    {
        ResManager.DestroyInstance();
        FileDownloadMgr.DestroyInstance();
        HallConnector.DestroyInstance();
        Scheduler.DestroyInstance();
    }

    void Publish(string channel, string program, string? md5)
    {
        _network.Add($"/apks/9.0/{channel}.apk", program);
        _network.Add($"/apks/9.0/{channel}size.txt", $"{program.Length}");
        if (md5 != null)
            _network.Add($"/apks/9.0/{channel}md5.txt", md5);
    }

    void Answer(CSRspVersionCheck answer, RESULT result = RESULT.Success)
    {
        var msg = new CSTcpMsg(CSMsgID.RspVersionCheck, answer);
        msg.Rsp.ErrCode = result;
        ResManager.Instance.RspVersionCheck(msg);
    }

    /// <summary>Waits for the question and answers it.</summary>
    void Choose(ButtonType button, VERSIONUPGRADETYPE type = VERSIONUPGRADETYPE.Optional)
    {
        Answer(new CSRspVersionCheck { UpgradeType = type, ApkCdnUrl = _network.Address + "/", NewApkVersion = "9.0" });
        _content.Game.Until(() => UIPopupDialog.IsVisable);
        UIPopupDialog.Close(button);
    }
}
