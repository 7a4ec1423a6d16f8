namespace Mirevo.Client.Lobby;

/// <summary>Somebody who takes part in a cup.</summary>
public class BattleGroupPlayerItem : UILink
{
    public Node HeadRoot;
    public Text PlayerName;

    /// <summary>Only in a room.</summary>
    [Optional] public Node? Ready;

    UIHeadBoxItem? _head;

    /// <summary>Empty until the player's record is there.</summary>
    public void Show(string id)
    {
        Ready?.SetActive(TeamManager.Instance.IsReady(id));
        var player = PlayerInfoManager.Instance.GetPlayerInfo(id);
        PlayerName.Content = player?.UserName ?? "";
        if (player != null)
            UIHeadBoxItem.ShowAt(ref _head, HeadRoot)?.InitUI(player, null);
    }
}
