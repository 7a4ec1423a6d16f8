namespace Mirevo.Client.Economy;

/// <summary>Presents what is chosen in the bag. Beside an avatar stands what it wears.</summary>
public class UIBagAwardShow : GoodsShowcase
{
    /// <summary>Leads to where the player can get it.</summary>
    public Node UIBtnGoodAccess;
    public Node goDecorates;
    public UIBagChessPlayerDecorateItem DecItem;

    readonly List<UIBagChessPlayerDecorateItem> _desItems = [];
    Action<ITEMTYPE>? _decorateClickCallback;
    uint _attach;

    public override void Initialize() => DecItem.Node.SetActive(false);

    /// <param name="attach">The page of the bag, to which the player comes back.</param>
    /// <param name="wearer">Of outfits, who tries them on.</param>
    public void InitUI(GoodsData goodsData, bool bShowDes, uint attach, GoodsDataChessPlayer? wearer = null)
    {
        _attach = attach;
        Show.Wearer = wearer;
        var canBeWatched = goodsData is GoodsDataExperienceCard
            ? goodsData.Presented.Type is ITEMTYPE.ChessPlayerModel or ITEMTYPE.Scene
            : goodsData.Type == ITEMTYPE.RandChest || goodsData.IsLook;
        if (wearer != null && (goodsData.Type == ITEMTYPE.ChessPlayerModel || GoodsDataChessPlayer.IsDress(goodsData.Type)))
            canBeWatched = false; // it stands here already
        Present(goodsData, canBeWatched ? static goods => UIHallAwardShow.OpenUI(goods, canShare: true) : null, bShowDes, isPlayers: true);
        UIBtnGoodAccess.SetActive(goodsData.Count < 1 && GoodsSources.Of(goodsData).Count > 0);
        RefreshChessPlayerDecorates(goodsData);
    }

    /// <summary>An avatar wears something else now.</summary>
    public void ChangeClothes()
    {
        if (CurGoodsData is { Type: ITEMTYPE.ChessPlayerModel })
            HookEnable();
    }

    /// <param name="clicked">Gets the place of the outfit.</param>
    public void SetDecorateClickCallback(Action<ITEMTYPE> clicked) => _decorateClickCallback = clicked;

    public void FindOut() => UIPopupGoodAccess.OpenUI(CurGoodsData, mallGo: false, showTips: true, nameof(UIHallBag), _attach, null);

    void RefreshChessPlayerDecorates(GoodsData goods)
    {
        var avatar = goods is { Type: ITEMTYPE.ChessPlayerModel, Count: > 0 } ? BagDataMgr.Instance.GetChessPlayer(goods.ParentId) : null;
        goDecorates.SetActive(avatar != null);
        if (avatar != null)
            _desItems.ShowFor(avatar.GetDecorateTypes, DecItem, goDecorates,
                (place, type) => place.InitU(type, avatar.GetUsingGoods(type), _decorateClickCallback, avatar));
    }
}
