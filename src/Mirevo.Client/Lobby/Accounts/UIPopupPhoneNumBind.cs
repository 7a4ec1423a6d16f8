namespace Mirevo.Client.Lobby;

/// <summary>
/// Links a phone number to the account, or changes it. If the server requires one, the only alternative is to quit
/// the game.
/// </summary>
[ResourceConfig("UI/Templates/Hall/PhoneNumBind/UIPopupPhoneNumBind")]
[Until(Stay.Screen)]
public partial class UIPopupPhoneNumBind : UIMenu<UIPopupPhoneNumBind>
{
    /// <summary>Default award if the tables don't set one.</summary>
    const uint UsualAward = 1000, UsualCount = 880;

    const string Hidden = "XXXX";

    static readonly Color _awardName = new(.4745f, .5529f, .6745f);

    /// <summary>When another code can be requested. Static, so that reopening the window doesn't reset it.</summary>
    static long _regetCodeCoolTime;

    public Text txtTitle, regetTime, txtOriginPhoneNum;
    public Node objClose, objForceClose, objPhoneNum, objCode, objReward, objPhoneConfirm;
    public InputField phoneNumInput, codeInput, phoneConfirmInput;
    public RectNode GoodsParentTra;

    UIGoodsItem? _rewardGoods;
    long _sendCodeCoolingTime = 60;

    /// <summary>Already shown since the login.</summary>
    public static bool TagLoginShowed { get; set; }

    static bool isPhoneNotBind => SelfPlayerInfo.PhoneNumber == "";

    static bool isMustBindType => SelfPlayerInfo.BindSwitchType == BINDSWITCHTYPE.Must && isPhoneNotBind;

    public static void OpenUI()
    {
        ShowPopup();
        if (HasInstance)
            Instance.InitUI();
    }

    public void InitUI()
    {
        objClose.SetActive(!isMustBindType);
        objForceClose.SetActive(isMustBindType);
        txtTitle.Content = Localization.GetText(isPhoneNotBind ? "PhoneBind_BindPhoneTitle" : "PhoneBind_ChangePhoneTitle");
        ShowInputs(isPhoneNotBind);
        objReward.SetActive(isPhoneNotBind);
        if (!isPhoneNotBind)
        {
            txtOriginPhoneNum.Content = Mask(SelfPlayerInfo.PhoneNumber);
            return;
        }
        _sendCodeCoolingTime = CfgDataMgr.Instance.CommonCfgInfo?.SendCodeCoolingTime ?? _sendCodeCoolingTime;
        ShowAwards();
    }

    public void OnCloseCalled()
    {
        if (isMustBindType)
            PlatformBridge.Instance.TryExit();
        else
            Close();
    }

    /// <summary>To change the number, the player has to enter the old one first.</summary>
    public void OnPhoneConfirm()
    {
        if (!PhoneNumbers.CheckPhoneNumAvaliable(phoneConfirmInput.Text))
            return;
        if (phoneConfirmInput.Text != SelfPlayerInfo.PhoneNumber)
        {
            UIPopupTips.ShowLocalized("PhoneBind_Tip_InputOriginPhone");
            return;
        }
        txtTitle.Content = Localization.GetText("PhoneBind_BindPhoneTitle");
        ShowInputs(true);
    }

    /// <summary>Hides the middle of a phone number.</summary>
    internal static string Mask(string number) => number.Length < 7 ? number : number.Replace(number.Substring(3, 4), Hidden);

    protected override void OnInitialize()
    {
        phoneNumInput.ContentType = codeInput.ContentType = phoneConfirmInput.ContentType = ContentType.Integer;
        if (!isMustBindType)
            When(BackKey.Pressed, Close);
    }

    protected override void HookUpdate() => PhoneNumbers.ShowWait(regetTime, _regetCodeCoolTime);

    void ShowInputs(bool isNew)
    {
        objPhoneNum.SetActive(isNew);
        objCode.SetActive(isNew);
        objPhoneConfirm.SetActive(!isNew);
    }

    void ShowAwards()
    {
        if ((_rewardGoods ??= SceneObjectPoolMgr.Alloc<UIGoodsItem>()) is not { } first)
            return;
        first.Node.SetParent(GoodsParentTra, keepWorld: false);
        first.SetShowName(true);
        var awards = CfgDataMgr.Instance.CommonCfgInfo?.BindPhoneNumberAwards is { Count: > 0 } list
            ? list : [new Award { Id = UsualAward, Count = UsualCount }];
        while (GoodsParentTra.ChildCount < awards.Count)
            first.Clone();
        for (var i = 0; i < awards.Count; i++)
            if (GoodsParentTra.Child(i).Get<UIGoodsItem>() is { } item)
            {
                item.InitUI(GoodsData.Create(awards[i].Id, awards[i].Count), null, true);
                item.SetNameColor(_awardName);
            }
    }
}
