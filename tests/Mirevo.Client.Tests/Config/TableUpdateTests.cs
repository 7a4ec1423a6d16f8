/*
 * Checks how TableUpdate fetches tables that differ from the packaged ones. List plays the
 * server's answer with names and digests, Send the one with contents, and both then run the game
 * for a while so that the work can go on. ServerDataConfigMgr, reached through Store, keeps what
 * arrived and says which bytes count now. These managers are singletons, so End drops them before
 * and after each test.
 */
using System.Text;
using Google.Protobuf;

namespace Mirevo.Client.Tests.Config;

[Collection(nameof(Game))]
public sealed class TableUpdateTests : IDisposable
{
    const string Path = "Config/resbin/modeinfo.bin";

    readonly TestPackage _package = new();
    /// <summary>
    /// Holds changes of state: a report that repeats the last state is left out.
    /// </summary>
    readonly List<(EConfigUpdateState State, bool Relogin)> _states = [];

    public TableUpdateTests()
    {
        HostApi.Host = new TestHost();
        // The packaged table is the single byte 1 and the server's is 2, 3, so the bytes tell
        // which one was used.
        _package.Write(Path, [1]);
        End(); // what earlier tests have left
        // Has to come after End, which destroys the instance that would hold the callback.
        TableUpdate.Instance.ProcessConfigUpdate((state, _, relogin) =>
        {
            if (_states.Count == 0 || _states[^1].State != state)
                _states.Add((state, relogin));
        });
    }

    static ServerDataConfigMgr Store => ServerDataConfigMgr.Instance;

    public void Dispose()
    {
        End();
        HostApi.Host = null;
        _package.Dispose();
        ResUtility.NotifyResUpdate();
    }

    static void End()
    {
        TableUpdate.DestroyInstance();
        ServerDataConfigMgr.DestroyInstance();
        HallConnector.DestroyInstance();
        Scheduler.DestroyInstance();
    }

    /// <summary>
    /// The digest is taken from the bytes given here. Replacing Datas afterwards makes a file that
    /// doesn't fit its digest.
    /// </summary>
    static CSDTGDCommonBin File(string name, byte[] bytes, GDBinType kind = GDBinType.CommonFile) =>
        new() { Name = name, Md5Sum = Utility.GetMd5(bytes), ConfTyp = kind, Datas = ByteString.CopyFrom(bytes) };

    /// <summary>What the server says it has. The contents follow later.</summary>
    void List(params CSDTGDCommonBin[] files)
    {
        var msg = new CSTcpMsg(CSMsgID.RspGdcommonBin);
        msg.Rsp.GDCommonBin = new CSRspGDCommonBin { PvpResourceVersion = "v7", Bins = { files } };
        TableUpdate.Instance.RspGetTableConfigInfo(msg);
        _package.Game.Run(2);
    }

    void Send(params CSDTGDCommonBin[] files)
    {
        var msg = new CSTcpMsg(CSMsgID.RspGdcommonbinData);
        msg.Rsp.GDBinData = new CSRspGDCommonBinData { Bins = { files } };
        TableUpdate.Instance.RspGetTableConfigData(msg);
        _package.Game.Run(3, seconds: 6); // nobody waits for an answer any more
    }

    [Fact]
    public void ServersFileReplacesThePackagedOneAndIsThereAtTheNextStart()
    {
        List(File("modeinfo.bin", [2, 3]));
        // Until the contents arrive, the packaged bytes stay in use and the update isn't finished.
        Assert.Equal([1], Store.GetTableConfigContent(Path)!);
        Assert.DoesNotContain(_states, state => state.State == EConfigUpdateState.Finish);
        Send(File("modeinfo.bin", [2, 3]));
        Assert.Equal((EConfigUpdateState.Finish, false), _states[^1]);
        Assert.Equal([2, 3], Store.GetTableConfigContent(Path)!);
        _states.Clear();
        List(File("modeinfo.bin", [2, 3])); // asked for twice, as the first answer was late
        // The same digest as the stored file's leaves nothing to fetch, so no state is reported.
        Assert.Empty(_states);
        Assert.Equal("v7", ServerDataConfigMgr.ReadCfgVer());

        ServerDataConfigMgr.DestroyInstance();
        // Lets the new instance read the stored files. It has received nothing itself, so 2, 3 can
        // only come from there.
        ResUtility.LocalizeDataReadEnable = true;
        Assert.Equal([2, 3], Store.GetTableConfigContent(Path)!);
    }

