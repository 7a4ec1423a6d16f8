namespace Mirevo.Client.Tests.Popups;

[Collection(nameof(Game))]
public sealed class ChoiceTests : IDisposable
{
    readonly GameContent _content = new();
    readonly int _language = Prefs.GetInt("_use_language__", -1);

    public void Dispose()
    {
        Prefs.SetInt("_use_language__", _language);
        _content.Dispose();
    }

    [Fact]
    public void LanguageChangesAtOnce()
    {
        Localization.SetLanguage(LanguageType.English);
        var told = 0;
        UIPopupChangeLanguage.Show(() => told++);
        _content.Game.Run(20);
        var rows = UIPopupChangeLanguage.Instance.OnceItem.Parent!.Children.Where(row => row.ActiveSelf).ToList();
        Assert.Equal(["English"], rows.Where(row => row.Find("Mark")!.ActiveSelf).Select(NameOf));
        _content.Click(rows.Find(row => NameOf(row) != "English")!);
        Assert.Equal((1, "Chinese"), (told, Localization.CurrentLanguage));
        Assert.False(rows.Find(row => NameOf(row) == "English")!.Find("Mark")!.ActiveSelf);
        _content.Press(KeyCode.Escape);
        Assert.False(UIPopupChangeLanguage.HasInstance);
        Assert.Empty(_content.Complaints);
    }

    static string NameOf(Node row) => row.Find("Text")!.Get<Text>()!.Content;
}
