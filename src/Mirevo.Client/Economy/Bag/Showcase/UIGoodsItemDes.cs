using System.Collections;

namespace Mirevo.Client.Economy;

/// <summary>Describes goods beside their preview, and counts down what the player has only for a while.</summary>
[ResourceConfig("UI/Templates/Common/UIGoodsItemDes")]
public class UIGoodsItemDes : UILink
{
    const int AllParts = 4;

    public Text txtName, txtQualityAndType, txtDes, textComment, txtTime;
    public Image imgQua1, imgTypeIcon;
    public Node imgWatch, extraAward;

    /// <summary>Contains the time.</summary>
    public Node imgRT;

    GoodsData? _goodsData;
    Action<GoodsData>? _callback;
    bool _showComment;

    /// <summary>Puts the panel of a window into its place.</summary>
    /// <param name="panel">Made once, and kept by the window.</param>
    public static UIGoodsItemDes? ShowAt(ref UIGoodsItemDes? panel, RectNode place)
    {
        if (panel == null && (panel = SceneObjectPoolMgr.Alloc<UIGoodsItemDes>()) is { } made)
        {
            made.Node.ResetTransfrom(place);
            (made.RectNode.OffsetMin, made.RectNode.OffsetMax) = (Vector2.Zero, Vector2.Zero);
        }
        return panel;
    }

    /// <param name="goods">Null changes nothing.</param>
    /// <param name="clickWatch">Looks at the goods more closely.</param>
    /// <param name="showComment">Says how to get what the player doesn't have, if nothing leads there.</param>
    public void InitUI(GoodsData? goods, Action<GoodsData>? clickWatch, bool bShowWatch, bool bshowDes,
        bool showComment, bool showRemainTime)
    {
        if (goods == null)
            return;
        DoInitIfDont();
        (_goodsData, _callback, _showComment) = (goods, clickWatch, showComment);
        var named = goods.Type == ITEMTYPE.ChessPlayerModel && !ABHelper.IsInWhiteResByData(goods)
            ? BagDataMgr.Instance.FallbackChessPlayer ?? goods : goods;
        (txtName.Content, txtQualityAndType.Content) = (named.Name, named.QualityText);
        imgQua1.SetSpriteDynamic($"ui_ty_inventory_pinzhi{(int)named.Quality}");
        imgTypeIcon.SetSpriteDynamic($"ck_type_{(int)goods.Type}");
        txtDes.Node.SetActive(bshowDes);
        txtDes.Content = goods.Des;
        extraAward.SetActive(goods.IsExtraAward);
        SetShowWatch(bShowWatch);
        UpdateUI();
        ShowRemainTime(showRemainTime);
    }

    public void SetShowWatch(bool show) => imgWatch.SetActive(show);

    public void OnClickWatch()
    {
        if (_goodsData != null)
            _callback?.Invoke(_goodsData);
    }

    protected override void HookEnable()
    {
        When(BagDataMgr.Instance.DataChangeDlg, UpdateUI);
        ShowRemainTime(imgRT.ActiveSelf);
    }

    void UpdateUI()
    {
        if (_goodsData is not { } goods)
            return;
        var comment = goods.LocaAchieveExplain;
        textComment.Content = comment;
        textComment.Node.SetActive(_showComment && comment != "" && BagDataMgr.Instance.GetGoodsCount(goods.ID, goods.InstanceId) == 0
            && (goods.BaseData is not { JumpSwitch: true } || GoodsSources.Of(goods).Count == 0));
    }

    void ShowRemainTime(bool isWanted)
    {
        StopAllRoutines();
        imgRT.SetActive(isWanted && _goodsData is GoodsDataExperienceCard { PropBaseData: not null }
            or { Type: ITEMTYPE.ChessPlayerModel or ITEMTYPE.Scene or ITEMTYPE.ChessSkin or ITEMTYPE.DeductionMall });
        imgTypeIcon.Node.SetActive(!imgRT.ActiveSelf || _goodsData is not GoodsDataExperienceCard); // the time has the same picture
        if (!imgRT.ActiveSelf)
            return;
        if (_goodsData is GoodsDataExperienceCard card)
            txtTime.Content = Localization.GetText("Common_ExpTime", card.TrialLength);
        else if (_goodsData!.IsFixedEffectTime)
            txtTime.Content = $"{Moment(_goodsData.EffectBeginTime)}-{Moment(_goodsData.EffectEndTime)}";
        else if (_goodsData.ExpireTime == 0)
            txtTime.Content = Localization.GetText("GoodsSet_VT_0", true);
        else
            StartRoutine(CountDown(_goodsData));
    }

    IEnumerator CountDown(GoodsData goods)
    {
        while (goods.RemainTime is >= 1 and var left)
        {
            txtTime.Content = Localization.GetText("GoodsSet_VT_2", Util.TimeToString((uint)left, AllParts, bSimple: true));
            yield return Wait.Seconds(1);
        }
        txtTime.Content = Localization.GetText("GoodsSet_VT_1", true);
    }

    static string Moment(long time) => Util.MomentText(Util.GetSvrDateTime(time));
}
