using System.Collections;

namespace Mirevo.Client.Lobby;

/// <summary>
/// A series of skins: what the player has of it, and the button that puts it on. A new skin is unlocked before the player's eyes, one after
/// the other.
/// </summary>
public class UIChessSkinSeriesItem : Component
{
    const float TimeInterval = .25f;

    /// <summary>Patterns of a skin, and of the bar between two.</summary>
    public UIChessSkinSeries UIChessSkinSeries;
    public UIChessSkinSlider UIChessSkinSlider;

    public Node ItemParent, layout2, SkinTagIcon, Timer, Set_Button;
    public Text SeriesSkinName_Text, SetBtn_Text, textTime, textCount, txtQuality;

    /// <summary>Shows how good the series is.</summary>
    public Image picTiitle;

    readonly List<UIChessSkinSeries> _skins = [];
    readonly List<UIChessSkinSlider> _bars = [];
    SkinSeriesData? _series;
    Routine? _unlocking;

    public void InitUI(SkinSeriesData series)
    {
        if (_series?.SeriesData.Id != series.SeriesData.Id)
            EndUnlocking();
        _series = series;
        SeriesSkinName_Text.Content = series.Name;
        picTiitle.SetSpriteDynamic($"ui_ty_inventory_pinzhi{(int)series.SeriesData.ChessSkinStage}");
        txtQuality.Content = series.listSkinData.FirstOrDefault()?.goodsData.QualityText ?? "";
        _skins.ShowFor(series.listSkinData, UIChessSkinSeries, ItemParent,
            (cell, skin) => cell.InitUI(skin, skin != series.listSkinData[^1]));
        _bars.ShowFor([.. series.listSkinData.Skip(1)], UIChessSkinSlider, layout2, static (bar, skin) => bar.InitUI(skin));
        ShowCount(series.listSkinData.Find(static skin => skin.goodsData.Count < 1));
        ShowState();
        RefreshRemainTime();
        if (_unlocking is not { IsOver: false })
            LookAtNew();
    }

    public void OnClickSetSeriesSkin()
    {
        if (_series is not { CanSetSkinSeries: true } series)
            return;
        if (series.IsSetSeriesId)
            ChessSkinManager.Instance.ReqUnSetChessSkin(series.SeriesData.Id);
        else
            ChessSkinManager.Instance.ReqSetChessSkin(series.SeriesData.Id);
    }

    public void OnClickSellChessSkin() => UIHallPicBookHeroSkinSell.OpenUI(_series);

    public void RefreshRemainTime()
    {
        var left = _series?.GetUpdateTime ?? "";
        Timer.SetActive(left != "");
        textTime.Content = left;
    }

    protected override void HookWake()
    {
        UIChessSkinSeries.Node.SetActive(false);
        UIChessSkinSlider.Node.SetActive(false);
        CallRepeating(RefreshRemainTime, TimeInterval, TimeInterval);
    }

    protected override void HookEnable()
    {
        When(ChessSkinManager.Instance.ChessSkinNotifyDataDlg, (_, _) => ShowState());
        When(ChessSkinManager.Instance.ChessSkinClickDataDlg, Unlock);
    }

    protected override void HookDisable() => EndUnlocking();

    void ShowState()
    {
        if (_series is not { } series)
            return;
        SkinTagIcon.SetActive(series.IsSetSeriesId);
        Set_Button.SetActive(series.CanSetSkinSeries);
        SetBtn_Text.Content = Localization.GetText(series.IsSetSeriesId ? "PicBook_ChessTips_5" : "PicBook_ChessTips_3");
    }

    /// <summary>How many copies the next skin takes, and how many the player can spare. The first one isn't made of copies.</summary>
    void ShowCount(SkinData? missing)
    {
        textCount.Node.SetActive(missing is { composeValue: > 0, composeData: not null });
        if (missing != null)
            textCount.Content =
                $"<color=#{(missing.isnSeriesCanUnlockByLv ? "00ff00" : "ff0000")}>{missing.curComposeValue}</color>/{missing.composeValue}";
    }

    void LookAtNew()
    {
        if (_series?.listSkinData.Find(static skin => skin.CheckContainSkin) is { } found)
            ChessSkinManager.Instance.ReqMarkChessSkinClick(found.goodsData.ID);
    }

    void Unlock(uint skin)
    {
        if (_series?.listSkinData.Exists(one => one.goodsData.ID == skin) != true)
            return;
        EndUnlocking();
        _unlocking = StartRoutine(TweenAddProgressAndLvUp(skin));
    }

    IEnumerator TweenAddProgressAndLvUp(uint skin)
    {
        for (var i = 0; i < _series!.listSkinData.Count; i++)
        {
            if (i > 0)
            {
                _bars[i - 1].UpdateFillAmount(skin);
                while (_bars[i - 1].IsFilling)
                    yield return null;
            }
            if (_series.listSkinData[i].goodsData.ID == skin)
                yield return _skins[i].Unlock();
        }
        LookAtNew();
    }

    void EndUnlocking()
    {
        StopRoutine(_unlocking);
        _skins.ForEach(static skin => skin.EndUnlocking());
    }
}
