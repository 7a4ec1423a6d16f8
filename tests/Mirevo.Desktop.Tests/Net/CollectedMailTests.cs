namespace Mirevo.Desktop.Tests.Net;

[Collection(nameof(Game))]
public sealed class CollectedMailTests
{
    /// <summary>The server has given the goods, and the link ends before its answer arrives.</summary>
    [Fact]
    public void WhatLiesInAMailIsGivenOnceThoughTheAnswerGetsLost()
    {
        using var game = new OnlineGame(withConfig: true);
        game.EnterLobby();
        var (mails, bag) = (EmailDataMgr.Instance, BagDataMgr.Instance);
        var mail = mails.GetEmailList().First(EmailDataMgr.HasAwards);
        var award = mail.Awards[0];
        var owned = bag.GetGoodsCount(award.Id, "");
        mails.ReqCanGetEmailAward(mail.Id);
        game.BreakLink();
        game.RunUntil(() => !EmailDataMgr.HasAwards(mails.GetEmailDataById(mail.Id)!));
        game.Settle();
        Assert.Equal(owned + award.Count, bag.GetGoodsCount(award.Id, ""));
    }
}
