namespace Mirevo.Client.Lobby;

/// <summary>A member of the player's team or room.</summary>
public class TeamItemView : SocialPlayerView
{
    public Image CapIcon;
    public UINVoiceMicSpeaking NVoiceState;

    protected override void Refresh(PlayerInfo player)
    {
        CapIcon.Node.SetActive(player.UserId == TeamManager.Instance.CaptainId);
        CapIcon.SetSpriteDynamic(TeamManager.Instance.IsRoom ? "ui_fangjian_fangzhu_icon" : "ui_zy_icon_captain");
        NVoiceState.BindPlayer(player);
    }
}
