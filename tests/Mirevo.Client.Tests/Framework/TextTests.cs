using System.Text;

namespace Mirevo.Client.Tests.Framework;

[Collection(nameof(Game))]
public sealed class TextTests : IDisposable
{
    /// <summary>Other tests write "about", which has "ab" in it.</summary>
    public void Dispose() => Util.UseBadWords("");

    [Theory]
    [InlineData("xxabcxx", true, true)]
    [InlineData("ab c", true, true)]
    [InlineData("ABC", true, true)]
    [InlineData("xxABCxx", true, true)]
    [InlineData("it has a b child", false, false)] // "a b c", but the c belongs to another word
    [InlineData("a1b2c3", false, true)]
    [InlineData("a b", false, false)]
    [InlineData("", false, false)]
    public void ForbiddenWordsAreFoundBetweenSigns(string text, bool plain, bool filtered)
    {
        Util.UseBadWords("abc");
        Assert.Equal(plain, Util.IsExistBadWords(text));
        Assert.Equal(filtered, Util.IsExistBadWords_ex(text));
    }

    [Theory]
    [InlineData("abcd ab", "**** **")]
    [InlineData("Ab then a B  cd", "** then * *  **")]
    [InlineData("all  good", "all  good")]
    public void ForbiddenWordsAreMasked(string text, string expected)
    {
        Util.UseBadWords("ab\r\nabcd\n");
        Assert.Equal(expected, Util.ReplaceBadWord(text, '*'));
    }

    [Fact]
    public void ForbiddenWordsAreCutOutAndNothingElse()
    {
        Util.UseBadWords("abc");
        Assert.Equal("a nice  day", Util.RemoveBadWord("a nice abc day"));
        Util.UseBadWords("");
        Assert.Equal("abc", Util.ReplaceBadWord("abc", '*'));
    }

    [Theory]
    [InlineData("f.o.o bar", "foo", "***** bar")]
    [InlineData("fxoo", "foo", "fxoo")]
    [InlineData("say f.o", "foobarbaz", "say f.o")]
    [InlineData("say foo-barb", "foobarbaz", "say ********")]
    [InlineData("ffoo", "foo", "f***")]
    public void KeywordsAreMaskedThroughSigns(string text, string keyword, string expected) =>
        Assert.Equal(expected, Util.ReplaceKeyword(text, keyword));

    [Fact]
    public void NamesAreCleanedAndCut()
    {
        Assert.Equal(new string('名', 7), Util.PreprocessNickname(new string('名', 8), 21));
        Assert.Equal("a", Util.PreprocessNickname("a😀", 4));
        Assert.Equal("ab", Util.RemoveEmoji("a☀😀b"));
        Assert.Equal(("word", "  !"), (Util.RemoveBlank("  word  "), Util.RemoveBlank("  !  ")));
        Assert.Equal("[b]", Util.RemoveRichTextChar("<b>"));
        Assert.Equal("ab", Util.RemoveInvisableChar("a \u3000\tb"));
    }

    [Theory]
    [InlineData("see <a href=\"x\">y</a> now", "x", "y", "see  now")]
    [InlineData("<a href=\"x\"/> and <br/>", "x", "x", " and <br/>")]
    [InlineData("<a href=\"x\">y</a> and <br/>", "x", "y", " and <br/>")] // a later closed tag is none of its business
    [InlineData("<a href=\"x", "", "", "<a href=\"x")]
    [InlineData("plain", "", "", "plain")]
    [InlineData(null, "", "", null)]
    public void LinksAreTakenOutOfTexts(string? text, string url, string label, string? rest)
    {
        Assert.Equal(rest, Utility.GetUrl2(text, out var foundUrl, out var foundLabel, remove: true));
        Assert.Equal((url, label), (foundUrl, foundLabel));
    }

    [Fact]
    public void AllLinksAreListedOnce()
    {
        const string text = "<a href=\"a\">1</a>-<a href=\"b\">2</a>";
        Assert.Equal("-", Utility.GetUrl(text, out List<string> links, remove: true));
        Assert.Equal(["a|1", "b|2"], links);
        Assert.Equal(text, Utility.GetUrl(text, out links, remove: false));
        Assert.Equal(2, links.Count);
        Utility.GetUrl(text, out var last, out _, remove: false);
        Assert.Equal("b", last);
    }

    [Fact]
    public void NumbersTurnIntoTexts()
    {
        Assert.Same(123456.ToCachedString(), 123456u.ToCachedString());
        Assert.Equal(("", "MCMXCIV"), (Utility.ToRoman(0), Utility.ToRoman(1994)));
        Assert.Equal([(0u, 100u), (1u, 1u), (1u, 100u)], new[] { 100u, 101u, 200u }.Select(Utility.GetDengJieLv));
        Assert.Equal("<color=#ffd883>6</color>abc", Utility.GetChargeDes("6|abc|7"));
        Assert.Equal("""{"a":1,"b":"x\"y","c":true}""", Utility.KeyValueToJson("a", 1, "b", "x\"y", "c", true, "lost"));
        Assert.Equal(("abc…", "abcdef"), (Utility.GetShortString("abcdef", 4), Utility.GetShortString("abcdef", 6)));
        Assert.Equal(("1,234.5", "1,000"), (Util.FormatExtForCurrency(1234.5, 2), Util.FormatExtForCurrency(1000, 2)));
        Assert.Equal(("20%", "15"), (Util.GetDiscountValue(.8f, true), Util.GetDiscountValue(.85f, false)));
        Assert.Equal(("p/banner_en.png", "a.b/page_en"), (Util.ProcessLagUrl("p/banner.png"), Util.ProcessLagUrl("a.b/page")));
        Assert.Equal(("a{0}", "1-x", "1x"),
            (Util.StringUtil.Format("a{0}"), Util.StringUtil.Format("{0}-{1}", 1, "x"), Util.StringUtil.Concat(1, null, "x")));
    }

