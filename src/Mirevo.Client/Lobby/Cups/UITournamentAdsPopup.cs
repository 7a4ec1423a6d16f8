namespace Mirevo.Client.Lobby;

/// <summary>Shows a cup that the player could enter, once after each login.</summary>
[ResourceConfig("UI/Templates/Hall/Tournament/UITournamentAdsPopup")]
[Until(Stay.Screen)]
public class UITournamentAdsPopup : UIClosableMenu<UITournamentAdsPopup>
{
    /// <summary>Followed by the kind of cup.</summary>
    const string _adsRes = "UI/Templates/Hall/Tournament/TournamentAdsObject_";

    public Node AdsObjRect;

    TournamentPackInfo _curSelectData;

    public static void ShowOnce()
    {
        if (TournamentMgr.Instance.TakeAdvert() is { } cup)
            OpenUI(cup);
    }

    /// <summary>Does nothing for a kind of cup without an advert.</summary>
    public static void OpenUI(TournamentPackInfo cup)
    {
        var layout = $"{_adsRes}{(int)cup.TournamentType}";
        if (!SceneObjectPoolMgr.CheckResValid(layout))
            return;
        ShowPopup();
        Instance.Show(cup, layout);
    }

    public void OnClickDetailsBtn()
    {
        Close();
        UIHallTournament.OpenUI(_curSelectData);
    }

    void Show(TournamentPackInfo cup, string layout)
    {
        _curSelectData = cup;
        if (SceneObjectPoolMgr.Alloc(layout, AdsObjRect)?.Get<TournamentAdsObject>() is not { } advert)
            return;
        advert.TournamentNameText?.Content = cup.TournamentName;
        advert.DetailsBtn?.OnClick.RemoveAll();
        advert.DetailsBtn?.OnClick.Add(OnClickDetailsBtn);
    }
}
