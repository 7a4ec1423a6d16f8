namespace Mirevo.Client.Economy;

/// <summary>When an offer is on the shelf. Times are seconds of server time; without any the offer has been taken down.</summary>
static class Shelf
{
    public static bool IsShow(CSDTMallGoodsData? offer) => offer?.MallGoods is { } row && IsWithin(row.ShowBeginTime, row.ShowEndTime);

    public static bool IsShowDown(CSDTMallGoodsData? offer) =>
        offer?.MallGoods is not { } row || (row.ShowEndTime > 0 ? Util.GetSvrUtcTime() > row.ShowEndTime : row.ShowBeginTime <= 0);

    public static bool IsWillShowUp(CSDTMallGoodsData? offer) =>
        offer?.MallGoods is { ShowBeginTime: > 0 and var begin } && Util.GetSvrUtcTime() < begin;

    /// <summary>One of the bounds can be missing, but not both.</summary>
    public static bool IsWithin(long begin, long end)
    {
        var now = Util.GetSvrUtcTime();
        return (begin > 0 || end > 0) && (begin <= 0 || now >= begin) && (end <= 0 || now < end);
    }
}
