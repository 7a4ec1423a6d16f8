/*
 * Checks how Localization looks up a text in the current language's table, fills in values,
 * switches languages, and lets ServerLocalizationManager's texts override packaged ones. The
 * constructor packs a small English and Chinese table, drops the old instance and calls Speak,
 * because the language list and the player's choice outlive a single test.
 */
using System.Text;

namespace Mirevo.Client.Tests.Config;

[Collection(nameof(Game))]
public sealed class LocalizationTests : IDisposable
{
    readonly TestPackage _package = new();

    public LocalizationTests()
    {
        // The entries are uneven on purpose: Two has {1} but no {0}, Tips_3 is missing, and Lines
        // holds a backslash and an n instead of a line break.
        _package.AddScrambled("Config/Localization/English.bin",
            "Hello = Hello {0}\nTwo = a {1}\nLines = a\\nb\nTips_1 = one\nTips_2 = two\nTips_4 = four\nName = Mirevo Pelno!");
        _package.AddScrambled("Config/Localization/Chinese.bin", "Hello = 你好 {0}\nMall_Discount = 折");
        Localization.DestroyInstance();
        Speak("english,chinese");
    }

    public void Dispose()
    {
        Localization.SetCfgLanguages("");
        _package.Dispose();
    }

    /// <summary>Also forgets what the player chose.</summary>
    static void Speak(string languages)
    {
        Prefs.DeleteAll();
        // The list passes through another value first, so that setting it is a change even if an
        // earlier test left the same one.
        Localization.SetCfgLanguages("none");
        Localization.SetCfgLanguages(languages);
        // Refused when the list leaves English out: after "french" the language stays French.
        Localization.SetLanguage(LanguageType.English);
    }

    /// <summary>
    /// A value that travels with its key follows a '|' as the base64 of its UTF-8 bytes.
    /// </summary>
    static string Packed(string value) => Convert.ToBase64String(Encoding.UTF8.GetBytes(value));

    [Fact]
    public void KeysBringTheirValuesAlong()
    {
        Assert.Equal("Hello abc", Localization.GetText("Hello|" + Packed("abc")));
        // A value that isn't base64 counts as empty instead of failing.
        Assert.Equal("Hello ", Localization.GetText("Hello|%%"));
        // One value can fill {0} but not {1}, so the text comes back with its placeholder
        // untouched.
        Assert.Equal("a {1}", Localization.GetText("Two|" + Packed("x")));
        Assert.Equal("Hello 7", Localization.GetText("Hello", 7));
        Assert.Equal("a {1}", Localization.GetText("Two", 7));
        // Two calls above had a value that didn't fit, yet one line is logged.
        Assert.Single(_package.TakeLog(), "The placeholders of the text 'Two' don't match its 1 values: a {1}");
        Assert.Equal("a\nb", Localization.GetText("Lines"));
        Assert.Equal("Mirevo Pelno Lite!", Localization.GetText("Name"));
        // An unknown or empty key gives an empty text, not the key itself.
        Assert.Equal("", Localization.GetText("Nothing"));
        Assert.Equal("", Localization.GetText("|Hello"));
    }

    [Fact]
    public void TagsInWhatPlayersWriteAreLetters()
    {
        // A zero-width space behind the '<' stops it from opening a tag. Plain strings and packed
        // values are treated alike; a value wrapped in Markup goes in unchanged.
        Assert.Equal("Hello <\u200Bsize=999>XX", Localization.GetText("Hello", "<size=999>XX"));
        Assert.Equal("Hello <\u200Bb>x", Localization.GetText("Hello|" + Packed("<b>x")));
        Assert.Equal("Hello <b>x</b>", Localization.GetText("Hello", new Markup("<b>x</b>")));
    }

    [Fact]
    public void AnotherLanguageReachesOpenWindowsAndTheNextStart()
    {
        var seen = "";
        void Note() => seen += Localization.GetText("Hello", 1);
        Localization.DataChgDlg.Add(Note);
        // Of the three calls one succeeds: the second asks for the language already in use, the
        // third for one the list doesn't name. Note therefore runs once, and seen holds a single
        // text.
        Assert.True(Localization.SetLanguage(LanguageType.ChineseSimplified));
        Assert.False(Localization.SetLanguage(LanguageType.ChineseSimplified));
        Assert.False(Localization.SetLanguage(LanguageType.Thai));
        Localization.DataChgDlg.Remove(Note);
        Assert.Equal("你好 1", seen);
        // The Chinese form counts in tenths of the price, so .8 is written as 8.0. The sign comes
        // from Mall_Discount, and 20 becomes its size tag.
        Assert.Equal("8.0\n<size=20>折</size>", Localization.GetDiscountText(.8f, true, 20));

        // Dropping the instance stands for a restart, after which the stored choice has to be
        // found again.
        Localization.DestroyInstance();
        Assert.Equal(("Chinese", "zh_CN"), (Localization.CurrentLanguage, Localization.CurrentLanguageSimple));
    }

