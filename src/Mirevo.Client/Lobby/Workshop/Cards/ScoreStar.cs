namespace Mirevo.Client.Lobby;

/// <summary>One star of a map's score.</summary>
public class ScoreStar : UILink
{
    public Image amount;

    /// <param name="num">0 for empty, 1 for full.</param>
    public void SetStarAmount(float num) => amount.FillAmount = num;
}
