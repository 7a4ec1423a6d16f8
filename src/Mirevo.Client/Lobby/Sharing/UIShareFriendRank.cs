namespace Mirevo.Client.Lobby;

/// <summary>The player's place among friends.</summary>
[ResourceConfig("UI/Templates/Hall/Share/UIShareFriendRank")]
public class UIShareFriendRank : PictureOf<int>
{
    public Text Ranking;

    /// <param name="place">From 1.</param>
    protected override void Fill(int place)
    {
        if (place > 0)
            Ranking.Content = $"{place}";
    }
}
