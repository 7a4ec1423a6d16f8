namespace Mirevo.Client.Tests.Economy;

[Collection(nameof(Game))]
public sealed class SellingTests : IDisposable
{
    readonly LobbyGame lobby = new();

    public void Dispose() => lobby.Dispose();

    [Fact]
    public void WhatAFilterHidesIsNotSold()
    {
        foreach (var (id, count) in ((uint, uint)[])[(13005, 3), (10015, 2)])
            BagDataMgr.Instance.AddGoods(new CSDTItem { Id = id, Count = count });
        var goods = new uint[] { 13005, 10015 }.Select(id => BagDataMgr.Instance.GetGoodsData(id)!).ToList();
        UIPopupBagSellSelect.Show(goods);
        lobby.Run(1);
        var all = Sum();
        UIPopupBagSellSelect.Instance.ChooseKinds();
        lobby.Run(1);
        lobby.Content.Click(UIBagItemQualityAndType.Instance.TypeList.GetAllBelow<Text>()
            .First(text => text.Content == GoodsData.TypeName(goods[0].Type)));
        UIBagItemQualityAndType.Instance.OnClickConfirm();
        lobby.Run(1);
        Assert.InRange(Sum(), 1, all - 1);

        static long Sum() => UIPopupBagSellSelect.Instance.GetSellAwards().Sum(award => award.Count);
    }
}
