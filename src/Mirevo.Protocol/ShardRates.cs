using Msg;

namespace Mirevo.Protocol;

/// <summary>Shards of skins. Common ones stand in for what is missing of the others.</summary>
public static class ShardRates
{
    /// <summary>How many of these a common one stands for; 0 if it doesn't.</summary>
    public static int WorthOfCommon(CommonInfo common, uint currency) => currency switch
    {
        1136 => common.ExchangeChipScale1136,
        1137 => common.ExchangeChipScale1137,
        1138 => common.ExchangeChipScale1138,
        1139 => common.ExchangeChipScale1139,
        _ => 0,
    };

    /// <returns>How many common ones make up for the missing ones; null if they don't.</returns>
    public static int? CommonFor(CommonInfo common, uint currency, int missing) =>
        WorthOfCommon(common, currency) is > 0 and var worth ? (missing + worth - 1) / worth : null;
}
