namespace Mirevo.Desktop.Tests.Net;

/// <summary>The picture book fills through playing.</summary>
[Collection(nameof(Game))]
public sealed class StarTests : IDisposable
{
    public void Dispose() => ConfigManagerProcessor.ReleaseAllConfig();

    [Fact]
    public void WhatAMatchUnlocksIsNewUntilThePlayerHasLooked()
    {
        using var game = new OnlineGame(withConfig: true);
        ConfigManagerProcessor.LoadAllConfig();
        game.EnterLobby();
        var book = ChessCardResManager.Instance;
        var hero = book.HeroCards.First(cards => cards.Count == 3)[0].CardResId;
        Assert.False(book.CheckAllChessLockedByClick());
        book.GetAllChessCurLvAndMaxLv(out _, out var before, out var all);
        Assert.Equal(((uint)book.HeroCards.Count, (uint)book.HeroCards.Sum(cards => cards.Count)), (before, all));

        SelfPlayerInfo.ChessUnlockInfo.SetChessIdAndStar(new() { UnlockedChess = { [hero] = 3, [hero + 1] = 0, [999999] = 2 } });
        Assert.Equal([2, 3], book.GetChessLockedlvList());
        book.GetAllChessCurLvAndMaxLv(out var complete, out var after, out _);
        Assert.Equal((hero, before + 2), (Assert.Single(complete), after));

        book.MarkSeen(hero, 2);
        AccountProfile.Save();
        AccountProfile.Load();
        Assert.Equal((false, true), (ChessCardResManager.IsNew(hero, 2), ChessCardResManager.IsNew(hero, 3)));
        book.MarkSeen(hero, 3);
        Assert.False(book.CheckAllChessLockedByClick());
        SelfPlayerInfo.ChessUnlockInfo.SetChessIdAndStar(new() { UnlockedChess = { [hero] = 2 } });
        Assert.True(SelfPlayerInfo.ChessUnlockInfo.CheckIsUnLock(hero, 3));
        Assert.False(book.CheckAllChessLockedByClick());
    }
}
