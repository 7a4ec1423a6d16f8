namespace Mirevo.Desktop.Tests.Net;

[Collection(nameof(Game))]
public sealed class QuickPhraseTests
{
    [Fact]
    public void APhraseThatWasTakenOutStaysOut()
    {
        using var game = new OnlineGame(withConfig: true);
        game.EnterLobby();
        var phrases = ShortCutChatMgr.Instance;
        Assert.Equal(ShortCutChatMgr.SIItemCount, phrases.Chosen.Count);

        phrases.Toggle(phrases.Chosen[2]);
        var wished = phrases.Chosen.ToList();
        game.Settle();
        phrases.SendMsg();
        game.Until(() => !phrases.IsChanged);
        Assert.Equal(wished, phrases.Chosen);
    }
}
