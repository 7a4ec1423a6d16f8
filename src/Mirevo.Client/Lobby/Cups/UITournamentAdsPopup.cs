namespace Mirevo.Client.Lobby;

/// <summary>Shows each cup that the player could enter, once.</summary>
[ResourceConfig("UI/Templates/Hall/Tournament/UITournamentAdsPopup")]
[Until(Stay.Screen)]
public class UITournamentAdsPopup : UIClosableMenu<UITournamentAdsPopup>
{
    public Image CupIcon;
    public Text TournamentNameText, IntroText;

    ulong _id;

    public static void ShowOnce()
    {
        if (!TournamentMgr.IsOpen
            || TournamentMgr.Instance.GetMatchTournamentByType(TOURNAMENTTYPE.TournamentTournament).Find(CanEnter) is not { } cup)
            return;
        AccountProfile.SetProfileInt(KeyOf(cup), 1);
        OpenUI(cup);
    }

    public static void OpenUI(TournamentPackInfo cup)
    {
        ShowPopup();
        Instance._id = cup.TournamentId;
        Instance.CupIcon.SetSpriteDynamic(CupLook.IconOf(cup));
        Instance.TournamentNameText.Content = cup.TournamentName;
        Instance.IntroText.Content = cup.Data is { TournamentDes: [_, var intro, ..] } ? Localization.GetText(intro) : "";
    }

    public void OnClickDetailsBtn()
    {
        Close();
        HallTournamentDetailsState.Enter(_id);
    }

    static string KeyOf(TournamentPackInfo cup) => $"showAds_{cup.TournamentId}";

    static bool CanEnter(TournamentPackInfo cup) => AccountProfile.GetProfileInt(KeyOf(cup), 0) == 0 && !cup.IsCancel
        && cup.ClassDataDict.Values.Any(division => TournamentUtility.JudgeTournamentEnroll(cup, division, out _));
}
