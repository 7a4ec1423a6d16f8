namespace Mirevo.Client.Economy;

/// <summary>Something to wear, on a <see cref="UIRotatePanel"/>. A click puts it on or takes it off.</summary>
[ResourceConfig("UI/Templates/Common/UIDiscMoveItem")]
public class UIDiscMoveItem : TemplateInstance<UIDiscMoveItem>
{
    [Optional] public Image? imgQuality;

    /// <summary>Marks for what is worn, and for what the player hasn't looked at.</summary>
    public Node goUsing, goNew;

    /// <summary>Place of the picture.</summary>
    public Node GoodsItem;

    /// <summary>The part that the panel scales; null for the whole item.</summary>
    [Optional] public RectNode? ScaleTra;

    /// <summary>Angle on the wheel in degrees, set by the panel.</summary>
    [NotAuthored] public float Angle;

    int _idx = -1;
    GoodsData? _data;
    UIGoodsItem? _cell;
    Action<UIDiscMoveItem>? _callback;

    public RectNode Tra => RectNode;

    public RectNode GetScaleTra => ScaleTra == null ? Tra : ScaleTra;

    /// <summary>Index on the wheel.</summary>
    public int Idx
    {
        get => _idx;
        set
        {
            _idx = value;
            Node.Name = $"{value}";
        }
    }

    public GoodsData? Data => _data;

    static BagDataMgr Bag => BagDataMgr.Instance;

    /// <param name="callback">Called after a click was handled.</param>
    public void Init(Action<UIDiscMoveItem>? callback) => _callback = callback;

    public void SetData(GoodsData? data)
    {
        if (data != null && !ReferenceEquals(data, _data))
        {
            UIGoodsItem.ShowAt(ref _cell, GoodsItem, data, _ => OnClickGoods())?.SetShowName(false);
            _cell?.SetShowCount(bShow: false, null);
            imgQuality.SetSpriteDynamic($"lp_border_{(int)data.Quality}");
        }
        _data = data;
        RefreshState();
    }

    public void RefreshState()
    {
        if (_data is not { } goods)
            return;
        goUsing.SetActive(goods.IsUsing);
        goNew.SetActive(goods is GoodsDataChessPlayer avatar
            ? Bag.IsNewGoods(avatar.CurrentSkinId, "") : Bag.IsNewGoods(goods.ID, goods.InstanceId));
    }

    /// <summary>Starts or stops using the item, and notifies the panel.</summary>
    public void OnClickGoods()
    {
        if (_data is not { } goods)
            return;
        if (goNew.ActiveSelf)
        {
            Bag.AddToGotGoods(goods.ID, goods.InstanceId, bSave: true);
            if (goods is GoodsDataChessPlayer avatar)
                Bag.AddToGotGoods(avatar.CurrentSkinId, "", bSave: true);
            goNew.SetActive(false);
        }
        if (goods.IsValid)
            Change(goods);
        _callback?.Invoke(this);
    }

    protected override void HookEnable()
    {
        Follow(Bag.BagNewGoodsChangeDlg, RefreshState);
        When(Bag.GoodsUsingDlg, _ => RefreshState());
    }

    static void Change(GoodsData goods)
    {
        if (goods is GoodsDataChessPlayer)
        {
            if (!goods.IsUsing)
                Bag.ReqEquipChessPlayer(goods.ID, null);
        }
        else if (goods.Type == ITEMTYPE.Null)
            return;
        else if (!goods.IsUsing && Bag.CheckGoodsCanEquip(goods.Type, goods.ID, goods.InstanceId, bShowTips: true))
            Bag.ReqGoodsSetting(goods.ID, null, bShowTips: true);
        else if (goods.IsUsing && Bag.CheckGoodsCanUnequip(goods.Type, goods.ID, goods.InstanceId, bShowTips: true))
            Bag.ReqGoodsCancelSetting(goods.ID, null, bShowTips: true, canRepeat: false);
    }
}
