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
        [nameof(UIHallMainPlayer) + "-other"] = () =>
        {
            BecomeMarlow();
            var player = new PlayerInfo
            {
                UserId = "100238999", UserName = People[2], Country = "FR", headIconId = 12004, Level = 23, CurExp = 340, MMR = 1330,
                TMMR = 300, followCount = 12, fansCount = 1204,
            };
            (player.GuildInfo.ID, player.GuildInfo.Name, player.GuildInfo.LogoID) = ("1", "Lanternkeepers", 1001);
            UIHallMainPlayer.ShowUI(player);
        },
        [nameof(UIHallMainPlayer) + "-messenger"] = () =>
        {
            BecomeMarlow();
            OrskFuncConfig.Instance.OrskFuncs = [.. ((OrskFuncType[])[OrskFuncType.Orsk_DoublePlatformPrivilege,
                OrskFuncType.Orsk_ParloVipPrivilege]).Select(static type => new OrskFunc { funcType = type, switchOnAboard = true })];
            PlatformBridge.Instance.CurrentChannelId = (int)CHANELTYPE.Parlo;
            (SelfPlayerInfo.PlayerInfo.LaunchType, SelfPlayerInfo.PlayerInfo.ChannelVipType) =
                (LAUNCHTYPE.LaunchChirra, CHANNELVIPTYPE.ChannelvipParlosvip);
            UIHallMainPlayer.ShowUI();
        },
        [nameof(UIHallSeasonArchives)] = () =>
        {
            BecomeMarlow();
            var player = SelfPlayerInfo.PlayerInfo;
            player.season = new() { CurRankSeason = 4 };
            for (uint id = 1; id < 4; id++)
                player.seasonInfo[id] = new()
                {
                    Id = id, MaxMMR = 500 * id, MaxTMMR = 420 * id,
                    Modes =
                    {
                        [(uint)PVPMODE.MirevoRank] = new() { CompetitionCnt = 24 * id, AvgRank = 46 - 3 * id, MvpCount = 3 * id,
                            MvpProbability = 13, Top3Count = 9 * id, Top3Probability = 38 },
                        [(uint)PVPMODE.TeamBattleRank] = new() { CompetitionCnt = 11 * id, AvgRank = 21,
                            MvpCount = 4 * id, MvpProbability = 31 },
                    },
                };
            UIHallMainPlayer.Attach = AttachTab.UIHallSeasonArchives;
            UIHallMainPlayer.ShowUI();
            UIHallMainPlayer.Instance.Node.GetBelow<UISeasonPanel>()!.OnClick();
        },
        [nameof(UIHallModifyName)] = () =>
        {
            ActivityManager.Instance.RspLogin(new CSRspBody { Login = new CSRspLogin { Extra = new() { SetNameCount = 5 } } });
            UIHallModifyName.OpenUI();
        },
        [nameof(UIHallRoleMergeSelect)] = () => UIHallRoleMergeSelect.ShowRoles(
        [
            new() { Id = "100238471", Name = "Marlow", HeadPic = 12002, Level = 14, MMR = 1230, Diamond = 320, Money = 12400,
                PassportLevel = 21, Region = "asia" },
            new() { Id = "100238999", Name = "WWWWWWWWWWWWWWWW", HeadPic = 12004, Level = 3, MMR = 60, Diamond = 10,
                Money = 900, Region = "europe" },
        ]),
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
