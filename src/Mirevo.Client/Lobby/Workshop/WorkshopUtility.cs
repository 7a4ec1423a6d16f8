/*
 * Copies received map information into the client's map data and answers questions about variants,
 * tickets and room settings. The converters fill objects that the caller supplies, and the detail
 * converter leaves the shared fields to the base one. The ticket rules build on each other:
 * GetSubModeConsume finds the price, CheckTicketIsEnough compares it with the bag, and
 * WorkshopRoomIsAutoReady adds the configured limits. No state is kept here; configuration and bag
 * are read from their singletons at each call.
 */
using System.Globalization;

namespace Mirevo.Client.Lobby;

/// <summary>Small rules about players' maps.</summary>
public static class WorkshopUtility
{
    /// <summary>Tickets and the currencies that rooms with these tickets play for.</summary>
    const int CandyTicket = 1133, DonutTicket = 1134, Candy = 1000, Donut = 1001;

    /// <summary>
    /// Fills the given object in place and returns that same object, so whoever holds it sees the
    /// new values. If either argument is null, it returns null and changes nothing. Score is
    /// divided by ten: 47 becomes 4.7.
    /// </summary>
    public static WorkshopMapBaseData? ConvertBaseInfoToBaseData(WorkshopMapBaseInfo? info, WorkshopMapBaseData? data)
    {
        if (info == null || data == null)
            return null;
        (data.Id, data.Name, data.CoverImgUrl, data.LangType) = (info.Id, info.Name, info.CoverUrl, (MapLangugeType)info.LangType);
        (data.CurrentNum, data.CollectionNum, data.Popular, data.Score) =
            (info.CurrentNum, info.CollectionNum, info.Poular, info.Score / 10f);
        (data.Online, data.Open) = (info.Online == 1, info.Open == 1);
        (data.ReviewTime, data.UpdatedTime, data.Version) = (info.ReviewTime, info.UpdatedTime, ParseVersion(info));
        (data.TagDatas, data.WorkshopSubModeDatas) = ([.. info.TagList], [.. info.SubList]);
        // The array is new, but its elements are the ones in SubList, so this also writes to the
        // objects of the message.
        foreach (var variant in data.WorkshopSubModeDatas)
            variant.LangType = info.LangType;
        return data;
    }

    public static WorkshopMapDetailData? ConvertWorkshopMapDetailInfo(WorkshopMapDetailInfo? info, WorkshopMapDetailData data)
    {
        if (info == null)
            return null;
        (data.Id, data.GoodNum, data.BadNum, data.IsDeleted) = (info.Id, info.GoodNum, info.BadNum, info.Deleted == 1);
        (data.CreateTime, data.UpdateTime, data.OnlineTime) = (info.CreateTime, info.UpdateTime, info.OnlineTime);
        (data.LoadingImgUrl, data.IntroContentStrUrl, data.UpdateLogStrUrl) = (info.LoadingUrl, info.IntroContent, info.UpdateLog);
        data.IntroUrlList = [.. info.IntroUrlList];
        data.AuthorData = new AuthorInfo { PlayerId = info.AuthorData.PlayerId, HeadPicUrl = info.AuthorData.HeadPicUrl,
            NickName = info.AuthorData.NickName };
        // The result is ignored: if BaseData is null, the detail fields above are still filled,
        // but name, cover, tags and variants are not.
        ConvertBaseInfoToBaseData(info, data.BaseData);
        return data;
    }

    /// <summary>0 if it isn't a number.</summary>
    public static float ParseVersion(WorkshopMapBaseInfo info) =>
        float.TryParse(info.Version, CultureInfo.InvariantCulture, out var version) ? version : 0;

