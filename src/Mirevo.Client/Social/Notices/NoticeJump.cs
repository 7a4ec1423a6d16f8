namespace Mirevo.Client.Social;

/// <summary>Where a click on a notice's picture leads.</summary>
static class NoticeJump
{
    const string Mall = "UIHallMall", Department = "UIHallMallGeneral", Preview = "UIHallMallAwardShow";

    extension(CSDTNotice notice)
    {
        public bool LeadsOn => notice.PicJumpType == PICNOTICEJUMPTYPE.In ? notice.SkipInterface != "" : notice.SkipUrl != "";

        public void Follow()
        {
            if (!notice.LeadsOn)
                return;
            if (notice.PicJumpType == PICNOTICEJUMPTYPE.In)
                FunctionSkip.OpenUI(notice.SkipInterface, notice.JumpGoodsId != 0 ? notice.JumpGoodsId : notice.SkipTab);
            else
                AppUtil.OpenUrl(notice.SkipUrl, 0);
        }

        /// <summary>The same. Goods of the mall are presented at once, and the way back leads through the mall.</summary>
        public void FollowToGoods()
        {
            var isOfMall = notice is { PicJumpType: PICNOTICEJUMPTYPE.In, JumpGoodsId: not 0, SkipInterface: Mall or Department };
            if (isOfMall && notice.SkipInterface == Department)
                FunctionSkip.OpenUI(Mall, null);
            notice.Follow();
            if (isOfMall)
                FunctionSkip.OpenUI(Preview, notice.JumpGoodsId);
        }
    }
}