    [Fact]
    public void DamagedFileIsAskedForAFewTimesAndThenThePackagedOneStays()
    {
        List(File("modeinfo.bin", [2, 3]));
        var damaged = File("modeinfo.bin", [2, 3]);
        damaged.Datas = ByteString.CopyFrom(2);
        // Six damaged answers are more than the update is willing to ask for, so it must finish
        // within the loop.
        for (var i = 0; i < 6; i++)
            Send(damaged);
        Assert.Equal(EConfigUpdateState.Finish, _states[^1].State);
        Assert.Equal([1], Store.GetTableConfigContent(Path)!);
        // The version v7 isn't recorded when a file is missing, and "0" stands for none.
        Assert.Equal("0", ServerDataConfigMgr.ReadCfgVer());
    }

    [Fact]
    public void ServerThatNeverAnswersDoesNotKeepThePlayerOut()
    {
        // Neither List nor Send is called here, so time alone has to bring the update to its end.
        _package.Game.Run(20, seconds: 3);
        Assert.Equal(EConfigUpdateState.Finish, _states[^1].State);
    }

    [Fact]
    public void ChangedSettingsWantANewLoginAndEmptyTablesNeedNoContent()
    {
        List(File("GlobalConfig.bin", [5], GDBinType.EngineGlobalFile), File("modeinfo.bin", []));
        // An empty table is complete once it is listed. It gives an empty array, not null and not
        // the packaged byte.
        Assert.Empty(Store.GetTableConfigContent(Path)!);
        Send(File("GlobalConfig.bin", [5], GDBinType.EngineGlobalFile));
        // The file of kind EngineGlobalFile is what turns the relogin flag on; a table alone
        // leaves it false.
        Assert.Equal((EConfigUpdateState.Finish, true), _states[^1]);
    }

    [Fact]
    public void OnlyTheTextsOfTheCurrentLanguageAreFetchedAndNothingOutsideTheFolder()
    {
        List(File("Klingon.bin", [5], GDBinType.EngineLocFile), File("../../escape.bin", [5]), File("/etc/escape", [5]));
        // Finish comes without a Send: Klingon isn't the current language, and the other two names
        // lead out of the folder, so nothing was asked for.
        Assert.Equal(EConfigUpdateState.Finish, _states[^1].State);
        Assert.Null(Store.GetTableConfigData("../../escape.bin", GDBinType.CommonFile));
    }

    /// <summary>
    /// A name without its folder, the folder itself, and a file that doesn't exist.
    /// </summary>
    [Theory]
    [InlineData("modeinfo.bin")]
    [InlineData("Config/resbin/")]
    [InlineData("Config/resbin/none.bin")]
    public void WhatIsNoFileGivesNothing(string path) => Assert.Null(Store.GetTableConfigContent(path));

    [Fact]
    public void VersionOfAnotherProgramDoesNotCount()
    {
        ServerDataConfigMgr.WriteCfgVer("abc");
        Assert.Equal("abc", ServerDataConfigMgr.ReadCfgVer());
        var file = ResUtility.LocalizedDataPath + ServerDataConfigMgr.CfgVerName;
        // The stored text is app version, version code and table version. The extra 1 makes the
        // code that of another build, so abc is ignored and "0" comes back.
        System.IO.File.WriteAllText(file, $"{AppUtil.GetAppVersion()}:1{AppUtil.GetVersionCode()}:abc", Encoding.ASCII);
        Assert.Equal("0", ServerDataConfigMgr.ReadCfgVer());
    }
}
