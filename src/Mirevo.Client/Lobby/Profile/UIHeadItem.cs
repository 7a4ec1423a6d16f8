namespace Mirevo.Client.Lobby;

/// <summary>One portrait to choose from.</summary>
public class UIHeadItem : UILink
{
    const float ChosenScale = 1.05f;

    /// <summary>Frame of the selected picture. Templates without it have separate frames for both states.</summary>
    [Optional] public Sprite? SprSelect;

    [Optional] public UIHeadBoxItem? HeadItem;
    public GoodsData? goodsData;
    public Action<uint>? OnChoosHeadClick;

    [Authored] RectNode _portraitPoint;
    [Authored] Image _picSelected;

    /// <param name="index">Position in the list.</param>
    public void InitUI(GoodsData? data, int index, bool isChoose, Action<uint>? callback)
    {
        if (data == null)
            return;
        UIHeadBoxItem.ShowAt(ref HeadItem, _portraitPoint);
        (goodsData, OnChoosHeadClick) = (data, callback);
        if (HeadItem != null)
            HeadItem.Node.LocalScale = new Vector3(isChoose ? ChosenScale : 1);
        HeadItem?.InitUI(data.ID, 0, OnChoosClick);
        ShowChoice(isChoose);
    }

    void ShowChoice(bool isChoose)
    {
        if (SprSelect == null)
        {
            _picSelected.SetSpriteDynamic(isChoose ? "dating_wanjiaxx_touxiangkuangz_01" : "dating_touxiangkuang_01");
            return;
        }
        _picSelected.Sprite = SprSelect;
        _picSelected.Node.SetActive(isChoose);
    }

    void OnChoosClick()
    {
        if (goodsData != null)
            OnChoosHeadClick?.Invoke(goodsData.ID);
    }
}
