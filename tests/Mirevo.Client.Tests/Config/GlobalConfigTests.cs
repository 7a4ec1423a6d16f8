/*
 * Checks how GlobalConfig combines its packaged JSON file with built-in values, picks an edition,
 * and answers questions about memory limits and play time. The instance and its remembered channel
 * are shared between tests, so Forget drops both before and after each one. A test that replaces
 * the file must call NotifyResUpdate or Forget before it can see the new values.
 */
namespace Mirevo.Client.Tests.Config;

[Collection(nameof(Game))]
public sealed class GlobalConfigTests : IDisposable
{
    const string File = "Config/global/GlobalConfig.bin";

    readonly TestPackage _package = new();

    public GlobalConfigTests() => Forget();

    public void Dispose()
    {
        _package.Dispose();
        Forget();
    }

    static void Forget()
    {
        GlobalConfig.DestroyInstance();
        GlobalConfig.ForgetChannel();
    }

    static GlobalConfig Settings => GlobalConfig.Instance;

    [Fact]
    public void FileNamesWhatDiffersAndIsReadAgainAfterAnUpdate()
    {
        _package.AddScrambled(File,
            """{"QualityColors":[{"r":1,"g":0.5,"b":0,"a":1}],"modelAccessPos":[{"x":1,"y":2,"z":3}],"dicItemSort":[{"type":2,"sort":5},{"type":2,"sort":7}],"unknown":1}""");
        // The list holds a single colour, which also serves for quality 9.
        Assert.Equal(new Color(1, .5f, 0), Settings.GetQualityColor(9));
        Assert.Equal(new Vector3(1, 2, 3), Settings.modelAccessPos[0]);
        // Of two rows for type 2 the later one wins, giving 7. Type 3 has no row and gets 99.
        Assert.Equal((7, 99), (Settings.GetSortByType((ITEMTYPE)2), Settings.GetSortByType((ITEMTYPE)3)));
        Assert.Equal(10, Settings.NetworkConfig.MaxRecvMsgCntPerFrame);

        _package.AddScrambled(File, """{"AddParloInterval":4}""");
        ResUtility.NotifyResUpdate();
        // The new file has no dicItemSort, yet type 2 must still give 7.
        Assert.Equal((4, 7), (Settings.AddParloInterval, Settings.GetSortByType((ITEMTYPE)2)));
    }

    /// <summary>
    /// The first text is well-formed JSON that fails over HallBgm, the second lacks its closing
    /// brace. In both, the 4 that was readable must not stick.
    /// </summary>
    [Theory]
    [InlineData("""{"AddParloInterval":4,"HallBgm":5}""")]
    [InlineData("""{"AddParloInterval":4""")]
    public void DamagedFileChangesNothingAndIsLoggedOnce(string text)
    {
        _package.AddScrambled(File, text);
        _package.TakeLog();
        Assert.Equal(10, Settings.AddParloInterval);
        Assert.Single(_package.TakeLog());
    }

    [Fact]
    public void EditionIsThatOfTheBuildOrTheFirst()
    {
        HostApi.Host = null; // an unknown build counts as the maker's own
        Assert.Equal((true, "CN"), (Settings.GetChannelConfig().PayOpen, Settings.GetChannelConfig().DefaultCountry));
        Forget();
        _package.AddScrambled(File,
            """{"ChannelCfgs":[{"ChannelId":"orsk"},{"ChannelId":"sv","TagResSwitch":true}],"RegResCfgs":[{"Normal":" a/b ","Harmonious":"c/d"}]}""");
        // The row is found by its id, not its position: orsk stands first.
        Assert.Equal("sv", Settings.GetChannelConfig().ChannelId);
        // A path listed as Normal is swapped for its Harmonious one, blanks around it ignored, and
        // then the last slash becomes a colon: a/b, c/d, c:d. A slash at the very end stays.
        Assert.Equal(("c:d", "x/y:z", "x/"),
            (Settings.ProcessRoleTemplatesPath("a/b"), Settings.ProcessRoleTemplatesPath("x/y/z"),
                Settings.ProcessRoleTemplatesPath("x/")));
    }

    /// <summary>
    /// A device gets the highest limit it reaches, so 3000 takes 2000 and not 4000. 500 reaches
    /// none and gets the lowest.
    /// </summary>
    [Theory]
    [InlineData(500, 1000)]
    [InlineData(3000, 2000)]
    [InlineData(8000, 4000)]
    public void DeviceGetsTheLimitsForItsMemory(int memory, int expected)
    {
        List<MemoryConfig> limits = [new() { MaxMemSize = 1000 }, new() { MaxMemSize = 2000 }, new() { MaxMemSize = 4000 }];
        Assert.Equal(expected, Settings.GetCheckConfigByMemSize(limits, memory).MaxMemSize);
        Assert.Equal(1000, Settings.GetCheckConfigByMemSize([], memory).MaxMemSize);
    }

    /// <summary>
    /// On a holiday 179 minutes pass and 180 don't; on another day 100 are too many. The range
    /// 12.30-1.2 runs across the new year. Were 1.1-99.9 not skipped, January 3 would be a holiday
    /// too.
    /// </summary>
    [Theory]
    [InlineData("2025-01-01", 100, true)]
    [InlineData("2025-01-03", 100, false)]
    [InlineData("2024-12-30", 179, true)]
    [InlineData("2024-12-30", 180, false)]
    [InlineData("2025-05-01", 100, true)]
    public void HolidaysAllowMoreTime(string today, int minutes, bool mayPlay)
    {
        var rule = new HolidaysConfigInfo { Days = ["12.30-1.2", "5.1", "nonsense", "1.1-99.9"] };
        Assert.Equal(mayPlay, rule.CheckCanPlay(minutes, DateTime.Parse(today)));
    }
}
