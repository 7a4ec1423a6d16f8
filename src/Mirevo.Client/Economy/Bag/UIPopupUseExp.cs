using System.Collections;

namespace Mirevo.Client.Economy;

/// <summary>Tells what a trial card has lent, and for how long.</summary>
[ResourceConfig("UI/Templates/Hall/Bag/UIPopupUseExp")]
[Until(Stay.Screen)]
public class UIPopupUseExp : UIClosableMenu<UIPopupUseExp>
{
    const int Minute = 60, Day = 86_400;

    public Text txtMain, txtRemain;
    public Node Cell, BtnOk;

    GoodsData? _lent;
    UIGoodsItem? _cell;

    public static void OpenUI(GoodsData lent)
    {
        ShowPopup();
        if (HasInstance)
            Instance.Show(lent, lent.Type, lent.Name, (int)lent.Quality, lent.ExpireTime);
    }

    /// <param name="answer">For a series of skins.</param>
    public static void OpenUI(CSRspUseExperienceCard answer)
    {
        if (ChessSkinManager.Instance.GetSkinSeriesDataBySeriesId(answer.TargetId) is not { } series)
            return;
        ShowPopup();
        if (HasInstance)
            Instance.Show(GoodsData.FirstOf(series), ITEMTYPE.ChessSkin, Localization.GetCfgText(series.ChessSkinName),
                (int)series.ChessSkinStage, answer.SurviveTime);
    }

    public void OnClickOk()
    {
        if (_lent != null)
            AwardStore.Open([_lent]);
        Close();
    }

    void Show(GoodsData? lent, ITEMTYPE type, string name, int quality, long end)
    {
        _lent = lent;
        BtnOk.SetActive(lent != null);
        txtMain.Content = Localization.GetText("UseGoods_1", Localization.GetText($"ItemType_{(int)type}"), name);
        txtMain.Color = GlobalConfig.Instance.GetQualityColor(quality);
        if (lent != null)
            UIGoodsItem.ShowAt(ref _cell, Cell, lent);
        StopAllRoutines();
        StartRoutine(CountDown(end));
    }

    IEnumerator CountDown(long end)
    {
        while (end - Util.GetSvrUtcTime() is >= 1 and var left)
        {
            // Above a day no seconds are shown, and the rest is rounded up: three days don't begin as two.
            txtRemain.Content = Localization.GetText("UseGoods_4", Util.GetTimeRemain2(left > Day ? left + Minute - 1 : left));
            yield return Wait.Seconds(1);
        }
        txtRemain.Content = Localization.GetText("GoodsSet_VT_1", true);
    }
}
