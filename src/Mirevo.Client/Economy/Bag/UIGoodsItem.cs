namespace Mirevo.Client.Economy;

/// <summary>A cell that shows an item, with picture, quality, count and name. Used everywhere in the game.</summary>
[ResourceConfig("UI/Templates/Common/UIGoodsItem")]
public partial class UIGoodsItem : UILink, IScrollViewFillItem
{
    const float GrayAlpha = 2 / 3f;

    /// <summary>Figures are slim and boards are flat. In the usual size both would look small.</summary>
    const float FigureScale = 1.35f;
    const string Figures = "PlayerSkin_", Boards = "item_chessboard_skin_";

    static readonly Vector2 _tallSize = new(128, 176);

    /// <summary>Cuts figures to the cell.</summary>
    [Optional] public Image? Mask;

    [Authored] Image _imgIcon, _picBack, _imgQuaBorder, _imgType;
    [Authored] Node _picOwnTag, _picUnOwnTag;
    [Authored] CanvasGroup _uiGoodsItem;
    GrayGraphics? _gray;
    Action<UIGoodsItem>? _callback;
    bool _bDefCB;
    eTipsPos _eTipsPos = eTipsPos.Auto;

    /// <summary>Of the usual cell, and of most pictures.</summary>
    Vector2 _size, _iconSize;

    /// <summary>The displayed item.</summary>
    public GoodsData? goodData { get; private set; }

    public override void Initialize()
    {
        InitTexts();
        (_size, _iconSize) = (RectNode.SizeDelta, _imgIcon?.RectNode.SizeDelta ?? default);
        _gray = Get<GrayGraphics>();
        _gray?.SetGray(false);
    }

    /// <param name="data">Null changes nothing.</param>
    /// <param name="callback">Called on a click.</param>
    /// <param name="bDefCB">A click shows the item's description instead.</param>
    /// <param name="adjustTxtSize">Keeps the count readable in small cells.</param>
    /// <param name="IsRectangle">Uses a tall cell, for figures.</param>
    /// <param name="tipsPosType">Position of the description.</param>
    public virtual void InitUI(GoodsData? data, Action<UIGoodsItem>? callback, bool bDefCB,
        bool adjustTxtSize = false, bool IsRectangle = false, eTipsPos tipsPosType = eTipsPos.Auto)
    {
        DoInitIfDont();
        (goodData, _callback, _bDefCB, _eTipsPos) = (data, callback, bDefCB, tipsPosType);
        SetAlpha(1);
        if (data is null)
            return;
        if (IsRectangle && data.Type == ITEMTYPE.ChessPlayerModel)
            ShowFigure(data);
        else
            ShowItem(data);
        _imgType.SetSpriteDynamic($"ck_type_{(int)data.Type}", isAutoSetNativeSize: true);
        SetOwnTag(false);
        SetUnOwnTag(false);
        FitCount(adjustTxtSize);
        UpdateContent();
    }

    /// <summary>Shows goods at a place of a window.</summary>
    /// <param name="cell">Made once, and kept by the window.</param>
    /// <param name="isRectangle">Uses a tall cell for figures.</param>
    public static UIGoodsItem? ShowAt(ref UIGoodsItem? cell, Node place, GoodsData? goods, Action<UIGoodsItem>? callback = null,
        bool isRectangle = false)
    {
        if ((cell ??= SceneObjectPoolMgr.Alloc<UIGoodsItem>()) is not { } shown)
            return null;
        shown.Node.ResetTransfrom(place);
        shown.InitUI(goods, callback, bDefCB: false, IsRectangle: isRectangle);
        shown.SetShowTypeMark(false);
        return shown;
    }

    /// <summary>A click opens the view for this type of item, or its description for <see cref="UseDefaultClickGoods"/>.</summary>
    public virtual void SetFillParam(object? p, int idx)
    {
        if (p is GoodsData goods)
            InitUI(goods, static cell => FunctionSkip.OpenUIByGoodsData(cell.goodData, cell.Node, eTipsPos.Above), false);
        else if (p is UseDefaultClickGoods explained)
            InitUI(explained.GoodsData, null, true);
    }

    public void SetOwnTag(bool show) => _picOwnTag.SetActive(show);

    public void SetUnOwnTag(bool show) => _picUnOwnTag.SetActive(show);

    /// <summary>The mark of its kind, which is shown at first.</summary>
    public void SetShowTypeMark(bool show) => _imgType.Node.SetActive(show);

    /// <summary>Greys out items that are used up or unavailable.</summary>
    public void SetGray(bool bGray)
    {
        SetAlpha(bGray ? GrayAlpha : 1);
        _txtCnt.Node.SetActive(!bGray);
        _gray?.SetGray(bGray);
    }

    public void SetQuaBorderIsShow(bool show)
    {
        if (Mask != null)
            Mask.Enabled = show;
        if (Mask?.Get<ShapeMask>() is { } shape)
            shape.Enabled = show;
        _imgQuaBorder.Node.SetActive(show);
    }

    public void SetCanClick(bool can)
    {
        if (_imgIcon != null)
            _imgIcon.HitTarget = can;
    }

    public void SetCanvasGroupValue(float alpha)
    {
        if (_uiGoodsItem != null)
            _uiGoodsItem.Alpha = alpha;
    }

    public void OnClick()
    {
        if (_bDefCB)
            UIPopupTipsExt.ShowItem(_imgIcon == null ? Node : _imgIcon.Node, goodData, _eTipsPos);
        else
            _callback?.Invoke(this);
    }

    void ShowItem(GoodsData data)
    {
        RectNode.SizeDelta = _size;
        _picBack.SetSpriteDynamic($"ck_back_qua_{(int)data.Quality}");
        _imgIcon.SetSpriteDynamic(data.GetSpriteName(data.Type == ITEMTYPE.Scene ? eSpriteSizeType.Big : eSpriteSizeType.Null));
        if (_imgIcon != null)
        {
            _imgIcon.RectNode.SizeDelta = _iconSize * (IsSmall(data.BaseData?.Icon ?? "") ? FigureScale : 1);
            _imgIcon.Crops = data.BaseData?.Icon.StartsWith(Boards, StringComparison.Ordinal) == true;
        }
        _imgQuaBorder.SetSpriteDynamic($"ck_border_qua_{(int)data.Quality}");
        if (_txtName != null)
            (_txtName.Content, _txtName.Color) = (data.Name, GlobalConfig.Instance.GetQualityColor((int)data.Quality));
    }

    static bool IsSmall(string icon) =>
        icon.StartsWith(Figures, StringComparison.Ordinal) || icon.StartsWith(Boards, StringComparison.Ordinal);

    void ShowFigure(GoodsData data)
    {
        RectNode.SizeDelta = _tallSize;
        Mask.SetSpriteDynamic("ty_pz_kuang_mask", isAutoSetNativeSize: true);
        _picBack.SetSpriteDynamic($"ck_back_qua_REC_{(int)data.Quality}");
        _imgIcon.SetSpriteDynamic(GlobalConfig.Instance.GetRegResImage($"PlayerSkin_{data.ID}_s"), isAutoSetNativeSize: true);
        _imgQuaBorder.SetSpriteDynamic($"ck_border_qua_REC_{(int)data.Quality}");
    }

    void SetAlpha(float alpha)
    {
        foreach (var image in (ReadOnlySpan<Image?>)[_picBack, _imgIcon, _imgQuaBorder, _imgType])
            if (image != null)
                image.Color = image.Color.WithAlpha(alpha);
    }
}
