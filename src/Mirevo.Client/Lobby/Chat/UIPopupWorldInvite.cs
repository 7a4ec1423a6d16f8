/*
 * Lets the player word an invitation and sends it to the invite channel. OpenUI settles the type,
 * and InitUI fills the window to match; from then on ShowOffer redraws it when the team or the map
 * data changes, and HookUpdate follows the cooldown. Send checks the words and the team again,
 * because both can change while the window is open. The window closes once the message is reported
 * as sent.
 */
namespace Mirevo.Client.Lobby;

/// <summary>Invites strangers through the chat: to the own team, or to watch the own match.</summary>
[ResourceConfig("UI/Templates/Common/UIPopupWorldInvite"), Until(Stay.Battle)]
public class UIPopupWorldInvite : UIClosableMenu<UIPopupWorldInvite>
{
    /// <summary>What else travels in the text of an invitation.</summary>
    const int BesideWords = 105;

    public InputField Input;
    public Text TitleText, ModeText, TeamNumText, CountDownText;
    public Node SendBtn, CoolingBtn;

    ShowType _type;
    /// <summary>
    /// Starts at -1 so that the first update sets both buttons, even with no time left.
    /// </summary>
    int _shownCd = -1;

    public enum ShowType { BattleInvite, SpectatorInvite }

    static BattleCreateInfo? Match => BattleLogicHelper.CreateInfo;

    static TeamManager Team => TeamManager.Instance;

    INVITETYPE Kind => _type == ShowType.SpectatorInvite ? INVITETYPE.InviteObserve : INVITETYPE.InviteTeam;

    /// <param name="arg">What to invite to: a <see cref="ShowType"/> or <see cref="INVITETYPE"/>.</param>
    public static void OpenUI(object? arg)
    {
        ShowPopup();
        // Anything that doesn't mean watching, null included, becomes an invitation to the team.
        Instance.InitUI(arg is ShowType.SpectatorInvite or INVITETYPE.InviteObserve ? ShowType.SpectatorInvite : ShowType.BattleInvite);
    }

    public void Send()
    {
        // Cleaned before the check, so that an input of nothing but blanks or markup characters
        // isn't meant to pass as words.
        var words = Util.RemoveRichTextChar(Util.RemoveBlank(Input.Text));
        if (_shownCd > 0)
            UIPopupTips.ShowLocalized("Team_32");
        else if (words == "")
            UIPopupTips.ShowLocalized("Chat_2");
        else if (_type == ShowType.SpectatorInvite)
            InviteToWatch(words);
        else if (WhyNot() is { } reason)
        {
            // The reason lies with the team and not with the words, so the window closes; the two
            // tips above leave it open for another try.
            UIPopupTips.ShowLocalized(reason);
            Close();
        }
        else
            ChatMgr.Instance.ReqSendInviteMsg(words, Team.TeamId, (int)ModeMgr.Instance.CurrentMode, Kind, ended: CloseIfSent);
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        When(HallState.Left, Close);
        When(WorkshopMgr.Instance.OnCommonBaseDataChangeCallback, ShowOffer);
        When(Team.RefreshTeamStatus, ShowOffer);
        // A configured length of 160 leaves 55 for the words. With no configuration, or one below
        // 105, the limit is 0 and not negative.
        Input.CharacterLimit = Math.Max(0, (int)(CfgDataMgr.Instance.CommonCfgInfo?.InviteMsgMaxLen ?? 0) - BesideWords);
    }

    protected override void HookUpdate()
    {
        var left = ChatMgr.Instance.GetChatRefreshTime(EChatType.INVITE_CHAT);
        if (left == _shownCd)
            return;
        _shownCd = left;
        // Exactly one of the two buttons shows: sending at 0, cooling above it.
        SendBtn.SetActive(left == 0);
        CoolingBtn.SetActive(left > 0);
        CountDownText.Content = Localization.GetText("Chat_Input_CD", left);
    }

    void InitUI(ShowType type)
    {
        // Set first, because Kind and ShowOffer below both read it.
        _type = type;
        TitleText.Content = Localization.GetText(type == ShowType.SpectatorInvite ? "Spectator_Invitation_1" : "Team_30");
        Input.Text = Localization.GetText(ChatMgr.StandardInvitation(Kind));
        ShowOffer();
        Input.Focus();
    }

    void ShowOffer()
    {
        if (_type == ShowType.SpectatorInvite)
        {
            ModeText.Content = SelfPlayerInfo.PlayerInfo.UserName;
            // Without a match the name is asked for with zeros.
            TeamNumText.Content = ChatActions.NameOfMatch(Match?.tNClassRoundId ?? 0, (int)(Match?.PvpMode ?? 0),
                Match?.Workshop?.MapId ?? 0, Match?.Workshop?.SubMapId ?? 0);
            return;
        }
        ModeText.Content =
            ChatActions.NameOfMode(WorkshopMgr.Instance.CurMapId, WorkshopMgr.Instance.CurSubMapId, (int)ModeMgr.Instance.CurrentMode);
        TeamNumText.Content = $"{Team.MemberIds.Count}/{Team.MaxTeamMember}";
    }

    void InviteToWatch(string words)
    {
        // The request with the battle's id goes out before the message that invites to it, and the
        // window waits only for the outcome of the message.
        Hall.Ask(new CSReqQuorrEvent { QuorrType = QUORRTYPE.CommonInvtite, QuorrStr = $"{BattleConnector.Instance.LoginParam?.BattleId}" },
            quiet: true);
        ChatMgr.Instance.ReqSendInviteMsg(words, Team.TeamId, (int)(Match?.PvpMode ?? 0), Kind, Match?.tNClassRoundId ?? 0, CloseIfSent);
    }

    /// <summary>
    /// The first reason that applies wins: no team, then a full one, then no right to invite. Null
    /// means that nothing stands in the way.
    /// </summary>
    static string? WhyNot() => !Team.HasTeam ? "Team_33" : Team.IsTeamFull ? "Team_41" : !Team.CanInvite ? "Create_Room_Room_4" : null;

    void CloseIfSent(bool isSent)
    {
        // After a failure the window stays with its words. The answer may also come when the
        // window is already gone.
        if (isSent && !IsDestroyed)
            Close();
    }
}
