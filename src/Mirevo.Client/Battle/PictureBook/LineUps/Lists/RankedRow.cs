namespace Mirevo.Client.Battle;

/// <summary>A row with its place in the list. The first ones have a medal.</summary>
public abstract class RankedRow : LineUpRow
{
    public Image picRank;
    public Text textRank2;

    /// <summary>From the first place.</summary>
    public Sprite[] SpritesRank = [];

    protected override void Tell(RecommendBaseItem lineUp)
    {
        textRank2.Content = Utility.ToCachedString(lineUp.index);
        picRank.Node.SetActive(lineUp.index <= SpritesRank.Length);
        if (lineUp.index <= SpritesRank.Length)
            picRank.Sprite = SpritesRank[lineUp.index - 1];
    }
}
