/*
 * Carries what the player writes or picks to the channel that is shown. InitInput wires the
 * controls once, ShowInput runs when the view or its receiver changes, and ShowWait follows the
 * cooldown with each update. Typed lines, emotes and phrases all go through Say, which hands them
 * to the current view unless something stands in the way. The view reports back through a
 * callback, and only then can the next line go out.
 */
namespace Mirevo.Client.Lobby;

/// <summary>What the player says.</summary>
public partial class UIChat
{
    public InputField Input;
    public Text InputHint;
    public Button SendBtn, ExpressionBtn, ShortcutBtn, InviteBtn;

    /// <summary>Covers the input where the player can't write, and says why.</summary>
    public Button Shield;
    public Text ShieldText;
    public Node InputParent, Expressions, Shortcuts;

    /// <summary>Copied for each emote and phrase.</summary>
    public ChatChoice ExpressionTemplate, ShortcutTemplate;

    Drafts _drafts;
    /// <summary>
    /// Starts at -1, which no remaining time equals, so the first ShowWait fills in the hint and
    /// the button even when there is nothing to wait for.
    /// </summary>
    int _shownCd = -1;

    /// <summary>Something is on its way, and nobody knows yet whether it arrives.</summary>
    bool _isSending;

    bool IsCd => _shownCd > 0;

    /// <summary>Says what keeps the player from writing here.</summary>
    public void ShowObstacle()
    {
        // Before the first view is entered there is no obstacle, and the shield stays hidden.
        var reason = _view?.Obstacle ?? "";
        Shield.Node.SetActive(reason != "");
        ShieldText.Content = reason == "" ? "" : Localization.GetText(reason);
    }

    /// <summary>To whom the player writes now, and what was begun there.</summary>
    public void ShowInput()
    {
        var isInvitation = _view == InviteChatView;
        InputParent.SetActive(!isInvitation);
        InviteBtn.Node.SetActive(isInvitation);
        ShowObstacle();
        Choose(null);
        // Channel and receiver together are the key of the draft, so the view must know its
        // receiver by now; SwitchView therefore calls Enter first.
        _drafts.Show((_view!.Channel, _view.Receiver));
        BeginWriting();
    }

    void BeginWriting()
    {
        if (_view is { Obstacle: "" } && _view != InviteChatView)
            Input.Focus();
    }

    /// <summary>
    /// Must run before the first ShowInput, which needs the drafts.
    /// </summary>
    void InitInput()
    {
        _drafts = new Drafts(Input);
        // A character is refused if removing emoji would change it.
        Input.Refuses = static character => Util.RemoveEmoji(character) != character;
        Input.CharacterLimit = (int)(CfgDataMgr.Instance.CommonCfgInfo?.ChatMsgMaxLen ?? 0);
        Input.OnSubmit.Add(_ => OnSend());
        SendBtn.OnClick.Add(OnSend);
        ExpressionBtn.OnClick.Add(OnClickExpressions);
        // A muted player, or one without this function, gets null, which closes both lists instead
        // of opening one.
        ShortcutBtn.OnClick.Add(() => Choose(IsMute() || !SelfPlayerInfo.CheckFunctionOpen(SWITCHTYPE.ChatAll) ? null : Shortcuts));
        InviteBtn.OnClick.Add(OnInvite);
        Shield.OnClick.Add(() => IsHindered());
        foreach (var id in ExpressionUse.FavouritesFirst(BagDataMgr.Instance.GetAllGoodsIds(ITEMTYPE.Emotion, ITEMQUALITY.Null)))
            ExpressionTemplate.AddCopy(GoodsData.GetGoodsData(id, ITEMTYPE.Emotion)?.GetSpriteName(eSpriteSizeType.Null),
                () => SendExpression(id));
        foreach (var phrase in ShortCutChatMgr.Instance.ServerSIItems)
            ShortcutTemplate.AddCopy(phrase.GetShortcutLocalLanguage(), () => Say((view, ended) => view.OnSendShortcut(phrase, ended)));
        Choose(null);
    }

