namespace Mirevo.Client.UI;

/// <summary>Explains the bonus for starting the game from a messenger.</summary>
[ResourceConfig("UI/Templates/Common/UIPopupBootType"), AutoCreateSingleton]
public class UIPopupBootType : UIMenu<UIPopupBootType>
{
    Text TxtTitle, TextTips1, TextTips2, TextTips3, txtBuff;
    Image ImgBoot, ImgContent1, ImgContent2;

    public static void OpenUI(object? arg = null)
    {
        ShowPopup();
        Instance?.Open(LAUNCHTYPE.LaunchGame);
    }

    public void Open(LAUNCHTYPE launchtype)
    {
        if (launchtype == LAUNCHTYPE.LaunchGame)
            launchtype = (CHANELTYPE)OrskParam.CurrentType == CHANELTYPE.Cr ? LAUNCHTYPE.LaunchChirra : LAUNCHTYPE.LaunchParlo;
        var type = (int)launchtype;
        TxtTitle.Content = Localization.GetText($"Boot_Popup_Title_{type}");
        TextTips1.Content = Localization.GetText($"Boot_Popup_Tips_1_{type}");
        TextTips2.Content = Localization.GetText($"Boot_Popup_Tips_2_{type}");
        TextTips3.Content = Localization.GetText($"Boot_Popup_Tips_3_{type}");
        var isChirra = launchtype == LAUNCHTYPE.LaunchChirra;
        var bonus = CfgDataMgr.Instance.CommonCfgInfo is { } common ? isChirra ? common.ChirraGameCenterLevelExpBonus : common.ParloGameCenterLevelExpBonus : 0;
        txtBuff.Content = Localization.GetText("Boot_Popup_Tips_4", bonus);
        var sprite = "ui_tequanqidong_" + (isChirra ? "chirra" : "Parlo");
        ImgContent1.SetSpriteDynamic(sprite + "jietu01");
        ImgContent2.SetSpriteDynamic(sprite + "jietu02");
        ImgBoot.SetSpriteDynamic(sprite, isAutoSetNativeSize: true);
    }

    public void OnClose()
    {
        if (IsVisable)
            Close();
    }

    protected override void OnInitialize()
    {
        var link = Get<UILink>()!;
        TxtTitle = link.Get<Text>("TextTitle")!;
        TextTips1 = link.Get<Text>("TextTips1")!;
        TextTips2 = link.Get<Text>("TextTips2")!;
        TextTips3 = link.Get<Text>("TextTips3")!;
        txtBuff = link.Get<Text>("txtBuff")!;
        (ImgBoot, ImgContent1, ImgContent2) = (link.Get<Image>("ImgBoot")!, link.Get<Image>("ImgContent1")!, link.Get<Image>("ImgContent2")!);
        link.AddClickEvent("OnClose", OnClose);
    }
}
