namespace Mirevo.Client.App;

/// <summary>
/// Fills the record from messages. Doesn't raise <see cref="ChangeCallback"/>, because a message often fills several records.
/// </summary>
public partial class PlayerInfo
{
    public void FillBaseInfo(CSDTPlayerBaseInfo data)
    {
        if (WithoutSpaces(data.UsrName) is { Length: > 0 } name)
            UserName = name;
        BubbleId = data.ChatBubble;
        FillPrivileges(data);
        (ObservePvpId, channelId, UserId) = (data.ObservePvpId, data.ChannelUsrId, data.Id);
        (headIconId, HeadPicFrame) = (data.HeadPic, data.HeadPicFrame);
        SetShowItem(ITEMTYPE.Scene, data.Scene);
        (MMR, TMMR) = (data.MMR, data.TMMR);
        (Level, CurExp) = (data.Level, data.Exp);
        season.CurRankSeason = data.CurRankSeason;
        permission.ShowPvpHistory = data.HistoryPvpShowPermission;
        (historyPvp, MvpInfos) = (data.PvpHistory, data.MvpInfos);
        (Country, Province) = (data.Country, data.Province);
        (LastLoginTime, ResetHeadPicTime) = (data.LastLoginTime, data.ResetHeadPicTime);
        (ChannelType, LastLoginDeviceType, Ps4Only) = (data.ChannelType, data.PlatFormType, data.Ps4Only);
        SentPass = (data.Period, data.PassportLevel, data.Star);
        GuildInfo.ReadFromProto(data.GuildInfo);
        Replace(FuncSwitchs, data.SwitchPlayerSet);
        Replace(listPunishment, data.Punishment);
        SetBattlePassportSpecialNameType(data.PassportTypeIds, true);
    }

    public void FillStat(CSDTStat? stat)
    {
        if (stat == null)
            return;
        (RegisterTime, MMR, TMMR) = (stat.RegisterTime, stat.MMR, stat.TMMR);
        (CompetitionCnt, followCount, fansCount) = (stat.CompetitionCnt, stat.FollowCount, stat.FansCount);
        SetShowItem(ITEMTYPE.ChessPlayerModel, stat.ChessPlayerSkin);
        (seasonInfo, unSeasonData) = (stat.SeasonInfo, stat.UnSeasonData);
        if (stat.CurChessPlr is not { } figure)
            return;
        if (figure.Equips.TryGetValue((uint)ITEMTYPE.ChessPlayerModel, out var skin) && skin != 0)
            SetShowItem(ITEMTYPE.ChessPlayerModel, skin);
        SentAvatar = figure;
    }

    /// <summary>Players see only the privileges of others on their own messenger.</summary>
    void FillPrivileges(CSDTPlayerBaseInfo data)
    {
        if (!OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_DoublePlatformPrivilege) || SelfPlayerInfo.IsSelf(data.Id))
            return;
        var channel = (CHANELTYPE)OrskParam.CurrentType;
        if (channel == CHANELTYPE.Parlo)
            ChannelVipType = data.ChannelVipType;
        if ((data.LaunchType, channel) is (LAUNCHTYPE.LaunchParlo, CHANELTYPE.Parlo) or (LAUNCHTYPE.LaunchChirra, CHANELTYPE.Cr))
            LaunchType = data.LaunchType;
    }

    static string WithoutSpaces(string name) => string.Concat(name.Where(static letter => !char.IsWhiteSpace(letter)));

    static void Replace<T>(List<T> list, IEnumerable<T> items)
    {
        list.Clear();
        list.AddRange(items);
    }
}
