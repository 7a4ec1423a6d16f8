namespace Mirevo.Client.Social;

/// <summary>Where a click on a notice's picture leads.</summary>
static class NoticeJump
{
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
    }
}
