namespace Mirevo.Client.Lobby;

/// <summary>A player of the match that was found; grey until ready.</summary>
public class UIHallMatchSeat : UILink
{
    const float WaitingAlpha = .45f;

    public Node Head, Own, Ready;
    public Image Hidden;
    public Text UserName;
    public CanvasGroup Group;

    UIHeadBoxItem? _head;

    /// <param name="isHidden">The mode doesn't tell who the others are.</param>
    public void Show(PlayerConfirm player, bool isReady, bool isHidden)
    {
        var info = player.playerConfirmInfo;
        UIHeadBoxItem.ShowAt(ref _head, Head)?.Node.SetActive(!isHidden);
        _head?.InitUI(info.HeadPic, info.HeadPicFrame, null);
        Hidden.Node.SetActive(isHidden);
        Hidden.SetSpriteDynamic(isReady ? "ui_pptc_touxiang1" : "ui_pptc_touxiang2");
        Own.SetActive(player.isMySelf);
        Ready.SetActive(isReady && !isHidden);
        UserName.Content = isHidden ? "" : info.UserName;
        Group.Alpha = isReady ? 1 : WaitingAlpha;
    }
}
