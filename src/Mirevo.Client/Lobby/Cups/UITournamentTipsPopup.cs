namespace Mirevo.Client.Lobby;

/// <summary>Reminds of a match that can be played now, once in each round.</summary>
[ResourceConfig("UI/Templates/Hall/Tournament/UITournamentTipsPopup")]
[Until(Stay.Screen)]
public class UITournamentTipsPopup : UIClosableMenu<UITournamentTipsPopup>
{
    public Text TipsText, LaterBtnText, MatchBtnText;
    public Toggle NextLoginShowToggle;

    ulong _id;

    public static void ShowIfDue()
    {
        if (TournamentMgr.TournamentStartTipsLoggedUnOpen || CMatch.ExpectSec > 0 || TeamManager.Instance.HasTeam
            || TournamentMgr.Instance.GetAlreadyEnrollTournaments()
            .Find(cup => CupLook.CanPlay(cup) && cup.StatusInfo.CurGamesInfo is { GamesData.IsRemind: true }) is not { } due
            || AccountProfile.GetProfileInt(KeyOf(due), 0) != 0)
            return;
        AccountProfile.SetProfileInt(KeyOf(due), 1);
        OpenUI(due);
    }

    public static void OpenUI(TournamentPackInfo cup)
    {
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
        TournamentMgr.Instance.ReqTournamentPVP(_id);
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        NextLoginShowToggle.OnChanged.Add(isOn => TournamentMgr.TournamentStartTipsLoggedUnOpen = isOn);
    }

    static string KeyOf(TournamentPackInfo cup) => $"showPopup_{cup.StatusInfo.CurRoundInfo!.RoundData.TournamentRoundId}";
}
