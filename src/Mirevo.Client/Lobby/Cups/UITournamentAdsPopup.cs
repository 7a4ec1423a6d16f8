namespace Mirevo.Client.Lobby;

/// <summary>Shows a cup that the player could enter, once after each login.</summary>
[ResourceConfig("UI/Templates/Hall/Tournament/UITournamentAdsPopup")]
[Until(Stay.Screen)]
public class UITournamentAdsPopup : UIClosableMenu<UITournamentAdsPopup>
{
    public Image CupIcon;
    public Text TournamentNameText, IntroText;

    TournamentPackInfo _curSelectData;

    public static void ShowOnce()
    {
        if (TournamentMgr.Instance.TakeAdvert() is { } cup)
            OpenUI(cup);
    }

    public static void OpenUI(TournamentPackInfo cup)
    {
        ShowPopup();
        Instance._curSelectData = cup;
        Instance.CupIcon.SetSpriteDynamic(CupLook.IconOf(cup));
        Instance.TournamentNameText.Content = cup.TournamentName;
        Instance.IntroText.Content = cup.Data is { TournamentDes: [_, var intro, ..] } ? Localization.GetText(intro) : "";
    }

    public void OnClickDetailsBtn()
    {
        Close();
        UIHallTournament.OpenUI(_curSelectData);
    }
}
