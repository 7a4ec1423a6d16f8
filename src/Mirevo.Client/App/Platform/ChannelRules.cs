namespace Mirevo.Client.App;

public static class ChannelRules
{
    extension(Util)
    {
        /// <summary>Returns the product's id in this channel's store.</summary>
        public static string GetChargeProductId(ChargeData? cdata)
        {
            var channel = AppUtil.GetBuildChannelId();
            if (cdata == null || channel == "")
                return "";
            return cdata.GoodsNames.FirstOrDefault(goods => goods.ChannelName == channel)?.Name ?? cdata.ChannelInfo;
        }

        /// <summary>Determined by the first letter of the player's id.</summary>
        public static bool IsChina(string playerId) => OrskParam.IsOrskChannel || playerId is ['C' or 'Q' or 'X', ..];

        /// <returns>1 for phones, 2 for desktops, 0 for everything else.</returns>
        public static int GetPlatformTypeValue(PLATFORMTYPE tp) => tp switch
        {
            PLATFORMTYPE.Android or PLATFORMTYPE.Ios => 1,
            PLATFORMTYPE.Pc => 2,
            _ => 0,
        };

        /// <summary>Whether players of two platforms may play together.</summary>
        public static bool CheckPlatformInterflow(PLATFORMTYPE p1, PLATFORMTYPE p2) =>
            GetPlatformTypeValue(p1) == GetPlatformTypeValue(p2) || !SelfPlayerInfo.TagPCMobileInterflow;
    }
}