    [Fact]
    public void CountDownsUseTheTextsOfTheMall()
    {
        using var texts = new TestTexts(("HallStore_22", "{0}d{1}h"), ("HallStore_23", "soon"), ("HallStore_24", "{0}h{1}m"),
            ("HallStore_15", "{0}:{1}:{2}:{3}"));
        Assert.Equal(["soon", "00h01m", "01d00h"], new[] { 60d, 61, 86400 }.Select(Utility.GetCountDownDayStrMall));
        Assert.Equal(("01:01:01", "01:01:01:01"), (Utility.GetCountDownHourStr(90061), Utility.GetCountDownDayStr(90061)));
        Assert.Equal(["01:05", "10:00", "62:05"], new[] { 65, 600, 3725 }.Select(Utility.GetTimeString));
        Assert.Equal(["09", "10", ""], new[] { 9.9, 10, -.5 }.Select(Utility.GetStandardTimeString));
        Localization.Texts["HallStore_22"] = "{0:0}d {1:0}h";
        Assert.Equal("1d 0h", Utility.GetCountDownDayStrMall(86400));
        Localization.Texts["HallStore_15"] = "{9}";
        Assert.DoesNotContain("01", Utility.GetCountDownDayStr(90061));
    }

    [Fact]
    public void ColoursPackAndUnpack()
    {
        Assert.Equal(new Color(1, 0, 0, 128 / 255f), Utility.RGBAToColor(0xFF000080));
        Assert.Equal((0x00FF00u, 0x00FF00FFu), (Color.Green.ToUint24(), Color.Green.ToUint32()));
        var back = new Color(.2f, .4f, .6f, .5f).Rgb2Yiq().Yiq2Rgb();
        Assert.Equal([.2, .4, .6], new double[] { back.R, back.G, back.B }.Select(part => Math.Round(part, 2)));
    }

    [Fact]
    public void LabelsMeasureAndShorten()
    {
        using var game = new Game();
        var label = new RectNode("label").Add<Text>();
        label.FontSize = 20;
        label.RectNode.SetSize(new Vector2(100, 30));
        const string text = "a rather long line of text";
        var shortened = Utility.GetShortString(text, label);
        Assert.EndsWith("…", shortened);
        Assert.StartsWith(shortened[..^1], text);
        Assert.InRange(Utility.GetTextLength(shortened, label), 60, 100);
        Assert.Equal("ab", Utility.GetShortString("ab", label));
        List<TextLine>? lines = null;
        Assert.True(Utility.GetTextHeight(text, label, 100, 0, ref lines) > Utility.GetTextHeight("a", label));
        Assert.True(lines!.Count > 1);
    }

    [Theory]
    [InlineData(CodingType.UTF8, "abcdefg", "abcdef")]
    [InlineData(CodingType.UTF8, "中文字符", "中文字")]
    [InlineData(CodingType.UTF8, "😀😀", "😀")]
    [InlineData(CodingType.ASCII, "a?a?a", "a?a?")]
    [InlineData(CodingType.Unicode, "éééééée", "éééééé")]
    [InlineData((CodingType)9, "abc", "")]
    public void InputCountsWideCharactersTwice(CodingType type, string text, string expected) =>
        Assert.Equal(expected, InputFieldFliter.Cut(text, type, 6));

    [Fact]
    public void InputIsCutWhileItIsTyped()
    {
        using var game = new Game();
        var node = new RectNode("field");
        node.SetActive(false);
        var field = node.Add<InputField>();
        node.Add<InputFieldFliter>().BYTE_LIMIT = 4;
        node.SetActive(true);
        field.Text = "名字太长";
        Assert.Equal("名字", field.Text);
    }

    [Fact]
    public void EncodingIsGuessed()
    {
        Assert.True(FileEncoding._IsUTF8Bytes("aé中😀"u8.ToArray()));
        Assert.False(FileEncoding._IsUTF8Bytes([0x61, 0xE4, 0x41]));
        Assert.Equal("非预期的byte格式", Assert.Throws<Exception>(() => FileEncoding._IsUTF8Bytes([0x61, 0xE4, 0xB8])).Message);
        using var folder = new TestFolder();
        File.WriteAllBytes(folder["a"], [0xFF, 0xFE, 0x41, 0]);
        Assert.Equal(Encoding.Unicode, FileEncoding.GetType(folder["a"]));
    }
}
