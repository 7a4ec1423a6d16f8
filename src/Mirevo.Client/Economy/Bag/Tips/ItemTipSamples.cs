/*
 * Offers sample calls of the item tip windows, keyed by window name, with a suffix where a window
 * has a second sample. The entries are lambdas, so reading the table opens nothing until one is
 * run. Each read builds a new dictionary.
 */
namespace Mirevo.Client.Economy;

sealed class ItemTipSamples : WindowSamples
{
    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIPopupTipsExt)] = () => UIPopupTipsExt.ShowItem(Control(-300, 100), Text("Common_Prompt"), LongText),
        [nameof(UIPopupTipsExt) + "-left"] =
            () => UIPopupTipsExt.ShowItem(Control(400, -100), "", Text("NetExp_0"), eTipsPos.Left, isNeedShade: true),
        [nameof(UIPopupTipsGoodsExt)] = () =>
            UIPopupTipsGoodsExt.ShowItem(Control(-200, -100), eTipsPos.Above, isNeedShade: false, 0, 1, eTipsInfo.Count,
                GoodsData.Create(1000, 300), GoodsData.Create(13005, 1), GoodsData.Create(10074, 1)),
        [nameof(UIPopupGoodsTips)] = () =>
            UIPopupGoodsTips.ShowAwards(Control(0, -100),
                [new Award { Id = 1000, Count = 300 }, new Award { Id = 3286, Count = 2 }, new Award { Id = 13005, Count = 1 }]),
    };
}
