using System.Text;

namespace Mirevo.Client.Tests.Assets;

/// <summary>The road of a new version of the resources, from the server's word to the text that a player reads.</summary>
[Collection(nameof(Game))]
public sealed class ResourceUpdateTests : IDisposable
{
    const string Tip = "Texts/Tip", Rule = "Texts/Rule";

    readonly TestPackage _package = new();
    readonly ContentServer _network = new();
    readonly List<eResUpdateState> _states = [];

    public ResourceUpdateTests()
    {
        _package.AddText(Tip, "old tip");
        _package.AddText(Rule, "old rule");
        _package.Open();
        Restart();
    }

    static string Download => ResUtility.ResDownloadTmpDataPath;

    static string Base(string version) => $"/VerRes/{AppUtil.GetAppVersion()}/android/{version}/";

    public void Dispose()
    {
        End();
        _network.Dispose();
        _package.Dispose();
        CdnConfig.ResCdns = null;
        Localization.ReloadLanguage(); // the package had no texts
        ResUtility.NotifyResUpdate();
    }

    [Fact]
    public void NewVersionIsUsedAfterTheLogout()
    {
        Publish("7", (Tip, "new tip"));
        Check("7");
        Assert.Equal(eResUpdateState.Logout, _states[^1]);
        Assert.True(ResManager.Instance.MoveTempResAndMap(bCombine: false));
        Assert.Equal("old tip", Read(Tip));
        Restart();
        Assert.Equal(("new tip", "old rule"), (Read(Tip), Read(Rule)));
        Assert.False(Directory.Exists(Download));

        _network.Asked.Clear();
        Check("7");
        Assert.Equal([eResUpdateState.Checking, eResUpdateState.Finish], _states);
        Assert.Empty(_network.Asked);
    }

    /// <param name="copied">Files that are in place when the process ends.</param>
    /// <param name="hasList">The list is written too.</param>
    /// <param name="isLeaving">The download is being deleted, its list or its files first.</param>
    [Theory]
    [InlineData(0, false, "")]
    [InlineData(1, false, "")]
    [InlineData(2, false, "")]
    [InlineData(2, true, "")]
    [InlineData(2, true, "list")]
    [InlineData(2, true, "files")]
    public void MergeThatBreaksOffIsNeverSeen(int copied, bool hasList, string isLeaving)
    {
        Publish("7", (Tip, "new tip"), (Rule, "new rule"));
        Check("7");
        var merge = ResMerge.Begin(CombineType.Cach)!;
        foreach (var name in merge.Files.Take(copied))
            merge.Copy(name);
        if (hasList)
            merge.Finish();
        if (isLeaving == "list")
            File.Delete(Download + "files.txt");
        else if (isLeaving == "files")
            File.Delete(Download + merge.Files[0]);

        ResManager.CheckAtStart();
        ABLoader.Instance.Reload();
        Assert.Equal(("old tip", "old rule"), (Read(Tip), Read(Rule)));
        Restart();
        Assert.Equal(("new tip", "new rule"), (Read(Tip), Read(Rule)));
    }

    [Fact]
    public void MergeThatCannotWriteIsTriedAgainWithTheNextStart()
    {
        Publish("7", (Tip, "new tip"), (Rule, "new rule"));
        Check("7");
        var obstacle = ResUtility.LocalizedDataPath + _package.FileOf(Rule);
        Directory.CreateDirectory(obstacle + "/full");
        Restart();
        Assert.False(ResManager.Instance.ProcessResCombine(null));
        ResManager.Instance.MoveTempResAndMap(bCombine: false);
        Assert.Equal(("old tip", "old rule"), (Read(Tip), Read(Rule)));

        Directory.Delete(obstacle, recursive: true);
        Restart();
        Assert.Equal(("new tip", "new rule"), (Read(Tip), Read(Rule)));
    }

    [Fact]
    public void DownloadThatBreaksOffLeavesNothing()
    {
        Publish("7", (Tip, "new tip"));
        _network.Files.Clear();
        Directory.CreateDirectory(Download);
        File.WriteAllText(Download + "half.ab", "half");
        Restart();
        Assert.Equal("old tip", Read(Tip));
        Assert.False(Directory.Exists(Download));
    }

    [Fact]
    public void WhatIsCutIsContinuedAndWhatIsDamagedIsFetchedAgain()
    {
        Publish("7", (Tip, "new tip"), (Rule, "new rule"));
        var (tip, rule) = (Base("7") + _package.FileOf(Tip), Base("7") + _package.FileOf(Rule));
        _network.Cuts[tip] = 10;
        var intact = _network.Files[rule];
        _network.Files[rule] = [1, 2, 3];
        Check("7", () =>
        {
            if (_network.Asked.Contains(rule + " 0"))
                _network.Files[rule] = intact;
        });
        Assert.Contains(tip + " 10", _network.Asked);
        Restart();
        Assert.Equal(("new tip", "new rule"), (Read(Tip), Read(Rule)));
    }

