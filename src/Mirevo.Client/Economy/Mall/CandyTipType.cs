namespace Mirevo.Client.Economy;

/// <summary>What <see cref="UIPopupCandyTips"/> explains.</summary>
public static class CandyTipType
{
    /// <summary>What donuts are worth in candy.</summary>
    public const uint CandyTipNone = 0;

    /// <summary>Nothing: the comment says it all.</summary>
    public const uint CandyTipDonuts = 1;
}
