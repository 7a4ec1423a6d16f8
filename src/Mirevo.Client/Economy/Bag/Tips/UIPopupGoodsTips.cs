using System.Collections;

namespace Mirevo.Client.Economy;

/// <summary>Shows above a control what it will bring. Closes on any press.</summary>
[ResourceConfig("UI/Templates/Common/UIPopupGoodsTips")]
[Until(Stay.Page)]
public class UIPopupGoodsTips : UIMenu<UIPopupGoodsTips>
{
    /// <summary>The panel with a cell for each.</summary>
    public RectNode TraRoot;

    /// <summary>Distance to the control, in world units.</summary>
    public float OffsetDis = 10;

    public string AudioTips = "Sound/UI:ui_open_des";

    /// <param name="obj">Null closes it.</param>
    /// <param name="tp">Ignored: it is always above.</param>
    /// <param name="isNeedShade">Ignored.</param>
    public static void ShowAwards(Node? obj, IList<Award>? Awards, eTipsPos tp = eTipsPos.Above, bool isNeedShade = false)
    {
        Hide();
        if (obj is not RectNode { IsDestroyed: false } target || Awards == null)
            return;
        ShowPopup();
        if (HasInstance)
            Instance.StartRoutine(Instance.Show(TipPlace.Beside(target, eTipsPos.Above), GoodsData.Create(Awards)));
    }

    public static void Hide() => DestroyInstance();

    protected override void OnInitialize() => TraRoot.SetActive(false);

    protected override void HookUpdate()
    {
        if (TraRoot.ActiveSelf && PressOutside.Anywhere)
            Close();
    }

    IEnumerator Show(TipPlace place, List<GoodsData> goods)
    {
        AudioManager.PlayEffect(AudioTips);
        foreach (var one in goods)
        {
            if (SceneObjectPoolMgr.Alloc<UIGoodsItem>() is not { } cell)
                break;
            cell.Node.SetParent(TraRoot, keepWorld: false);
            cell.InitUI(one, null, bDefCB: false);
            cell.SetShowName(true);
            cell.SetShowCount(true, $"{one.Count}");
            cell.SetShowType(true, one.TypeStr);
        }
        yield return null;
        TraRoot.SetActive(true);
        TraRoot.Position = new Vector3(place.Point + place.Away * OffsetDis, 0);
        TraRoot.LocalPosition = TraRoot.LocalPosition with { Z = 0 };
    }
}
