/*
 * Tests how texts, font sizes and nodes follow the chosen language. The constructor puts small
 * English and Japanese tables into a test package and starts every test in English; the tests then
 * switch with Localization.SetLanguage and look at what changed. Localization and Prefs are shared
 * state, so they are reset before use, and the language list is emptied again at the end.
 */
namespace Mirevo.Client.Tests.Widgets;

[Collection(nameof(Game))]
public sealed class LanguageTests : IDisposable
{
    readonly TestPackage _package = new();
    readonly RectNode _root = new("root");

    public LanguageTests()
    {
        _package.AddScrambled("Config/Localization/English.bin", "Hello = Hello {0}\nBye = Bye");
        _package.AddScrambled("Config/Localization/Japanese.bin", "Hello = やあ {0}\nBye = じゃあね");
        // An instance left by an earlier test would not have read the tables added above.
        Localization.DestroyInstance();
        Prefs.DeleteAll();
        Localization.SetCfgLanguages("none");
        Localization.SetCfgLanguages("english,japanese");
        Localization.SetLanguage(LanguageType.English);
    }

    public void Dispose()
    {
        Localization.SetCfgLanguages("");
        _package.Dispose();
    }

    [Fact]
    public void BoundTextFollowsTheLanguage()
    {
        var text = new RectNode("text", _root).Add<Text>();
        text.SetLocalizationText("Hello", 7);
        _package.Game.Run();
        Assert.Equal("Hello 7", text.Content);
        // The text must follow the language even while its node is inactive.
        text.Node.SetActive(false);
        Localization.SetLanguage(LanguageType.Japanese);
        Assert.Equal("やあ 7", text.Content);

        // SetLocalizationText has put this component on the text, so it is found here although the
        // test never added it.
        var binder = text.Get<UILocalization>()!;
        // Takes away the 7, since "Bye" has no placeholder for it.
        binder.SetParams(null);
        binder.Key = "Bye";
        Assert.Equal("じゃあね", text.Content);
        binder.Key = "";
        Assert.Equal("", text.Content);
        text.Node.DestroyNow();
        // The destroyed text must no longer be listening: the test fails if this call throws.
        Localization.NotifyDataChange();
        ((Text?)null).SetLocalizationText("Hello");
    }

    [Fact]
    public void LettersHaveASizeForEachLanguage()
    {
        var text = new RectNode("text", _root).Add<Text>();
        // Set before the component is added, because this is the size that returns for languages
        // without an entry, here English.
        text.FontSize = 24;
        var sizes = text.Node.Add<UITextLocSize>();
        sizes.LanguageNodes = [new() { Language = "Japanese", FontSize = 18 }];
        Localization.SetLanguage(LanguageType.Japanese);
        Assert.Equal(18, text.FontSize);
        Localization.SetLanguage(LanguageType.English);
        Assert.Equal(24, text.FontSize);
    }

    [Fact]
    public void ObjectsAreShownInTheirLanguages()
    {
        var (everywhereElse, own, other) = (new Node("a", _root), new Node("b", _root), new Node("c", _root));
        var nodes = _root.Add<UINodeLocalization>();
        // TagExcapt turns an entry round: its nodes are seen in languages other than the one
        // named. So the first entry shows in English and hides in Japanese, the opposite of the
        // third.
        nodes.LanguageNodes =
        [
            new() { Language = "Japanese", TagExcapt = true, Nodes = [everywhereElse, null] },
            new() { Language = "English", Nodes = [own] },
            new() { Language = "Japanese", Nodes = [other] },
        ];
        // Needed once for the nodes as they are now; the later change of language is followed
        // without a call.
        nodes.Refresh();
        Assert.Equal((true, true, false), (everywhereElse.ActiveSelf, own.ActiveSelf, other.ActiveSelf));
        Localization.SetLanguage(LanguageType.Japanese);
        Assert.Equal((false, false, true), (everywhereElse.ActiveSelf, own.ActiveSelf, other.ActiveSelf));
    }

    [Theory]
    [InlineData("UIPicBanner", true, false)]
    [InlineData("banner", false, false)]
    public void AlternativeIsShownOnPicturesOnly(string parent, bool isFirstShown, bool isSecondShown)
    {
        var (first, second) = (new Node("a", _root), new Node("b", _root));
        // The name of the parent node decides: below "UIPicBanner" one of the two nodes is shown,
        // below "banner" neither.
        var choice = new Node("choice", new Node(parent, _root)).Add<UIAlternativeNodeLocalization>();
        choice.LagsNode = new() { Languages = ["English"], Nodes = [first] };
        // Names no languages: it is the choice for those that the first entry leaves out.
        choice.OtherLagsNode = new() { Nodes = [second] };
        choice.Refresh();
        Assert.Equal((isFirstShown, isSecondShown), (first.ActiveSelf, second.ActiveSelf));
        Localization.SetLanguage(LanguageType.Japanese);
        // In Japanese the two change places; below "banner" both stay hidden.
        Assert.Equal((isSecondShown, isFirstShown), (first.ActiveSelf, second.ActiveSelf));
    }
}
