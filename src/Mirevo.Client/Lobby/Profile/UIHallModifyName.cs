namespace Mirevo.Client.Lobby;

/// <summary>Changes the player's name. Shows the price, because the first changes can be free.</summary>
[ResourceConfig("UI/Templates/Hall/MainPlayer/UIHallModifyName")]
public class UIHallModifyName : UIClosableMenu<UIHallModifyName>
{
    const int LongestInput = 21;

    Node picItem, texFreeComment;
    Image picCandy;
    Text textCost;
    InputField inputField;
    CSetName cSetName;
    Consume? price;

    public static void OpenUI()
    {
        if (ActivityManager.Instance.CheckActByTypeByShow(ActivityType.SetName))
            ShowPopup();
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        var links = Get<UILink>()!;
        (picItem, texFreeComment) = (links.Get("picItem")!, links.Get("texFreeComment")!);
        (picCandy, textCost, inputField) = (links.Get<Image>("picCandy")!, links.Get<Text>("textCost")!, links.Get<InputField>("inputFieldName")!);
        inputField.OnChanged.Add(OnInputFiledValueChange);
        links.AddClickEvent("btnClose", Close);
        links.AddClickEvent("BtnCancel", Close);
        links.AddClickEvent("BtnChooseName", () => inputField.Text = RandomRoleName.GetOneRandomName());
        links.AddClickEvent("BtnOk", OnBtnSure);
        ActivityManager.Instance.SetNameNtfDlg += OnSetNameAction;
    }

    protected override void OnUninitialize()
    {
        base.OnUninitialize();
        if (ActivityManager.HasInstance)
            ActivityManager.Instance.SetNameNtfDlg -= OnSetNameAction;
    }

    protected override void OnVisable()
    {
        cSetName = (CSetName)ActivityManager.Instance.GetFromAT(ActivityType.SetName)!;
        price = cSetName.GetSetNameConsumByCount()?.Consumes.FirstOrDefault();
        picItem.SetActive(price != null);
        texFreeComment.SetActive(price == null);
        textCost.Content = ((long)(price?.Count ?? 0)).ToGroupedString();
        if (price != null)
            picCandy.SetSpriteDynamic(GoodsData.Create(price.Id, 0)?.Type == ITEMTYPE.Diamond ? "icon_donut" : "icon_candy");
        inputField.Text = SelfPlayerInfo.PlayerInfo.UserName;
    }

    void OnInputFiledValueChange(string v)
    {
        if (Util.PreprocessNickname(CSetName.RefuseBlanks(v), LongestInput) is var name && name != v)
            inputField.Text = name;
    }

    void OnSetNameAction()
    {
        UIPopupTips.ShowLocalized("SetName_7");
        Close();
    }

    void OnBtnSure()
    {
        var name = CSetName.MakeUserNameLegal(inputField.Text);
        if (inputField.Text == SelfPlayerInfo.PlayerInfo.UserName)
            UIPopupTips.ShowLocalized("SetName_6");
        else if (CSetName.CheckUserNameError(name) is { } error)
            UIPopupTips.ShowLocalized(error);
        else if (!OrskParam.IsOrskChannel && Util.IsExistBadWords(name))
        {
            inputField.Text = Util.RemoveEmoji(name);
            UIPopupTips.ShowLocalized("SetName_4");
        }
        else if (price == null)
            cSetName.ReqModifyUserName(name);
        else if (BagDataMgr.Instance.GetGoodsCount(price.Id, price.InstanceId) < price.Count)
            UIPopupTips.ShowLocalized(GoodsData.Create(price.Id, 0)?.Type == ITEMTYPE.Diamond ? "HallStoreNoDonuts" : "SetName_NOFull");
        else
            AskForPrice(name, price.Count);
    }

    void AskForPrice(string name, long cost) =>
        UIPopupDialog.OpenYesNo(Localization.GetText("SetName_Title"), Localization.GetText("SetName_Comment", cost), button =>
        {
            if (button == ButtonType.Yes)
                cSetName.ReqModifyUserName(name);
        }, null);
}
