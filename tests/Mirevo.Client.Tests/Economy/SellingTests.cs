namespace Mirevo.Client.Tests.Economy;

[Collection(nameof(Game))]
public sealed class SellingTests : IDisposable
{
    readonly LobbyGame _lobby = new();

    public void Dispose() => _lobby.Dispose();

    [Fact]
    public void OnlyWhatIsPickedIsSold()
    {
        foreach (var (id, count) in ((uint, uint)[])[(13005, 3), (10015, 2)])
            BagDataMgr.Instance.AddGoods(new CSDTItem { Id = id, Count = count });
        UIHallBag.ShowUI(AttachTab.UIHallBagSell);
        _lobby.Run(1);
        var (bag, picks) = (UIHallBag.Instance, UIHallBag.Instance.UIBagPicks);
        Assert.False(picks.btnSellPicks.ActiveSelf);
        _lobby.Content.Click(bag.svfGoods.Node.GetBelow<UIBagSellItem>()!.Node);
        _lobby.Run(1);
        Assert.EndsWith(" 2", picks.sellNum.Content); // one of the three frames stays
        picks.ChooseAll();
        _lobby.Run(1);
        Assert.EndsWith(" 3", picks.sellNum.Content);

        bag.ChooseQuality();
        _lobby.Run(1);
        _lobby.Content.Click(UIBagItemQualityAndType.Instance.TypeList.GetAllBelow<Text>()
            .First(text => text.Content == GoodsData.TypeName(ITEMTYPE.HeadPicFrame)));
        UIBagItemQualityAndType.Instance.OnClickConfirm();
        _lobby.Run(1);
        Assert.Equal((false, false), (picks.IsOn.ActiveSelf, picks.btnSellPicks.ActiveSelf));
        picks.ChooseAll();
        _lobby.Run(1);
        picks.Sell();
        _lobby.Run(1);
        var question = UIPopupBagSellSelect.Instance;
        var (row, all) = (question.svfGoods.Node.GetBelow<UISellItem>()!, question.tgTxt.Content);
        Assert.Equal("2/2", row.textCount.Content);
        row.Less();
        Assert.Equal(("1/2", false), (row.textCount.Content, question.tgTxt.Content == all));
        question.Reset();
        Assert.Equal(("2/2", all), (row.textCount.Content, question.tgTxt.Content));
    }
}
