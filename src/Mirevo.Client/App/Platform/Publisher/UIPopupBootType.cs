namespace Mirevo.Client.App;

/// <summary>Explains the bonus for starting the game from a messenger.</summary>
[ResourceConfig("UI/Templates/Common/UIPopupBootType"), AutoCreateSingleton]
public class UIPopupBootType : UIClosableMenu<UIPopupBootType>
{
    [Authored] Text _textTitle, _textTips1, _textTips2, _textTips3, _txtBuff;
    [Authored] Image _imgBoot, _imgContent1, _imgContent2;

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
        _textTitle.Content = Localization.GetText($"Boot_Popup_Title_{type}");
        _textTips1.Content = Localization.GetText($"Boot_Popup_Tips_1_{type}");
        _textTips2.Content = Localization.GetText($"Boot_Popup_Tips_2_{type}");
        _textTips3.Content = Localization.GetText($"Boot_Popup_Tips_3_{type}");
        var isChirra = launchtype == LAUNCHTYPE.LaunchChirra;
        var bonus = CfgDataMgr.Instance.CommonCfgInfo is { } common
            ? isChirra ? common.ChirraGameCenterLevelExpBonus : common.ParloGameCenterLevelExpBonus : 0;
        _txtBuff.Content = Localization.GetText("Boot_Popup_Tips_4", bonus);
        var sprite = "ui_tequanqidong_" + (isChirra ? "chirra" : "Parlo");
        _imgContent1.SetSpriteDynamic(sprite + "jietu01");
        _imgContent2.SetSpriteDynamic(sprite + "jietu02");
        _imgBoot.SetSpriteDynamic(sprite, isAutoSetNativeSize: true);
    }

    public void OnClose()
    {
        if (IsVisable)
            Close();
    }
}
