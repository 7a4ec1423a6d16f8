namespace Mirevo.Client.Lobby;

/// <summary>Somebody who can be reported.</summary>
public class ReportedPlayerItem : UILink
{
    const float HeadSize = .7f;

    public Node HeadPoint, Selected;
    public Text NameText;

    UIHeadBoxItem? _head;
    Action? _click;

    public void InitUI(CSDTPvpPlayerStat player, bool isChosen, Action<CSDTPvpPlayerStat> choose)
    {
        _click = () => choose(player);
        NameText.Content = player.UsrName;
        Selected.SetActive(isChosen);
        if (UIHeadBoxItem.ShowAt(ref _head, HeadPoint, HeadSize) is { } head)
            head.InitUI(player.HeadPic, 0, Click);
    }

    public void Click() => _click?.Invoke();
}
