using Mirevo.TestKit;

namespace Mirevo.ContentBuilder.Tests;

/// <summary>One thing has one name, or players look for two.</summary>
public class WordingTests
{
    /// <summary>The words that players type into the helper are theirs.</summary>
    const string Helper = "Robot_";

    [Theory]
    [InlineData("English", "tournament", "cup")]
    [InlineData("English", "chest", "box")]
    [InlineData("English", "season pass", "battle pass")]
    [InlineData("English", "hero book", "picture book")]
    [InlineData("English", "equipped", "in use")]
    [InlineData("English", "customer service", "help")]
    [InlineData("Chinese", "比赛", "对局")]
    [InlineData("Chinese", "通行证", "战令")]
    [InlineData("Chinese", "牌桌", "棋桌")]
    [InlineData("Chinese", "血量", "生命")]
    [InlineData("Chinese", "大乱斗", "乱斗")]
    [InlineData("Chinese", "个棋子", "枚棋子")]
    [InlineData("Chinese", "客服", "帮助")]
    [InlineData("Chinese", "通讯软件", "聊天应用")]
    public void TextsKeepToOurTerms(string language, string other, string term)
    {
        var texts = SourceTree.Read(Path.Combine(Repository.Root, "content")).Under($"texts/{language}", ".txt")
            .SelectMany(file => file.Lines()).Select(line => line.Pair());
        var found = texts.Where(text => Shown(text).Contains(other, StringComparison.OrdinalIgnoreCase)).Select(text => text.Key).ToArray();
        Assert.True(found.Length == 0, $"'{other}' is called '{term}' everywhere else: {string.Join(", ", found)}");
    }

    static string Shown((string Key, string Value) text) =>
        text.Key.StartsWith(Helper, StringComparison.Ordinal) && text.Value.Split('|') is [var question, _, var answer]
            ? question + answer : text.Value;
}