    /// <summary>
    /// Groups strategy tags under their mode, in the order of the modes. With modes 1 and 2 and
    /// strategies whose parents are 2, 2 and 9, mode 1 gets none, mode 2 gets two, and the last is
    /// dropped.
    /// </summary>
    public static List<WorkshopLibraryFilterTagData> CreateWorkshopFilterTagPackData(WorkshopFilterModeTagData[] modeTagDatas,
        WorkshopFilterStrategyTagData[] strategyTagDatas)
    {
        var packs = new OrderedDictionary<int, WorkshopLibraryFilterTagData>();
        foreach (var mode in modeTagDatas)
            packs[mode.Id] = new WorkshopLibraryFilterTagData { ModeTagData = mode };
        // Needs the finished packs: a strategy is only kept if its parent is already there.
        foreach (var strategy in strategyTagDatas)
            if (packs.TryGetValue(strategy.ParentId, out var pack))
                pack.StrategyTagDatas.Add(strategy);
        return [.. packs.Values];
    }

    public static SubModeInfo? GetSubModeDataById(WorkshopMapDetailData? detailData, int subId) =>
        GetSubModeDataById(detailData?.BaseData, subId);

    /// <summary>
    /// The first match wins; null if the map is missing or has no such variant.
    /// </summary>
    public static SubModeInfo? GetSubModeDataById(WorkshopMapBaseData? baseData, int subId) =>
        baseData == null ? null : Array.Find(baseData.WorkshopSubModeDatas, variant => variant.Id == subId);

    /// <summary>A map with what is played on it.</summary>
    public static string NameOf(WorkshopMapBaseData map, int subId) =>
        GetSubModeDataById(map, subId) is { Name.Length: > 0 } variant ? $"{map.Name}-{variant.Name}" : map.Name;

    /// <summary>The tickets for one match; null if it is free.</summary>
    public static GoodsData? GetSubModeConsume(SubModeInfo? subModeInfo) =>
        subModeInfo is { TicketNum: > 0 } && CfgDataMgr.Instance.GetItemBaseData((uint)subModeInfo.TicketId) != null
            ? GoodsData.Create((uint)subModeInfo.TicketId, (uint)subModeInfo.TicketNum)
            : null;

    /// <summary>
    /// An unknown variant counts as not enough, a free one as enough. A price of 3 needs at least 3
    /// tickets in the bag.
    /// </summary>
    public static bool CheckTicketIsEnough(SubModeInfo? subInfo) =>
        subInfo != null && (GetSubModeConsume(subInfo) is not { } cost || BagDataMgr.Instance.GetGoodsCount(cost.ID) >= cost.Count);

    /// <summary>Whether a player who joins is ready at once. Expensive matches wait for the player's consent.</summary>
    public static bool WorkshopRoomIsAutoReady(SubModeInfo? subInfo) => CheckTicketIsEnough(subInfo) && subInfo!.TicketId switch
    {
        CandyTicket => subInfo.TicketNum < CfgDataMgr.Instance.CommonCfgInfo?.PreparationConditionsCandy,
        DonutTicket => subInfo.TicketNum < CfgDataMgr.Instance.CommonCfgInfo?.PreparationConditionsPayCandy,
        _ => true,
    };

    /// <summary>
    /// Map 0 means none, the same test by which WorkshopMgr lets a room's map come first.
    /// </summary>
    public static bool CheckTeamOPSettingIsWorkshop(TeamOPSetting? settingData) => settingData?.Workshop is { MapId: not 0 };

    public static bool CheckTeamOPSettingIsBounty(TeamOPSetting? settingData) => settingData?.Bounty is { CurrencyId: not 0 };

    /// <summary>Whether players can add to what the room plays for.</summary>
    public static bool CheckTeamOPSettingCanPutReward(TeamOPSetting? settingData) =>
        settingData?.Bounty is { CurrencyId: not 0, CurrencyMax: > 0 };

    /// <summary>Whether a room with this ticket can play for this currency.</summary>
    public static bool CompareTicketAndReward(int ticketId, int consumeId) =>
        (ticketId, consumeId) is (0, 0) or (CandyTicket, Candy) or (DonutTicket, Donut);

    public static void SetWorkshopDebugSwitch(bool isOpen) => WorkshopMgr.Instance.SetWorkshopDebugLogSwitch(isOpen);
}
