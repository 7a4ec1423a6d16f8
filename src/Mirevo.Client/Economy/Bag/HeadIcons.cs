namespace Mirevo.Client.Economy;

static class HeadIcons
{
    extension(SelfPlayerInfo)
    {
        /// <param name="callback">Always called with the requested picture, even after a failure.</param>
        public static void ReqChangeHeadIcon(uint headIconId, Action<uint>? callback, bool bTips) =>
            Hall.Ask(new CSReqHeadPicSet { HeadPic = headIconId }, () =>
            {
                SelfPlayerInfo.PlayerInfo.headIconId = headIconId;
                BagDataMgr.Instance.SetGoodsUsing(headIconId);
                SelfPlayerInfo.PlayerInfo.NotifyChange();
                if (bTips)
                    UIPopupTips.Show(Localization.GetText("Bag_16"));
            }, ended: _ => callback?.Invoke(headIconId));
    }
}
