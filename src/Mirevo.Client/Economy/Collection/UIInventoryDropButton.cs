namespace Mirevo.Client.Economy;

/// <summary>A door into a part of the player's collection, with the number of new things behind it.</summary>
public class UIInventoryDropButton : UILink
{
    const int BestLevel = 5;
    const float BubbleWidth = 196;

    public Node goRedPoint;
    public Text pointTxt;

    /// <summary>What is in use, where there is only one.</summary>
    [Optional] public Image? img, Back, Badge, Quality, qualityImg;
    [Optional] public Text? itemName, qualityTxt;

    /// <summary>Speaks in the player's style.</summary>
    [Optional] public UIBubble? point;

    InventoryDropData? _data;
    Action<InventoryDropData>? _clicked;

    public override void Initialize() => SetClickEvent(OnAttachBtnClick);

    public void InitUI(InventoryDropData data, Action<InventoryDropData> clicked)
    {
        DoInitIfDont();
        (_data, _clicked) = (data, clicked);
        goRedPoint.SetActive(data.redPoint > 0);
        pointTxt.Content = $"{data.redPoint}";
        if (itemName != null)
            itemName.Content = data.itemName;
        img.SetSpriteDynamic(data.img);
        if (data.quality > 0)
            ShowQuality(data.quality);
        point?.Init(new ChatMsgData { BubbleId = SelfPlayerInfo.PlayerInfo.BubbleId, Msg = Localization.GetText("GeneralSet_6") },
            BubbleWidth);
    }

    void ShowQuality(int quality)
    {
        Back.SetSpriteDynamic($"ui-sc-pzk{quality}");
        Badge.SetSpriteDynamic($"ui_inventory_pinzhi{quality}");
        qualityImg.SetSpriteDynamic($"ui_ty_inventory_pinzhiicon{quality}");
        Quality?.Node.SetActive(quality <= BestLevel);
        if (quality <= BestLevel)
            Quality.SetSpriteDynamic($"ui_inventory_level_{quality}");
        if (qualityTxt != null)
            qualityTxt.Content = Localization.GetText($"Common_QuaTxt_{quality}", true);
    }

    void OnAttachBtnClick()
    {
        if (_data != null)
            _clicked?.Invoke(_data);
    }
}
