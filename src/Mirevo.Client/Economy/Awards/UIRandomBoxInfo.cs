/*
 * Lists the contents of one chest in a popup whose frame grows with the number of rows. OpenUI
 * replaces any earlier instance, and InitUI fills the new one with texts, frame height and pooled
 * cells.
 */
namespace Mirevo.Client.Economy;

/// <summary>What a chest can hold that comes out of another chest.</summary>
[ResourceConfig("UI/Templates/Hall/Bag/UIRandomBoxInfo")]
[Until(Stay.Page)]
public class UIRandomBoxInfo : UIClosableMenu<UIRandomBoxInfo>
{
    const int PerRow = 5, MostRowsInSight = 3;
    const float RowHeight = 112, AroundRows = 196;

    public RectNode frame;
    public Text txtName, tips;

    /// <summary>Contains the cells.</summary>
    public Node ContentH;

    /// <param name="num">How many of the other chest are still to be opened.</param>
    public static void OpenUI(GoodsData? data, int num)
    {
        if (data is not GoodsDataBox box)
            return;
        // Cells are only ever added by InitUI, so a fresh instance keeps those of the previous
        // chest out.
        DestroyInstance();
        ShowPopup();
        if (HasInstance)
            Instance.InitUI(box, num);
    }

    void InitUI(GoodsDataBox box, int num)
    {
        tips.Content = Localization.GetText("Bag_58", num);
        (txtName.Content, txtName.Color) = (box.Name, UIAwardItem._QualityColor((int)box.Quality));
        var contents = box.AwardDatas(true) ?? [];
        // Rounds up to whole rows: 7 goods make (7 + 4) / 5 = 2 rows and a height of 196 + 224 =
        // 420. An empty chest still gets one row, and from 11 goods on the height stays at three.
        frame.SetSize(Axis.Vertical, AroundRows + RowHeight * Math.Clamp((contents.Count + PerRow - 1) / PerRow, 1, MostRowsInSight));
        foreach (var goods in contents)
        {
            if (SceneObjectPoolMgr.Alloc<UIGoodsItem>() is not { } cell)
                return;
            cell.Node.SetParent(ContentH, keepWorld: false);
            cell.InitUI(goods, null, bDefCB: true);
            cell.SetShowTypeMark(false);
        }
    }
}
