using System.Text;

namespace Mirevo.Client.Tests.Lobby;

[Collection(nameof(Game))]
public class ChatLineTests
{
    const float Room = 200;

    [Theory]
    [InlineData("Hello!", true)]
    [InlineData("Has anybody seen my lantern? It was here a moment ago.", false)]
    [InlineData("有人看见我的灯笼了吗？刚才还在这里，现在不见了。", false)]
    [InlineData("😀😀😀😀😀😀😀😀😀😀😀😀😀😀😀😀😀😀😀😀", false)]
    [InlineData("", true)]
    public void WordsEndWhereTheirPlaceEnds(string words, bool fits)
    {
        using var content = new GameContent();
        var node = new RectNode("line") { SizeDelta = new(Room, 24) };
        var text = node.Add<Engine.Text>();
        text.FontSize = 20;
        var line = ChatLine.Fit("Pim", words, text);
        Assert.Equal(fits, line == words);
        if (fits)
            return;
        Assert.EndsWith("...", line);
        Assert.InRange(Utility.GetTextLength("Pim：" + line, text), Room / 2, Room);
        Assert.DoesNotContain(Rune.ReplacementChar, line.EnumerateRunes()); // no half of a sign
    }

    [Fact]
    public void TagsOfAPlayerAreShownAsTheyWereTyped()
    {
        using var content = new GameContent();
        var item = new RectNode("item").Add<UIHallLastChatItem>();
        (item.picIcon, item.textTag, item.textMsg) = (Part<Image>(), Part<Engine.Text>(), Part<Engine.Text>());
        item.InitUI(new() { ChatType = CHATTYPE.World, MsgData = new() { UserName = "<size=90>A", Msg = "<b>" } });
        Assert.Equal("<color=#FFF843>[size=90]A:</color> [b]", item.textMsg.Content);

        T Part<T>() where T : Component, new() => new RectNode("part", item.Node) { SizeDelta = new(400, 24) }.Add<T>();
    }
}
