/*
 * Fills one card of the recruit list with a player's name, head and state. SetFillParam gets the
 * entry, Show sets the button and the state text, and ShowPlayer draws the profile, at once if it
 * is known and through the monitor's callback otherwise. Invite hands the click to the activity.
 */
namespace Mirevo.Client.Economy;

/// <summary>Somebody to recruit, with the button that does it.</summary>
public class UIFiendsRecruitPlayerItem : Component, IScrollViewFillItem
{
    const float HeadSize = 1.5f;

    public Node ImgPlayer, Btns;
    public Text TxtState;
    public ScrollRoleText TxtName;

    readonly PlayerInfoMonitor _player = new();
    FriendsRecruitInfo? _shown;
    UIHeadBoxItem? _head;

    public void SetFillParam(object? p, int idx)
    {
        // Has to be set before Show, because ShowPlayer reaches the activity through it.
        _shown = p as FriendsRecruitInfo;
        if (_shown is { } info)
            Show(info);
        else
            _player.Info = null;
    }

    public void Invite() => _shown?.Activity.ReqRecruitInvitePlayer(_shown.PlayerId);

    /// <summary>
    /// Lets go of the watched player, so that the monitor doesn't keep a destroyed card's interest
    /// in him.
    /// </summary>
    protected override void HookDestroy() => _player.Info = null;

    void Show(FriendsRecruitInfo info)
    {
        (_player.Callback, _player.Info) = (ShowPlayer, PlayerInfoManager.Instance.GetPlayerInfo(info.PlayerId, true));
        if (_player.Info is { } player)
            ShowPlayer(player);
        // The button shows in the initial state alone. That state has no text, so button and text
        // don't appear together.
        var isFree = info.State.Status == PlayerRecruitStatus.RecruitInit;
        Btns.SetActive(isFree);
        TxtState.Content = info.State.Status switch
        {
            PlayerRecruitStatus.RecruitInvite => Localization.GetText("Activity_Recruit_des_16"),
            PlayerRecruitStatus.RecruitSuccess => Localization.GetText("Activity_Recruit_des_18", info.State.BattleCount),
            PlayerRecruitStatus.RecruitInvalid => Localization.GetText("Activity_Recruit_des_17"),
            _ => "",
        };
    }

    void ShowPlayer(PlayerInfo player)
    {
        // Such a player is reported to the activity, which drops him and announces the change.
        // Name and head aren't drawn for him.
        if (player.Ps4Only)
        {
            _shown?.Activity.AddPsOnlyPlayer(player.UserId);
            return;
        }
        TxtName.SetText(player.ShownName);
        UIHeadBoxItem.ShowAt(ref _head, ImgPlayer, HeadSize)?.InitUI(player, OpenProfile);
    }

    void OpenProfile()
    {
        if (_shown != null)
            PlayerInfoManager.Instance.RequestPlayerDetailInfo(_shown.PlayerId,
                static player => FunctionSkip.OpenUI("UIHallMainPlayer", player));
    }
}
