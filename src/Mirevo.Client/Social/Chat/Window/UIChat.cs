namespace Mirevo.Client.Social;

/// <summary>The chat of a match. The lobby's isn't built yet.</summary>
[ResourceConfig("UI/Templates/Hall/Chat/UIChat"), Until(Stay.Battle)]
public class UIChat : UIClosableMenu<UIChat>
{
    const int BattleTab = 0, CampTab = 1, MostCounted = 99;

    public TabButtonGroup Tabs;
    public BattleChatView BattleChatView;
    public BattleCampChatView CampChatView;
    public InputField Input;
    public Text InputHint;
    public Button SendBtn, ExpressionBtn, ShortcutBtn;

    /// <summary>Covers the input of who only watches.</summary>
    public Button Shield;

    /// <summary>How many messages are out of sight; a click shows them.</summary>
    public Button UnreadBtn;
    public Text UnreadText;
    public Node Expressions, Shortcuts;

    /// <summary>Copied for each emote and phrase.</summary>
    public ChatChoice ExpressionTemplate, ShortcutTemplate;

    ChatView? _view;
    int _shownCd = -1;

    static bool IsOnlooker => BattleLogicHelper.CreateInfo is { IsWatch: true } or { TeamGroup: TEAMGROUP.TypeObserver };

    bool IsCd => _shownCd > 0;

    /// <param name="arg">The lobby's channel or conversation.</param>
    public static void OpenUI(object? arg = null)
    {
        if (OnlineState.InMatch)
            ShowPopup();
        else
            PendingWindow.Tell();
    }

    public void RefreshUnread(int count)
    {
        UnreadBtn.Node.SetActive(count > 0);
        UnreadText.Content = count > MostCounted ? $"{MostCounted}+" : Utility.ToCachedString(count);
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        Input.CharacterLimit = (int)(CfgDataMgr.Instance.CommonCfgInfo?.ChatMsgMaxLen ?? 0);
        Input.OnSubmit.Add(_ => OnSend());
        SendBtn.OnClick.Add(OnSend);
        ExpressionBtn.OnClick.Add(OnClickExpressions);
        ShortcutBtn.OnClick.Add(() => Choose(Shortcuts));
        Shield.OnClick.Add(static () => UIPopupTips.ShowLocalized("Chat_14"));
        UnreadBtn.OnClick.Add(() => _view!.SkipBottom());
        foreach (var goods in BagDataMgr.Instance.GetAllGoodsIds(ITEMTYPE.Emotion, ITEMQUALITY.Null))
            ExpressionTemplate.AddCopy(GoodsData.GetGoodsData(goods.Id, ITEMTYPE.Emotion)?.GetSpriteName(eSpriteSizeType.Null),
                () => Say(view => view.OnSendExpression(goods.Id)));
        foreach (var phrase in ShortCutChatMgr.Instance.ServerSIItems)
            ShortcutTemplate.AddCopy(phrase.GetShortcutLocalLanguage(), () => Say(view => view.OnSendShortcut(phrase)));
        Choose(null);
        Shield.Node.SetActive(IsOnlooker);
        if (IsOnlooker || BattleLogicHelper.HostPlayer?.Teammate is null)
            Tabs.Hide(CampTab);
        Tabs.TabClickEvent.Add(SwitchView);
    }

    protected override void OnVisable()
    {
        var isCamp = Tabs.GetTabButton(CampTab)!.Node.ActiveSelf
            && (ChatMgr.Instance.GetRedPointState(EChatType.CAMP_CHAT) || ChatMgr.Instance.LastViewBattleChatType == EChatType.CAMP_CHAT);
        SwitchView(isCamp ? CampTab : BattleTab);
    }

    protected override void OnUninitialize()
    {
        _view?.Leave();
        base.OnUninitialize();
    }

    protected override void HookUpdate()
    {
        var left = _view is null ? 0 : ChatMgr.Instance.GetChatRefreshTime(_view.Channel);
        if (left == _shownCd)
            return;
        _shownCd = left;
        SendBtn.Interactable = !IsCd;
        InputHint.Content = IsCd ? Localization.GetText("Chat_Input_CD", [left]) : Localization.GetText("Chat_4");
    }

    void SwitchView(int tab)
    {
        Tabs.CurIndex = tab;
        _view?.Leave();
        _view = tab == CampTab ? CampChatView : BattleChatView;
        ChatMgr.Instance.LastViewBattleChatType = _view.Channel;
        _view.Enter();
    }

    void OnSend()
    {
        var text = Util.RemoveRichTextChar(Util.RemoveBlank(Util.RemoveEmoji(Input.Text)));
        if (Say(view => view.OnSendMsg(text)))
            Input.Text = "";
        Input.Focus();
    }

    /// <returns>False if the player has to wait.</returns>
    bool Say(Action<ChatView> line)
    {
        Choose(null);
        if (IsCd)
        {
            UIPopupTips.ShowLocalized("Chat_CD");
            return false;
        }
        line(_view!);
        return true;
    }

    void OnClickExpressions()
    {
        if (ExpressionTemplate.Node.Parent!.ChildCount > 1)
            Choose(Expressions);
        else
            UIPopupTips.ShowLocalized("Chat_NotEquipExpression");
    }

    /// <summary>Opens one of the two lists, or closes it.</summary>
    void Choose(Node? list)
    {
        foreach (var other in (ReadOnlySpan<Node>)[Expressions, Shortcuts])
            other.SetActive(other == list && !other.ActiveSelf);
    }
}
