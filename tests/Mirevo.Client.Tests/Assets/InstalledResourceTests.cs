using System.Text;

namespace Mirevo.Client.Tests.Assets;

/// <summary>What lies on the device, and whether it may be used.</summary>
[Collection(nameof(Game))]
public sealed class InstalledResourceTests : IDisposable
{
    readonly TestPackage _package = new();

    public InstalledResourceTests() => _package.Write("files.txt", "a|0|1|0\n"u8.ToArray());

    static string Data => ResUtility.LocalizedDataPath;

    static string Program => $"{AppUtil.GetAppVersion()}:{AppUtil.GetVersionCode()}";

    public void Dispose() => _package.Dispose();

    [Theory]
    [InlineData("{0}:7.1", "a|0|1|0", "7.1")]
    [InlineData("{0}:7:1", "a|0|1|0", "7")]
    [InlineData("{0}", "a|0|1|0", null)]
    [InlineData("{0}1:7", "a|0|1|0", null)]
    [InlineData("1.{0}:7", "a|0|1|0", null)]
    [InlineData("", "a|0|1|0", null)]
    [InlineData("{0}:7", "a|0|1", null)]
    [InlineData("{0}:7", "", null)]
    public void OnlyResourcesOfThisProgramStay(string record, string list, string? version)
    {
        Utility.SafeWriteAllText(Data + "ResVer", string.Format(record, Program));
        Utility.SafeWriteAllText(Data + "files.txt", list);
        Utility.SafeWriteAllText(ResUtility.ResDownloadTmpDataPath + "half", "");
        ResManager.CheckAtStart();
        Assert.Equal((version ?? "0.0", version != null), (ResManager.ReadResVer(), Directory.Exists(Data)));
        Assert.Equal(version != null, ResManager.Instance.IsResWaitCombine);
        Assert.False(ResUtility.LocalizeDataReadEnable);
    }

    [Fact]
    public void FirstStartTakesThePackageAsInstalled()
    {
        ResManager.CheckAtStart();
        Assert.False(ResManager.Instance.ProcessResExtract(null));
        Assert.Equal(("1.0", "a|0|1|0"), (ResManager.ReadResVer(), ResManager.Instance.ClientResArray.Single()));
        Assert.True(ResUtility.LocalizeDataReadEnable);
    }

    [Fact]
    public void WhatWasInstalledForAnotherPackageGoes()
    {
        Start(1);
        ResManager.Instance.ProcessResExtract(null);
        Start(1);
        Assert.True(Directory.Exists(Data));
        Start(2);
        Assert.False(Directory.Exists(Data));
        AppUtil.Reset();

        void Start(int build)
        {
            _package.Write("build.json", Encoding.UTF8.GetBytes($"{{\"VersionCode\":{build}}}"));
            AppUtil.Reset();
            ResManager.CheckAtStart();
        }
    }

    /// <summary>The package's file helps until the next login, whose check finds exactly this one missing.</summary>
    [Theory]
    [InlineData("new tex")]
    [InlineData("new tixt")]
    public void ADamagedDownloadIsReplacedAndFetchedAgain(string damaged)
    {
        const string name = "Config/Tip.bin";
        _package.Write(name, "old text"u8.ToArray());
        Utility.SafeWriteAllText(Data + "files.txt", $"{name}|{Utility.md5bytes("new text"u8.ToArray())}|8|0\na|0|1|0");
        Utility.SafeWriteAllText(Data + "ResVer", Program + ":7");
        Utility.SafeWriteAllText(Data + name, "new text");
        ResManager.CheckAtStart();
        Assert.Equal("new text", ResUtility.ReadAssetText(name));
        Utility.SafeWriteAllText(Data + name, damaged);
        Assert.Equal("old text", ResUtility.ReadAssetText(name));
        Assert.Equal((ResManager.EmptyResVer, "a|0|1|0", false),
            (ResManager.ReadResVer(), ResManager.Instance.ClientResArray.Single(), File.Exists(Data + name)));
        Assert.False(ResManager.IsResVerOutOfDate());
    }

    /// <summary>Nobody reads a bundle as a whole.</summary>
    [Fact]
    public void ABundleThatWasCutOffIsFetchedAgain()
    {
        Utility.SafeWriteAllText(Data + "files.txt", "art/a.ab|0|5|0\nart/b.ab|0|5|0");
        Utility.SafeWriteAllText(Data + "ResVer", Program + ":7");
        Utility.SafeWriteAllText(Data + "art/a.ab", "whole");
        Utility.SafeWriteAllText(Data + "art/b.ab", "cut");
        ResManager.CheckAtStart();
        Assert.Equal((ResManager.EmptyResVer, "art/a.ab|0|5|0"), (ResManager.ReadResVer(), ResManager.Instance.ClientResArray.Single()));
        Assert.Equal((true, false), (File.Exists(Data + "art/a.ab"), File.Exists(Data + "art/b.ab")));
    }

    [Fact]
    public void RepairDeletesEverythingOnceAtATime()
    {
        ResManager.Instance.ProcessResExtract(null);
        var reports = new List<(long, long, bool)>();
        ResFixMgr.Instance.Fix(ResFixType.Cache, (total, done, finished) =>
        {
            ResFixMgr.Instance.Fix(ResFixType.Cache, (_, _, _) => Assert.Fail("a second one"));
            reports.Add((total, done, finished));
        });
        Assert.Equal([(1, 1, true)], reports);
        Assert.True(ResFixMgr.Instance.CurrentFix!.IsFinishFix);
        Assert.False(Directory.Exists(Data));
    }

    [Fact]
    public void ListsDifferWhereAnythingOfAFileDiffers()
    {
        string[] here = ["a|0|1|0", "b|0|1|0", "c|0|1|1", "short|0|1"];
        string[] there = ["a|0|1|0", "new|0|1|0", "b|0|2|0", "c|0|1|0", "d|0|1|1", "long|0|1|0|0"];
        var differences = new List<ResInfo>();
        Assert.False(new ResCompareHandler(here, there).TryMatch(ResInfo.ResType.Default, differences));
        Assert.Equal(["new 0", "b 1", "c 2"], differences.Select(info => $"{info._Name} {info._index}"));
        Assert.True(new ResCompareHandler(here, []).TryMatch(ResInfo.ResType.Default, differences));
    }

    [Fact]
    public void NoticesBeforeTheLoginAreKeptWhileTheNetworkSaysNothingUseful()
    {
        using var network = new ContentServer();
        using var host = new TestHost();
        host["GetCdnUrls"] = network.Address;
        host["getRegionsFileName"] = "regions";
        CDNDownLoadNotice.DestroyInstance();
        var notices = CDNDownLoadNotice.Instance;
        network.Add("/Res/NotVer/BeforeLoginNotice/regions_notice.txt", "[]");
        Assert.False(notices.CheckFileInLocal(true));
        _package.Until(() => notices.CheckFileInLocal(false));
        network.Files.Clear();
        notices.ReqNetRes();
        _package.Until(() => network.Asked.Count == 2);
        for (var i = 0; i < 30; i++, Thread.Sleep(3))
            _package.Game.Run();
        Assert.Equal("[]", notices.GetCDNNoticeJsonString());
        CDNDownLoadNotice.DestroyInstance();
    }
}
