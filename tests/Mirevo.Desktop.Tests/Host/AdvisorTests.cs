namespace Mirevo.Desktop.Tests.Host;

[Collection(nameof(Game))]
public sealed class AdvisorTests : IDisposable
{
    readonly GameContent _content = new();

    public AdvisorTests() => ConfigManagerProcessor.LoadAllConfig();

    public void Dispose()
    {
        ConfigManagerProcessor.ReleaseAllConfig();
        _content.Dispose();
    }

    [Theory]
    [InlineData("en", "who is kettleburn??", "Kettleburn:")]
    [InlineData("en", "How can I get rid of a piece", "Drag it onto Sell")]
    [InlineData("en", "it lags, the frames stutter", "Choose a lower graphics quality")]
    [InlineData("en", "my friend and me in one team", "Press the plus")]
    [InlineData("en", "colourless green ideas sleep furiously", "I don't know that")]
    [InlineData("en", "?!", "I don't know that")]
    [InlineData("zh", "棋子怎么出售", "把它拖到棋盘下方的“出售”")]
    public void EverydayQuestionsAreUnderstood(string language, string question, string answer)
    {
        Localization.SetLanguage(language == "zh" ? LanguageType.ChineseSimplified : LanguageType.English);
        var advice = new Advisor().Ask(question);
        Assert.StartsWith(answer, advice.Text);
        Assert.Equal(advice.Text.StartsWith("I don't"), advice.Nearest.Length == 3);
    }

    [Fact]
    public void EveryDoorLeadsSomewhere()
    {
        Assert.All(PreparedAnswers.Doors.Values, door => Assert.NotNull(WindowRegistry.Find(door.Window, ClientCode.Floors)));
    }
}
