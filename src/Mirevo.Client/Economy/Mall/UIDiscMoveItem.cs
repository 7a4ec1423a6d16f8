namespace Mirevo.Client.Economy;

/// <summary>An item on a <see cref="UIRotatePanel"/>.</summary>
public class UIDiscMoveItem : TemplateInstance<UIDiscMoveItem>
{
    [Optional] public Image? imgQuality, imgIcon;

    /// <summary>The panel makes this one larger and smaller; none means the whole.</summary>
    [Optional] public RectNode? ScaleTra;

    /// <summary>Degrees on the wheel, kept by the panel.</summary>
    [NotAuthored] public float Angle;

    int _Idx = -1;
    GoodsData? _data;
    Action<UIDiscMoveItem>? _callback;

    public RectNode Tra => RectNode;

    public RectNode GetScaleTra => ScaleTra == null ? Tra : ScaleTra;

    /// <summary>Place among the items of the wheel.</summary>
    public int Idx
    {
        get => _Idx;
        set
        {
            _Idx = value;
            Node.Name = $"{value}";
        }
    }

    public GoodsData? Data => _data;

    /// <param name="callback">Told a click, after what it did to the item.</param>
    public void Init(Action<UIDiscMoveItem>? callback) => _callback = callback;

    /// <summary>The marks for new items and those in use are still to come.</summary>
    [Pending]
    public void SetData(GoodsData? data)
    {
        _data = data;
        if (data is null)
            return;
        imgQuality.SetSpriteDynamic($"lp_border_{data.Quality}");
        imgIcon.SetSpriteDynamic(data.BaseData?.Icon);
    }

    /// <summary>Puts the item on, or takes it off, and tells the panel.</summary>
    [Pending]
    public void OnClickGoods() => _callback?.Invoke(this);
}
