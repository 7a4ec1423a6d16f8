namespace Mirevo.Client.Lobby;

/// <summary>The player's place among friends.</summary>
[ResourceConfig("UI/Templates/Hall/Share/UIShareFriendRank")]
public class UIShareFriendRank : UIAttach
{
    public Text Ranking;

    /// <param name="arg">The place, from 1.</param>
    public override void InitUI(object? arg = null)
    {
        if (arg is int place and > 0)
            Ranking.Content = $"{place}";
    }
}