    void ShowWait()
    {
        // The wait belongs to the channel, so a switch of the view can change it at once. With 3
        // left the button is off and the hint counts; at 0 both return to normal.
        var left = _view is null ? 0 : Chat.GetChatRefreshTime(_view.Channel);
        if (left == _shownCd)
            return;
        _shownCd = left;
        SendBtn.Interactable = !IsCd;
        InputHint.Content = IsCd ? Localization.GetText("Chat_Input_CD", [left]) : Localization.GetText("Chat_4");
    }

    void OnSend()
    {
        var text = Util.RemoveRichTextChar(Util.RemoveBlank(Util.RemoveEmoji(Input.Text)));
        // Sending() runs before Say does, so it notes the receiver and the raw text at the moment
        // of the click. It needs the raw text, not the cleaned one, to find the sent part in the
        // field later: after "hi" is sent and "hi all" stands there, " all" remains.
        Say((view, ended) => view.OnSendMsg(text, ended), _drafts.Sending());
    }

    void SendExpression(uint id) => Say((view, ended) => view.OnSendExpression(id, ended), () => ExpressionUse.Note(id));

    /// <param name="done">The others can read it.</param>
    void Say(Action<ChatView, Action<bool>> line, Action? done = null)
    {
        Choose(null);
        BeginWriting(); // the next line, after a phrase or a face, too
        if (IsHindered())
            return;
        if (IsCd)
            UIPopupTips.ShowLocalized("Chat_CD");
        // The cooldown has been announced above; a second click while a line is on its way is
        // dropped silently.
        if (IsCd || _isSending)
            return;
        if (!HallConnector.Instance.Network.Connected && !BattleConnector.Instance.Network.Connected)
            UIPopupTips.ShowLocalized("Chat_LostConnection");
        // Set before the call, since a view may answer at once, as InviteChatView does; set
        // afterwards, the flag would stay on and block each later line. For the same reason a view
        // has to call ended on failure too.
        _isSending = true;
        line(_view!, isSaid =>
        {
            // Cleared on failure as well, so the player can try again with the draft still in the
            // field. The answer may come after the window is destroyed, and then done is left out.
            _isSending = false;
            if (isSaid && !IsDestroyed)
                done?.Invoke();
        });
    }

    /// <summary>The field may still have the cursor when the team is gone.</summary>
    bool IsHindered()
    {
        if (_view!.Obstacle is not { Length: > 0 } reason)
            return false;
        UIPopupTips.ShowLocalized(reason);
        return true;
    }

    static bool IsMute() => CPunishment.IsPunishmentByType(PUNISHMENTTYPE.ForbidChat, "Chat_BanPrompt");

    void OnClickExpressions()
    {
        // The template is itself a child of the list, so a count of 1 means that there are no
        // emotes to choose.
        if (IsMute())
            Choose(null);
        else if (ExpressionTemplate.Node.Parent!.ChildCount > 1)
            Choose(Expressions);
        else
            UIPopupTips.ShowLocalized("Chat_NotEquipExpression");
    }

    /// <summary>
    /// In a match the invitation is to watch. Otherwise the mode must allow teams, and a player
    /// without a team gets one first; the popup then opens only from the callback of that request.
    /// </summary>
    static void OnInvite()
    {
        if (OnlineState.InMatch)
            UIPopupWorldInvite.OpenUI(UIPopupWorldInvite.ShowType.SpectatorInvite);
        else if (!ModeMgr.Instance.CheckTeamSupport(out var reason))
            UIPopupTips.Show(reason);
        else if (TeamManager.Instance.HasTeam)
            UIPopupWorldInvite.OpenUI(UIPopupWorldInvite.ShowType.BattleInvite);
        else
            TeamManager.Instance.ReqCreateTeam(ModeMgr.Instance.CurrentMode,
                WorkshopMgr.Instance.CurSetting is { } map ? new TeamOPSetting { Workshop = map } : null,
                static () => UIPopupWorldInvite.OpenUI(UIPopupWorldInvite.ShowType.BattleInvite));
    }

    /// <summary>Opens one of the two lists, or closes it.</summary>
    void Choose(Node? list)
    {
        // Choosing the list that is already open closes it, and null closes both. At most one is
        // open afterwards.
        foreach (var other in (ReadOnlySpan<Node>)[Expressions, Shortcuts])
            other.SetActive(other == list && !other.ActiveSelf);
    }
}
