namespace Mirevo.Client.App;

/// <summary>Keys of <see cref="AccountProfile"/> that several features use.</summary>
public static class AccountProfileKey
{
    public const string CorpsMsgReadTime = "CorpsMsgReadTime";
    public const string MomentsAutoDownPicSet = "_m_pic_download_";

    /// <summary>Row of the game's line-up that the player has followed in the latest match.</summary>
    public const string FollowedLineUp = "_followed_line_up_";

    /// <summary>Goods that the player has owned before.</summary>
    public const string GotGoods = "_goods_got_";

    /// <summary>1 if selling keeps one of each item.</summary>
    public const string GoodsSellLeaveOne = "__goods_sell_leave_one_";
}