    [Fact]
    public void FilesOfAnOlderDownloadAreUsedOnlyWhileTheyFit()
    {
        Publish("7", (Tip, "new tip"), (Rule, "new rule"));
        Check("7");
        File.Delete(Download + "files.txt"); // as if it had ended just before
        Publish("8", (Tip, "new tip"));
        _network.Asked.Clear();
        Check("8");
        Assert.Equal([Base("8") + "files.txt 0"], _network.Asked);
        Restart();
        Assert.Equal(("new tip", "old rule"), (Read(Tip), Read(Rule)));
    }

    [Theory]
    [InlineData("../escape.bin")]
    [InlineData("/escape.bin")]
    [InlineData("..\\escape.bin")]
    [InlineData("sub/files.txt")]
    public void NamesOutsideTheFolderAreRefused(string name)
    {
        _network.Add(Base("7") + "files.txt", $"{name}|{Utility.md5bytes([1])}|1|0\n");
        _network.Files[Base("7") + name.TrimStart('/')] = [1];
        Check("7");
        Assert.Equal(eResUpdateState.Finish, _states[^1]);
        Assert.Single(_network.Asked);
    }

    [Theory]
    [InlineData("<html>Log in to the hotel's network</html>")]
    [InlineData("a.bin|0|much|0\n")]
    public void ListThatIsNoneChangesNothing(string text)
    {
        _network.Add(Base("7") + "files.txt", text);
        Check("7");
        Assert.Equal(eResUpdateState.CheckTimeOut, _states[^1]);
        Assert.Equal("1.0", ResManager.ReadResVer());
    }

    /// <param name="size">Bytes that come in place of the file; 0 if it is missing.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(50_000_000)]
    public void AFileThatNeverComesEndsTheDownload(int size)
    {
        Publish("7", (Tip, "new tip"));
        var tip = Base("7") + _package.FileOf(Tip);
        _network.Files.Remove(tip, out _);
        if (size > 0)
            _network.Files[tip] = new byte[size];
        Check("7");
        Assert.Equal(eResUpdateState.CheckTimeOut, _states[^1]);
        Assert.InRange(_network.Asked.Count, 10, 50);
    }

    [Fact]
    public void MissingListIsToldAfterTenAttempts()
    {
        Check("7");
        Assert.Equal((eResUpdateState.ListFileFailed, 10), (_states[^1], _network.Asked.Count));
    }

    /// <summary>A list and its files, all others as the package has them.</summary>
    void Publish(string version, params (string Key, string Text)[] changes)
    {
        var lines = File.ReadAllLines(_package["files.txt"]);
        foreach (var (key, text) in changes)
        {
            var name = _package.FileOf(key);
            var writer = new BundleWriter($"artresources/{key.ToLowerInvariant()}.ab", []);
            writer.Add(key[(key.LastIndexOf('/') + 1)..], "text", Encoding.UTF8.GetBytes(text));
            var bytes = writer.ToBytes();
            _network.Files[Base(version) + name] = bytes;
            lines[Array.FindIndex(lines, line => line.StartsWith(name))] = $"{name}|{Utility.md5bytes(bytes)}|{bytes.Length}|0";
        }
        _network.Add(Base(version) + "files.txt", string.Join('\n', lines) + "\n");
    }

    /// <summary>The server names a version; runs until the client has done what it can.</summary>
    void Check(string version, Action? meanwhile = null)
    {
        _states.Clear();
        var manager = ResManager.Instance;
        manager.ProcessResUpdate((state, _, _) =>
        {
            if (state != eResUpdateState.Disconnect && (_states.Count == 0 || _states[^1] != state))
                _states.Add(state);
        });
        manager.ReqResourceCheck();
        var answer = new CSTcpMsg(CSMsgID.RspResourceVersionCheck);
        answer.Rsp.ResourceVersionCheck =
            new CSRspResourceVersionCheck { ResourceVersion = version, Cdn = _network.Address + "/", SlaveCdn = _network.Address };
        manager.RspResourceCheck(answer);
        _package.Until(() =>
        {
            meanwhile?.Invoke();
            return _states[^1] is not (eResUpdateState.Checking or eResUpdateState.Downloading);
        });
    }

    /// <summary>What the next start does before it asks the server.</summary>
    void Restart()
    {
        End();
        ResManager.CheckAtStart();
        ABLoader.Instance.Reload();
        var isMerged = false;
        if (ResManager.Instance.ProcessResCombine((_, _, finished) => isMerged = finished))
            _package.Until(() => isMerged);
        ResManager.Instance.ProcessResExtract(null);
        ABLoader.Instance.Reload();
    }

    static void End()
    {
        ResManager.DestroyInstance();
        ResUpdateMgr.DestroyInstance();
        DownloadManager.DestroyInstance();
        HallConnector.DestroyInstance();
        Scheduler.DestroyInstance();
    }

    static string Read(string key)
    {
        EngineResLoader.UnloadAll();
        ABLoader.Instance.Reload();
        return EngineResLoader.LoadAsset<TextAsset>(key)?.Text ?? "";
    }
}
