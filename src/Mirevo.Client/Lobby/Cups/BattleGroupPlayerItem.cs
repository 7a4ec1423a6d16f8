namespace Mirevo.Client.Lobby;

/// <summary>Somebody who takes part in a cup.</summary>
public class BattleGroupPlayerItem : UILink
{
    public Node HeadRoot;
    public Text PlayerName;

    UIHeadBoxItem? _head;

    /// <returns>Null until the player's record is there.</returns>
    public PlayerInfo? Show(string id)
    {
        var player = PlayerInfoManager.Instance.GetPlayerInfo(id);
        PlayerName.Content = player?.UserName ?? "";
        if (player != null)
            UIHeadBoxItem.ShowAt(ref _head, HeadRoot)?.InitUI(player, null);
        return player;
    }
}
