namespace Mirevo.Client.Economy;

/// <summary>Asks how many chests to open.</summary>
[ResourceConfig("UI/Templates/Hall/Bag/UIPopupBagUseBox")]
[Until(Stay.Page)]
public class UIPopupBagUseBox : HowManyPopup<UIPopupBagUseBox>
{
    const int MostAtOnce = 99;

    /// <summary>Shown if keys are needed, with their number.</summary>
    public Node goCustom;
    public Image imgCustom;
    public Text textCustomCnt;

    GoodsDataBox _box;
    Action<uint, int>? _onSure;

    public static void OpenUI(GoodsData? goods, string title, Action<uint, int>? onSure)
    {
        if (goods is not GoodsDataBox box || BagDataMgr.Instance.GetGoodsCount(box.ID, box.InstanceId) is not (> 0 and var held))
            return;
        ShowPopup();
        if (!HasInstance)
            return;
        (Instance._box, Instance._onSure) = (box, onSure);
        Instance.Ask(box, title, Math.Min(held, MostAtOnce), 1);
    }

    public void OnClickOk()
    {
        _onSure?.Invoke(_box.ID, CurCount);
        BagDataMgr.Instance.OnOpenRandBox(_box, CurCount);
        Close();
    }

    protected override void ShowTotal()
    {
        goCustom.SetActive(_box.IsNeedKey);
        if (!_box.IsNeedKey)
            return;
        textCustomCnt.Content = $"{CurCount * _box.OneBoxNeedKeyCnt}";
        if (_box.KeyGoods is { } key)
            imgCustom.SetSpriteDynamic(key.GetSpriteName(eSpriteSizeType.Null));
    }
}
