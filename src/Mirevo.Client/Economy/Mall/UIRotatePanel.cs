namespace Mirevo.Client.Economy;

/// <summary>
/// Items on a wheel, of which an arc is visible. The one at <see cref="ContrastAngle"/> is selected. If there are more items than the
/// arc has places, the wheel turns endlessly. Angles are in degrees, with 0 to the right and 90 up.
/// </summary>
public partial class UIRotatePanel : Component
{
    const float TextInterval = .25f, MarkFade = .25f;

    /// <summary>Limits from this number on aren't shown.</summary>
    const int NoLimit = 1000;

    /// <summary>Icon for the kind of items.</summary>
    [Optional] public Image? ImgIcon;

    public RectNode CenterPos;
    public float Radius = 250;

    /// <summary>Angle between two items.</summary>
    public float OnceAngle = 30;

    public float ContrastAngle = 180;

    /// <summary>Ends of the arc.</summary>
    public float MinAngle = 45, MaxAngle = 315;

    /// <summary>Scale of the items next to the selected one, which has scale 1.</summary>
    public float MaxScale = .75f;

    /// <summary>Marks the selected item while the wheel isn't moving.</summary>
    [Optional] public RectNode? TraSelectTag;

    /// <summary>Turns half this many degrees per unit of a drag.</summary>
    public float RotateScale = 1;

    /// <summary>Number of the selected item, and how many items are in use.</summary>
    [Optional] public TextGraphic? TxtIdx, TxtSetCnt;

    List<GoodsData> _allDatas = [];
    Action<UIDiscMoveItem>? _selCallback;

    /// <param name="curData">The selected item. If it isn't in the list, nothing is shown.</param>
    /// <param name="selCallback">Receives each item at which the wheel stops.</param>
    public void Init(List<GoodsData> datas, GoodsData? curData, Action<UIDiscMoveItem>? selCallback)
    {
        StopAllMoveRoutine();
        (_allDatas, _selCallback) = (datas, selCallback);
        _bCycle = MathF.Ceiling((MaxAngle - MinAngle) / OnceAngle) < datas.Count;
        DestroyItems();
        InitShowContent(curData);
        ShowSelectTag(true);
        RefreshSettingCnt();
        CancelCalls(RefreshSettingCnt);
        CallRepeating(RefreshSettingCnt, TextInterval, TextInterval);
    }

    public void InitShowContent(GoodsData? curData)
    {
        var index = curData is null ? -1 : _allDatas.IndexOf(curData);
        if (index < 0 || TakeItem(ContrastAngle, index) is not { } item)
            return;
        _moveItems.Add(item);
        CheckItems(0);
        RefreshItems();
        ShowIndex(index);
    }

    public void ShowSelectTag(bool bShow)
    {
        if (TraSelectTag == null)
            return;
        TraSelectTag.SetActive(bShow);
        if (TraSelectTag.Get<Image>() is not { } image)
            return;
        Tween.KillAll(image);
        image.Color = Color.White.WithAlpha(0);
        if (bShow)
            Tween.Fade(image, 1, MarkFade);
    }

    /// <summary>Updates how many items of this kind are in use, and the limit.</summary>
    public void RefreshSettingCnt()
    {
        if (_allDatas.Count == 0)
            return;
        var type = _allDatas[0].Type;
        if (CfgDataMgr.GetGoodsCfgData(type) is not { } row)
        {
            SetSetingCnt(Localization.GetText("GeneralSet_7", 1, 1));
            return;
        }
        if (row.MaxSetCount >= NoLimit)
        {
            SetSetingCnt("");
            return;
        }
        var key = $"itemconfig_des_{(int)type}";
        if (Localization.GetTextSimple(key) == "")
            key = row.Random ? "GeneralSet_5" : "GeneralSet_7";
        SetSetingCnt(Localization.GetText(key, BagDataMgr.Instance.GetUsingGoodsCnt(type), row.MaxSetCount));
    }

    public void SetSetingCnt(string txt)
    {
        if (TxtSetCnt == null)
            return;
        TxtSetCnt.Node.SetActive(txt != "");
        TxtSetCnt.Content = txt;
    }

    void ShowIndex(int index)
    {
        if (TxtIdx != null)
            TxtIdx.Content = $"{index + 1}/{_allDatas.Count}";
    }
}
