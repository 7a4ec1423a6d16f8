/*
 * Leads the player through linking in steps, with eType as the current one. UpdateUI shows the
 * parts for that step: phone and code fields first, then the list of players, and finally the
 * chosen row with a text field. SetServerInfo fills infoList from the server's reply, ShowRoles
 * makes a row for each entry, and clicks keep curType and chooseRole on the same entry. OpenUI
 * empties the list before it draws.
 */
namespace Mirevo.Client.App;

/// <summary>Links an old player to this account. The phone number proves that both belong to the same person.</summary>
[ResourceConfig("UI/Templates/Hall/AccountBind/UIPopupAccountBind")]
[Until(Stay.Screen)]
public partial class UIPopupAccountBind : UIClosableMenu<UIPopupAccountBind>
{
    /// <summary>The word to type, the same in all languages.</summary>
    const string Confirmation = "确定";

    /// <summary>When another code can be requested. Static, so that reopening the window doesn't reset it.</summary>
    static long regetCodeCoolTime;

    public Text txtTitle, txtState, regetTime;
    public Node objPhoneNum, objCodeNum, objItem, ObjBind, objInput, objTipIcon;
    public InputField phoneInput, codeInput, input;

    /// <summary>Template of the rows.</summary>
    public UIAccountItemView uiItemView;

    readonly List<AccountViewInfo> infoList = [];
    readonly List<UIAccountItemView> curItems = [];
    BINDUITYPE eType;
    /// <summary>
    /// Index of the chosen row, in both infoList and curItems.
    /// </summary>
    int curType;
    string chooseRole = "";
    /// <summary>
    /// Used until the server's configuration provides another value.
    /// </summary>
    long SendCodeCoolingTime = 60;

    public static void OpenUI(object? arg = null)
    {
        ShowPopup();
        // The popup may not have opened, and then there is nothing to fill.
        if (!HasInstance)
            return;
        Instance.InitData();
        Instance.UpdateUI();
    }

    /// <summary>
    /// A reply without an old player adds nothing. Otherwise the first entry becomes the choice,
    /// matching curType, which starts at 0.
    /// </summary>
    public void SetServerInfo(CSTcpMsg msg)
    {
        if (msg.Rsp.GetOldPlayer is { } old)
            infoList.Add(new AccountViewInfo
            {
                UserId = old.Id, UserName = old.Name, headIconId = old.HeadPic, HeadPicFrame = old.HeadPicFrame, Level = old.Level, MMR = old.MMR,
            });
        if (infoList.Count > 0)
            chooseRole = infoList[0].UserId;
    }

    public void OnClickAccountItem(int index)
    {
        curType = index;
        if (index < infoList.Count)
            chooseRole = infoList[index].UserId;
        for (var i = 0; i < curItems.Count; i++)
            curItems[i].UpdateChoose(i == curType);
    }

    public void OnClickBack()
    {
        // On the first step the window closes at once. Later steps ask first, and only the first
        // button ends the linking.
        if (eType == BINDUITYPE.VIEW_Verification)
            Close();
        else
            UIPopupDialog.Open2(Localization.GetText("Common_Prompt"), Localization.GetText("UserBind_Tip_Explain_4"),
                Localization.GetText("Common_Ok"), Localization.GetText("Common_Cancel"), button =>
                {
                    if (button == ButtonType.Button1)
                        DestroyInstance();
                });
    }

    public void OnClickGuide() => AppUtil.OpenUrl(Localization.GetText("UserBind_Tip_GuideUrl"), 0);

    public void OnClickFaq() => AppUtil.OpenUrl(Localization.GetText("UserBind_Tip_FAQUrl"), 0);

    public void UpdateUI()
    {
        var (isFirst, isLast) = (eType == BINDUITYPE.VIEW_Verification, eType == BINDUITYPE.VIEW_Affirm);
        txtTitle.Content = Localization.GetText(isFirst ? "UserBind_Tip_RoleBack" : "UserBind_Tip_TitleBind");
        // The texts count from 1, so a step with the value 0 shows "UserBind_Tip_Explain_1".
        txtState.Content = Localization.GetText($"UserBind_Tip_Explain_{(int)eType + 1}");
        objPhoneNum.SetActive(isFirst);
        objCodeNum.SetActive(isFirst);
        ObjBind.SetActive(!isFirst);
        objItem.SetActive(!isFirst);
        objInput.SetActive(isLast);
        objTipIcon.SetActive(!isLast);
        // Rows are made in the step that lists the players. The last step makes none: it reuses
        // them and hides all but the chosen one.
        if (eType == BINDUITYPE.VIEW_BindUser)
            ShowRoles();
        else if (isLast)
            for (var i = 0; i < curItems.Count; i++)
                curItems[i].Node.SetActive(i == curType);
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        // The template itself isn't a row; ShowRoles clones it.
        uiItemView.Node.SetActive(false);
    }

    /// <summary>
    /// Keeps the displayed wait current while the window is open.
    /// </summary>
    protected override void HookUpdate() => PhoneNumbers.ShowWait(regetTime, regetCodeCoolTime);

    void InitData()
    {
        infoList.Clear();
        // Without a loaded configuration the present value stays.
        SendCodeCoolingTime = CfgDataMgr.Instance.CommonCfgInfo?.SendCodeCoolingTime ?? SendCodeCoolingTime;
    }

    void ShowRoles()
    {
        curItems.Clear();
        for (var i = 0; i < infoList.Count; i++)
        {
            var row = (UIAccountItemView)uiItemView.Clone()!;
            row.Name = $"{uiItemView.Name}_{i}";
            // The row gets its index, which OnClickAccountItem needs to find the entry again.
            row.SetInfo(infoList[i], OnClickAccountItem, i);
            // The list can include the player now logged in, who gets a different title from an
            // old one.
            row.SetTitle(Localization.GetText(SelfPlayerInfo.IsSelf(infoList[i].UserId) ? "UserBind_Tip_CurRole" : "UserBind_Tip_OldRole"));
            row.UpdateChoose(i == curType);
            curItems.Add(row);
        }
    }
}
