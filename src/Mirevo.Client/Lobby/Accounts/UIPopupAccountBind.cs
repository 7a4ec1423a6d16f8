namespace Mirevo.Client.Lobby;

/// <summary>Links an old player to this account. The phone number proves that both belong to the same person.</summary>
[ResourceConfig("UI/Templates/Hall/AccountBind/UIPopupAccountBind")]
[Until(Stay.Screen)]
public partial class UIPopupAccountBind : UIClosableMenu<UIPopupAccountBind>
{
    /// <summary>The word to type, the same in all languages.</summary>
    const string Confirmation = "确定";

    /// <summary>When another code can be requested. Static, so that reopening the window doesn't reset it.</summary>
    static long _regetCodeCoolTime;

    public Text txtTitle, txtState, regetTime;
    public Node objPhoneNum, objCodeNum, objItem, ObjBind, objInput, objTipIcon, btnGuide, btnFaq;
    public InputField phoneInput, codeInput, input;

    /// <summary>Template of the rows.</summary>
    public UIAccountItemView uiItemView;

    readonly List<AccountViewInfo> _infoList = [];
    readonly List<UIAccountItemView> _curItems = [];
    BINDUITYPE _eType;
    int _curType;
    string _chooseRole = "";
    long _sendCodeCoolingTime = 60;

    static string GuidePage => Localization.GetText("UserBind_Tip_GuideUrl");

    static string FaqPage => Localization.GetText("UserBind_Tip_FAQUrl");

    public static void OpenUI(object? arg = null)
    {
        ShowPopup();
        if (!HasInstance)
            return;
        Instance.InitData();
        Instance.UpdateUI();
    }

    public void SetServerInfo(CSTcpMsg msg)
    {
        if (msg.Rsp.GetOldPlayer is { } old)
            _infoList.Add(new AccountViewInfo
            {
                UserId = old.Id, UserName = old.Name, headIconId = old.HeadPic, HeadPicFrame = old.HeadPicFrame,
                Level = old.Level, MMR = old.MMR,
            });
        if (_infoList.Count > 0)
            _chooseRole = _infoList[0].UserId;
    }

    public void OnClickAccountItem(int index)
    {
        _curType = index;
        if (index < _infoList.Count)
            _chooseRole = _infoList[index].UserId;
        for (var i = 0; i < _curItems.Count; i++)
            _curItems[i].UpdateChoose(i == _curType);
    }

    public void OnClickBack()
    {
        if (_eType == BINDUITYPE.VIEW_Verification)
            Close();
        else
            UIPopupDialog.Confirm(Localization.GetText("UserBind_Tip_Explain_4"), DestroyInstance, yes: "Common_Ok", no: "Common_Cancel");
    }

    public void OnClickGuide() => AppUtil.OpenUrl(GuidePage, 0);

    public void OnClickFaq() => AppUtil.OpenUrl(FaqPage, 0);

    public void UpdateUI()
    {
        var (isFirst, isLast) = (_eType == BINDUITYPE.VIEW_Verification, _eType == BINDUITYPE.VIEW_Affirm);
        txtTitle.Content = Localization.GetText(isFirst ? "UserBind_Tip_RoleBack" : "UserBind_Tip_TitleBind");
        txtState.Content = Localization.GetText($"UserBind_Tip_Explain_{(int)_eType + 1}");
        objPhoneNum.SetActive(isFirst);
        objCodeNum.SetActive(isFirst);
        ObjBind.SetActive(!isFirst);
        objItem.SetActive(!isFirst);
        objInput.SetActive(isLast);
        objTipIcon.SetActive(!isLast);
        if (_eType == BINDUITYPE.VIEW_BindUser)
            ShowRoles();
        else if (isLast)
            for (var i = 0; i < _curItems.Count; i++)
                _curItems[i].Node.SetActive(i == _curType);
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        uiItemView.Node.SetActive(false);
        btnGuide.SetActive(!AppUtil.IsPlaceholder(GuidePage));
        btnFaq.SetActive(!AppUtil.IsPlaceholder(FaqPage));
    }

    protected override void HookUpdate() => PhoneNumbers.ShowWait(regetTime, _regetCodeCoolTime);

    void InitData()
    {
        _infoList.Clear();
        _sendCodeCoolingTime = CfgDataMgr.Instance.CommonCfgInfo?.SendCodeCoolingTime ?? _sendCodeCoolingTime;
    }

    void ShowRoles()
    {
        _curItems.Clear();
        for (var i = 0; i < _infoList.Count; i++)
        {
            var row = (UIAccountItemView)uiItemView.Clone()!;
            row.Name = $"{uiItemView.Name}_{i}";
            row.SetInfo(_infoList[i], OnClickAccountItem, i);
            row.SetTitle(Localization.GetText(SelfPlayerInfo.IsSelf(_infoList[i].UserId)
                ? "UserBind_Tip_CurRole" : "UserBind_Tip_OldRole"));
            row.UpdateChoose(i == _curType);
            _curItems.Add(row);
        }
    }
}
