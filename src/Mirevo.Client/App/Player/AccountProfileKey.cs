namespace Mirevo.Client.App;

/// <summary>Keys of the <see cref="AccountProfile"/> that are shared. Other features form their own.</summary>
public static class AccountProfileKey
{
    public const string CorpsMsgReadTime = "CorpsMsgReadTime";
    public const string MomentsAutoDownPicSet = "_m_pic_download_";

    /// <summary>Goods that the player has owned before.</summary>
    public const string GotGoods = "_goods_got_";

    /// <summary>Selling keeps one of each, 1 or 0.</summary>
    public const string GoodsSellLeaveOne = "__goods_sell_leave_one_";
}
