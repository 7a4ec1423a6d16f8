namespace Mirevo.Client.Lobby;

/// <summary>Reminds of a match that can be played now.</summary>
[ResourceConfig("UI/Templates/Hall/Tournament/UITournamentTipsPopup")]
[Until(Stay.Screen)]
public class UITournamentTipsPopup : UIClosableMenu<UITournamentTipsPopup>
{
    public Text TipsText, LaterBtnText, MatchBtnText;
    public Toggle NextLoginShowToggle;

    /// <summary>Whoever comes back to the lobby has read it, or has been in the room.</summary>
    static (string? Player, ulong Round) _told;

    ulong _id;

    static TeamManager Team => TeamManager.Instance;

    /// <summary>Who is with others hears of it afterwards: cups are played alone.</summary>
    public static void ShowIfDue()
    {
        var isWithOthers = Team is { HasTeam: true, IsInTournamentRoom: false } && (Team.IsRoom || Team.MemberIds.Count > 1);
        if (isWithOthers || CMatch.ExpectSec > 0 || HallCreateTournamentRoomState.IsInstanceActive
            || TournamentMgr.Instance.GetOneGameRemindInfo() is not { StatusInfo.CurRoundInfo: { } round } due
            || _told == (SelfPlayerInfo.UserId, round.Id))
            return;
        SkipFor(round);
        OpenUI(due);
    }

    /// <summary>The player knows of this round.</summary>
    public static void SkipFor(TournamentRoundPackInfo round) => _told = (SelfPlayerInfo.UserId, round.Id);

    /// <summary>Does nothing for who doesn't want hints.</summary>
    public static void OpenUI(TournamentPackInfo cup)
    {
        if (TournamentMgr.TournamentStartTipsLoggedUnOpen)
            return;
        ShowPopup();
        var way = cup.Data!.BattleGroupDistribution == BATTLEGROUPTYPE.BattlegroupFixed ? "Regular" : "Matching";
        Instance._id = cup.TournamentId;
        Instance.TipsText.Content = Localization.GetText($"Tournament_StartTips_WindowContent_{way}", cup.TournamentName);
        Instance.LaterBtnText.Content = Localization.GetText($"Tournament_StartTips_WindowButton_{way}_1");
        Instance.MatchBtnText.Content = Localization.GetText($"Tournament_StartTips_WindowButton_{way}_2");
    }

    public void StartTournament()
    {
        Close();
        TournamentMgr.Instance.ReqTournamentPVP(_id, showTips: !Team.IsInTournamentRoom);
    }

    /// <summary>Whoever sits in a room for a cup leaves it.</summary>
    public void DelayPvp()
    {
        if (Team.IsInTournamentRoom)
            Team.ReqLeaveTeam(Close);
        else
            Close();
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        NextLoginShowToggle.OnChanged.Add(static isOn => TournamentMgr.TournamentStartTipsLoggedUnOpen = isOn);
        When(TournamentMgr.Instance.OnTournamentStatusChange, CloseIfOver);
    }

    /// <summary>The others have played without the player, or the cup has ended.</summary>
    void CloseIfOver()
    {
        if (TournamentMgr.Instance.GetOneGameRemindInfo()?.TournamentId != _id)
            Close();
    }
}
