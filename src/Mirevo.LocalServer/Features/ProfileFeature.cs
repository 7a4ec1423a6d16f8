using System.Globalization;
using System.Security.Cryptography;

namespace Mirevo.LocalServer.Features;

/// <summary>Name, pictures, settings: what a player says about himself, and what others see of it.</summary>
sealed class ProfileFeature(Tables tables, People people, GuildFeature guilds, TimeProvider clock) : Feature
{
    const int LongestName = 16, InviteCodeLength = 8, MostSettings = 100;

    /// <summary>Without those that look alike.</summary>
    const string InviteSigns = "23456789ABCDEFGHJKLMNPQRSTUVWXYZ";

    const long InviteCodeRest = 7 * 86400;

    public override void Register(Router router)
    {
        router.On<CSReqUserNameSet, CSRspUserNameSet>(SetName);
        router.On<CSReqHeadPicSet, CSRspHeadPicSet>(SetHeadPicture);
        router.On<CSReqReportSetting, CSRspReportSetting>(KeepSettings);
        router.On<CSReqMarkPlayerGuide, CSRspMarkPlayerGuide>(MarkTutorial);
        router.On<CSReqPlayersBaseInfo, CSRspPlayersBaseInfo>((account, request, response) =>
        {
            response.Info.Add(request.Ids.Distinct().Select(id => people.Find(id, account)).OfType<CSDTPlayerBaseInfo>());
            return RESULT.Success;
        });
        router.On<CSReqPlayerDetailInfo, CSRspPlayerDetailInfo>((account, request, response) =>
        {
            response.Infos.Add(request.Ids.Distinct().Select(id => people.Find(id, account)).OfType<CSDTPlayerBaseInfo>()
                .Select(player => new CSDTPlayerDetailInfo { BaseInfo = player, Stat = people.StatsOf(player.Id) }));
            return RESULT.Success;
        });
        router.On<CSReqInviteCodeReset, CSRspInviteCodeReset>(RenewInviteCode);
        router.On<CSReqGuidReport, CSRspGuidReport>(Note);
        router.On<CSReqReportRegionInfo, CSRspReportRegionInfo>(Note);
        router.On<CSReqShare, CSRspShare>(Note);
        router.On<CSReqSetFCMToken, CSRspSetFCMToken>(Note);
    }

    public override void FillLogin(Account account, CSRspLogin login)
    {
        if (account.Save.Extra.VoravuduInviteCode == "")
            account.Save.Extra.VoravuduInviteCode = NewInviteCode();
        login.ExtraPara["InviteCodeReset"] = account.Save.InviteCodeReset.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>Without rules for it the score only opens the chat.</summary>
    public override void AfterLogin(Account account) => account.Notify(CSMsgID.NtfCreditScore, new CSNtfCreditScore());

    /// <summary>Not at any time, because friends may still hold the old one.</summary>
    RESULT RenewInviteCode(Account account, CSReqInviteCodeReset request, CSRspInviteCodeReset response)
    {
        var now = Calendar.Now(clock);
        if (account.Save.InviteCodeReset > now)
            return RESULT.ExceedTheLimit;
        response.VoravuduInviteCode = account.Save.Extra.VoravuduInviteCode = NewInviteCode();
        response.ResetCD = account.Save.InviteCodeReset = now + InviteCodeRest;
        return RESULT.Success;
    }

    static string NewInviteCode() => RandomNumberGenerator.GetString(InviteSigns, InviteCodeLength);

    RESULT SetName(Account account, CSReqUserNameSet request, CSRspUserNameSet response)
    {
        var name = request.UserName.Trim();
        if (!Texts.IsName(name, LongestName) || name.All(char.IsAsciiDigit))
            return RESULT.DirtyWord;

        var extra = account.Save.Extra;
        var price = CardInsteadOf(Prices.OfRename(tables.Renames.Datas, extra.SetNameCount)?.Consumes ?? [], account.Save);
        if (!account.Save.TryTake(price))
            return RESULT.MaterialIsNotEnough;
        account.Save.UsrName = name;
        guilds.NoteName(account);
        response.Count = ++extra.SetNameCount;
        response.Consumes.Add(price);
        return RESULT.Success;
    }

    /// <summary>Whoever has a rename card pays with it, unless the change is free.</summary>
    IReadOnlyList<Consume> CardInsteadOf(IReadOnlyList<Consume> price, LocalSave save) =>
        price.Count > 0 && save.Items.FirstOrDefault(item => tables.Item(item.Id)?.Type == ITEMTYPE.RenameCard) is { } card
            ? [new Consume { Id = card.Id, Count = 1 }] : price;

    RESULT SetHeadPicture(Account account, CSReqHeadPicSet request, CSRspHeadPicSet response)
    {
        if (account.Save.CountOf(request.HeadPic) == 0 || tables.Item(request.HeadPic)?.Type != ITEMTYPE.HeadPic)
            return RESULT.NotOwnTheItem;
        account.Save.Base.HeadPic = request.HeadPic;
        return RESULT.Success;
    }

    static RESULT KeepSettings(Account account, CSReqReportSetting request, CSRspReportSetting response)
    {
        foreach (var (setting, value) in request.Settings)
            account.Save.Settings[setting] = value;
        return account.Save.Settings.Count <= MostSettings ? RESULT.Success : RESULT.Fail;
    }

    RESULT MarkTutorial(Account account, CSReqMarkPlayerGuide request, CSRspMarkPlayerGuide response)
    {
        var extra = account.Save.Extra;
        extra.NewPlayerGuideFlag = response.NewPlayerGuideFlag = request.NewPlayerGuideFlag;
        extra.NewPlayerGuideTime = response.NewPlayerGuideTime = Calendar.Now(clock);
        return RESULT.Success;
    }

    static RESULT Note<TRequest, TResponse>(Account account, TRequest request, TResponse response) => RESULT.Success;
}
