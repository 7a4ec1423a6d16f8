using System.Collections;

namespace Mirevo.Client.Economy;

/// <summary>
/// Lists goods beside a control, as long as the control exists. A click on one of them presents it, one anywhere else closes the list.
/// </summary>
[ResourceConfig("UI/Templates/Common/UIPopupTipsGoodsExt")]
public class UIPopupTipsGoodsExt : UIClosableMenu<UIPopupTipsGoodsExt>
{
    /// <summary>One arrow per side, in the order of <see cref="eTipsPos"/>.</summary>
    public Node?[] ArrowObjs = [];

    /// <summary>Contains the rows, which are copies of <see cref="AwardNodeObj"/>.</summary>
    public Node GoodsItemRect;
    public UITipsGoodsRow AwardNodeObj;

    /// <summary>The part to position.</summary>
    public RectNode TraRoot;

    /// <summary>Distance between control and tip, in world units.</summary>
    public float OffsetDis = 10;

    public string AudioTips = "Sound/UI:ui_open_des";

    readonly List<UITipsGoodsRow> _rows = [];
    Node? _targetObj;
    Routine? _placing;

    /// <param name="obj">Null hides it.</param>
    /// <param name="isNeedShade">Ignored: it would hide the control.</param>
    /// <param name="offsetX">Shifts the tip, but not its arrow.</param>
    public static void ShowItem(Node? obj, eTipsPos tp, bool isNeedShade, float offsetX, float scale, eTipsInfo info,
        params GoodsData?[]? goodsDatas)
    {
        if (obj is not RectNode { IsDestroyed: false } target)
            Hide();
        else if (goodsDatas is { Length: > 0 })
        {
            ShowPopup();
            if (HasInstance)
                Instance.Show(target, tp, offsetX, scale, info, goodsDatas);
        }
    }

    public static void Hide() => DestroyInstance();

    protected override void OnInitialize()
    {
        base.OnInitialize();
        Node.Position = Vector3.Zero;
        TraRoot.SetActive(false);
        AwardNodeObj.Node.SetActive(false);
    }

    protected override void HookLateUpdate()
    {
        if (_targetObj == null)
            Close();
    }

    void Show(RectNode target, eTipsPos side, float offsetX, float scale, eTipsInfo info, GoodsData?[] goods)
    {
        _targetObj = target;
        AudioManager.PlayEffect(AudioTips);
        _rows.ShowFor([.. goods.OfType<GoodsData>()], AwardNodeObj, GoodsItemRect, (row, one) => row.Show(one, info));
        var place = TipPlace.Beside(target, side);
        for (var i = 0; i < ArrowObjs.Length; i++)
            ArrowObjs[i]?.SetActive(i == (int)place.Side);
        (TraRoot.Pivot, TraRoot.LocalScale) = (place.Pivot, new Vector3(scale));
        StopRoutine(_placing);
        _placing = StartRoutine(Place(new Vector3(place.Point + place.Away * OffsetDis, 0), offsetX,
            place.Side is eTipsPos.Above or eTipsPos.Below ? ArrowObjs[(int)place.Side] : null));
    }

    /// <summary>Once the size of the rows is known.</summary>
    /// <param name="arrow">Keeps pointing at the control.</param>
    IEnumerator Place(Vector3 place, float offsetX, Node? arrow)
    {
        yield return null;
        TraRoot.SetActive(true);
        TraRoot.Position = place + new Vector3(offsetX, 0, 0);
        TraRoot.LocalPosition = TraRoot.LocalPosition with { Z = 0 };
        if (arrow != null)
            arrow.Position = arrow.Position with { X = place.X };
    }
}