    [Fact]
    public void TableThatLostItsEndCountsAsMissing()
    {
        const string file = "Config/Localization/Chinese.bin";
        var whole = File.ReadAllBytes(_package[file]);
        // The length listed here is what later gives the shortened table away.
        _package.Write("files.txt", Encoding.UTF8.GetBytes($"{file}|0|{whole.Length}|0\n"));
        Localization.SetLanguage(LanguageType.ChineseSimplified);
        Assert.Equal("你好 1", Localization.GetText("Hello", 1));

        // Unscrambling keeps each byte at its place, so the last line break found there is also
        // the place to cut the scrambled bytes. The rest is a readable table with its Hello line
        // intact; it is the length that no longer fits.
        _package.Write(file, whole[..(Array.LastIndexOf(Utility.XorCrypt(whole, Utility.ScramblerStep)!, (byte)'\n') + 1)]);
        _package.TakeLog();
        Localization.ReloadLanguage();
        Localization.ReloadLanguage();
        // The whole table is given up, so even Hello, which survived the cut, comes from English.
        // Two reloads log one line.
        Assert.Equal("Hello 1", Localization.GetText("Hello", 1));
        Assert.Single(_package.TakeLog());
    }

    /// <summary>
    /// An empty list allows 16 languages. Names are matched without regard to case, unknown ones
    /// are dropped, and a list with no known name leaves English alone.
    /// </summary>
    [Theory]
    [InlineData("", 16, "English")]
    [InlineData("ENGLISH, klingon", 1, "English")]
    [InlineData("klingon", 1, "English")]
    [InlineData("french", 1, "French")]
    public void GameSpeaksWhatItsEditionNames(string list, int count, string language)
    {
        Speak(list);
        Assert.Equal(language, Localization.CurrentLanguage);
        Assert.Equal(count, Localization.GetSupportLanguages().Count);
    }

    [Fact]
    public void CodesOfLanguages()
    {
        Assert.Equal(("it-IT", "zh-Hans", "en"),
            (Localization.GetLanguageSimple(LanguageType.Italian), Localization.GetLanguageSimple(LanguageType.Chinese),
                Localization.GetLanguageSimple(LanguageType.Unknown)));
        Assert.Equal(("简体中文", "English"), (Localization.GetLanguageBySimple("zh-Hans"), Localization.GetLanguageBySimple("xx")));
    }

    /// <summary>
    /// The gap at 3 ends the search, so Tips_4 isn't reached.
    /// </summary>
    [Fact]
    public void NumberedTextsEndAtTheFirstGap()
    {
        var texts = new List<string>();
        Localization.QueryTextByPrefix("Tips", texts, false, 3);
        Assert.Equal(["one", "two"], texts);
    }

    [Fact]
    public void TextsOfTheServerWinAndAreRememberedByTheirDigest()
    {
        ServerLocalizationManager.DestroyInstance(); // of an earlier test
        var texts = ServerLocalizationManager.Instance;
        // The row under LanguageKey names the columns for the other rows. English is second there,
        // so Hello takes its second text.
        var rows = new Dictionary<string, LanguageData>
        {
            [ServerLocalizationManager.LanguageKey] = new() { Languages = { "Chinese", "English" } },
            ["Hello"] = new() { Languages = { "服", "from the server" } },
        };
        // A row's digest is the MD5 of its serialised message, so rows already held can be
        // recognised without being sent again.
        var digests = rows.ToDictionary(row => row.Key, row => Utility.md5bytes(Utility.SavePbRes(row.Value)!));
        texts.UpdateMd5List(digests);
        Assert.Equal(.4f, texts.GetEstimateUpdateTime(), 3);
        var reply = new Mirevo.Protocol.CSTcpMsg(CSMsgID.RspGetLanguageData);
        reply.Rsp.GetLanguageData = new CSRspGetLanguageData { Datas = { rows } };
        texts.RspGetLanguageData(reply);
        Assert.Equal("from the server", Localization.GetText("Hello"));

        // An empty list withdraws the server's rows, and the packaged text is back.
        texts.UpdateMd5List(new Dictionary<string, string>());
        Assert.Equal("Hello 1", Localization.GetText("Hello", 1));
        texts.UpdateMd5List(digests);
        // The same digests again need no download: the rows were kept while they weren't in use.
        Assert.Equal(0, texts.GetEstimateUpdateTime());
        Assert.Equal("from the server", Localization.GetText("Hello"));
        ServerLocalizationManager.DestroyInstance();
        Mirevo.Client.App.HallConnector.Instance.Disconnect(0);
    }
}
