namespace Mirevo.Client.Lobby;

/// <summary>The card of a cup. It glows when there is a match to play.</summary>
public class UITournamentItem : UILink
{
    public Image ItemIcon;
    public Text TournamentNameText, TournamentIntroText, TournamentDesText, TournamentTimeText;
    public Node Glow, LockObj;

    ulong _id;

    public void Show(TournamentPackInfo cup)
    {
        _id = cup.TournamentId;
        ItemIcon.SetSpriteDynamic(CupLook.IconOf(cup));
        TournamentNameText.Content = cup.TournamentName;
        TournamentIntroText.Content = cup.Data is { TournamentDes: [_, var intro, ..] } ? Localization.GetText(intro) : "";
        TournamentDesText.Content = CupLook.StateOf(cup);
        Glow.SetActive(CupLook.CanPlay(cup));
        RefreshTimeDisplay();
    }

    public void RefreshTimeDisplay()
    {
        if (TournamentMgr.Instance.GetTournamentPackInfoById(_id) is not { } cup)
            return;
        LockObj.SetActive(!TournamentUtility.CheckTournamentValid(cup, out _));
        TournamentTimeText.Content = CupLook.TimeOf(cup);
    }

    public void OnClickItem()
    {
        var tip = "Tournament_Cancel_MailTitle";
        if (TournamentMgr.Instance.GetTournamentPackInfoById(_id) is not { IsCancel: false } cup
            || TournamentUtility.IsAlreadyEnd(cup, out tip))
            UIPopupTips.ShowLocalized(tip);
        else
            HallTournamentDetailsState.Enter(_id);
    }
}
