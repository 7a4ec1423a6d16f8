/*
 * Fills a row from a region name and lets a click move the choice to it. The choice itself is the
 * name in RegionsView.ChosenRegion, which each fill compares with its own region to set the mark.
 * The static _preSelectItem only remembers the row clicked before, so that the next click can
 * unmark it.
 */
namespace Mirevo.Client.App;

/// <summary>A region to choose.</summary>
public class UIRegionRowItem : Component, IScrollViewFillItem
{
    /// <summary>The row that was chosen last.</summary>
    static UIRegionRowItem? _preSelectItem;

    /// <summary>Also holds the row's button.</summary>
    public Image ImgBg;
    public Text TxtRegionName;
    public Node ObjRecommended;
    public Node ObjRecently;
    public Node ObjSelected;

    public string SelectRegion = "";
    bool _isChosen;

    public void SetFillParam(object? p, int idx)
    {
        // Anything but a string, null included, leaves the row with its earlier content.
        if (p is not string region)
            return;
        SelectRegion = region;
        TxtRegionName.Content = Localization.GetTextOrKey(region);
        // Without a recommended region this compares with null, which a region never equals here,
        // so the mark is hidden.
        ObjRecommended.SetActive(region == LoginState.Instance.RecommendRegion?.region);
        ObjRecently.SetActive(region == LoginState.Instance.SelectRegionName);
        SetItemIsChosen(region == RegionsView.Instance.ChosenRegion);
    }

    public void SetItemIsChosen(bool flag)
    {
        _isChosen = flag;
        ObjSelected.SetActive(flag);
    }

    public void OnClickCell()
    {
        if (_isChosen)
            return;
        if (_preSelectItem != null) // null once an earlier view was destroyed
            _preSelectItem.SetItemIsChosen(false);
        _preSelectItem = this;
        RegionsView.Instance.ChosenRegion = SelectRegion;
        SetItemIsChosen(true);
    }

    protected override void HookWake() => ImgBg.Get<Button>()?.OnClick.Add(OnClickCell);
}
