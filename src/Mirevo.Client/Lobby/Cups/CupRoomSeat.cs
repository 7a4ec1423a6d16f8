namespace Mirevo.Client.Lobby;

/// <summary>Somebody who waits for the match of a group, or for whom it waits.</summary>
public class CupRoomSeat : BattleGroupPlayerItem
{
    public Node Ready, Own, Missing;
    public CanvasGroup Person;
    public Text LvText;
    public Image CupIcon;
    public UINVoiceTipsSpeaking Speaking;

    public void Sit(string id)
    {
        var isHere = TeamManager.Instance.MemberIds.Contains(id);
        Missing.SetActive(!isHere);
        Person.Alpha = isHere ? 1 : .5f;
        Ready.SetActive(TeamManager.Instance.IsReady(id));
        Own.SetActive(SelfPlayerInfo.IsSelf(id));
        var player = Show(id);
        Speaking.BindPlayer(player);
        LvText.Content = player == null ? "" : Localization.GetText("Team_26", player.Level);
        var cup = player == null ? null : CupDataMgr.Instance.GetCupDataByScore(player.MMR);
        CupIcon.Node.SetActive(cup != null);
        if (cup != null)
            CupIcon.SetSpriteDynamic(cup.Icon2);
    }
}
