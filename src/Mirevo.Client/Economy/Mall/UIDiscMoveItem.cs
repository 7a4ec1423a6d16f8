namespace Mirevo.Client.Economy;

/// <summary>An item on a <see cref="UIRotatePanel"/>.</summary>
public class UIDiscMoveItem : TemplateInstance<UIDiscMoveItem>
{
    [Optional] public Image? imgQuality, imgIcon;

    /// <summary>The part that the panel scales; null for the whole item.</summary>
    [Optional] public RectNode? ScaleTra;

    /// <summary>Angle on the wheel in degrees, set by the panel.</summary>
    [NotAuthored] public float Angle;

    int _idx = -1;
    GoodsData? _data;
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

    /// <param name="callback">Called after a click was handled.</param>
    public void Init(Action<UIDiscMoveItem>? callback) => _callback = callback;

    /// <summary>Doesn't mark new or used items yet.</summary>
    public void SetData(GoodsData? data)
    {
        _data = data;
        if (data is null)
            return;
        imgQuality.SetSpriteDynamic($"lp_border_{(int)data.Quality}");
        imgIcon.SetSpriteDynamic(data.BaseData?.Icon);
    }

    /// <summary>Starts or stops using the item, and notifies the panel.</summary>
    public void OnClickGoods() => _callback?.Invoke(this);
}
