namespace Mirevo.Client.Lobby;

sealed class ProfileSamples : WindowSamples
{
    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIHallMainPlayer)] = () =>
        {
            BecomeMarlow();
            UIHallMainPlayer.ShowUI();
        },
        [nameof(UIHallModifyName)] = () =>
        {
            ActivityManager.Instance.RspLogin(new CSRspBody { Login = new CSRspLogin { Extra = new() { SetNameCount = 5 } } });
            UIHallModifyName.OpenUI();
        },
        [nameof(UIHallCupInfo)] = UIHallCupInfo.OpneUI,
        [nameof(UIPopupBirthday)] = () =>
        {
            Util.SetSvrUtcTime(1_800_000_000);
            UIPopupBirthday.Show();
        },
    };

    public static void BecomeMarlow()
    {
        var player = SelfPlayerInfo.PlayerInfo;
        (player.UserId, player.UserName, player.Country, player.Province, player.headIconId) = ("100238471", "Marlow", "CN", 15, 12002);
        (player.Level, player.CurExp, player.MMR, player.TMMR) = (4, 60, 260, 1230);
    }
}
