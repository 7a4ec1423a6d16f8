namespace Mirevo.Client.Tests.Popups;

[Collection(nameof(Game))]
public sealed class ChoiceTests : IDisposable
{
    readonly GameContent content = new();
    readonly int language = Prefs.GetInt("_use_language__", -1);

    public void Dispose()
    {
        Prefs.SetInt("_use_language__", language);
        content.Dispose();
    }

    [Fact]
    public void LanguageChangesAtOnce()
    {
        Localization.SetLanguage(LanguageType.English);
        var told = 0;
        UIPopupChangeLanguage.Show(() => told++);
        content.Game.Run(20);
        var rows = UIPopupChangeLanguage.Instance.OnceItem.Parent!.Children.Where(row => row.ActiveSelf).ToList();
        Assert.Equal(["English"], rows.Where(row => row.Find("Mark")!.ActiveSelf).Select(NameOf));
        content.Click(rows.Find(row => NameOf(row) != "English")!);
        Assert.Equal((1, "Chinese"), (told, Localization.CurrentLanguage));
        Assert.False(rows.Find(row => NameOf(row) == "English")!.Find("Mark")!.ActiveSelf);
        content.Press(KeyCode.Escape);
        Assert.False(UIPopupChangeLanguage.HasInstance);
        Assert.Empty(content.Complaints);
    }

    static string NameOf(Node row) => row.Find("Text")!.Get<Text>()!.Content;
}
