namespace Mirevo.Client.Economy;

/// <summary>Opens a random chest, or asks how many. Shows the key if one is needed.</summary>
public class UIChestOpenButton : Component
{
    public Text TxtOpen;
    public Image ImgCustom;

    GoodsDataBox? _boxData;
    Action? _clickCallback;

    /// <summary>Ignores goods that can't be opened.</summary>
    public void SetData(GoodsData? boxData, Action? clickCallback)
    {
        if (boxData is GoodsDataBox box)
            SetData(box, clickCallback);
    }

    /// <param name="clickCallback">Called after each click.</param>
    public void SetData(GoodsDataBox? boxData, Action? clickCallback)
    {
        if (boxData != null && ReferenceEquals(boxData, _boxData))
            return;
        (_boxData, _clickCallback) = (boxData, clickCallback);
        if (boxData == null)
            return;
        TxtOpen.Node.SetActive(!boxData.IsNeedKey);
        ImgCustom.Node.SetActive(boxData.IsNeedKey);
        if (boxData is { IsNeedKey: true, KeyGoods: { } key })
            ImgCustom.SetSpriteDynamic(key.GetSpriteName(eSpriteSizeType.Null), isAutoSetNativeSize: true);
    }

    public void OnClick()
    {
        if (_boxData is not { } box)
            return;
        var held = BagDataMgr.Instance.GetGoodsCount(box.ID, box.InstanceId);
        if (held == 1)
            BagDataMgr.Instance.OnOpenRandBox(box, 1);
        else if (held > 1)
            UIPopupBagUseBox.OpenUI(box, Localization.GetText("Common_Prompt", true), null);
        _clickCallback?.Invoke();
    }
}
