using System.Globalization;

namespace Mirevo.LocalServer.Features;

/// <summary>What a player wears and shows out of the bag, and what is sold from it.</summary>
sealed partial class BagFeature(Tables tables, HeroSkins skins, TimeProvider clock) : Feature
{
    public override void Register(Router router)
    {
        router.On<CSReqSetItem, CSRspSetItem>((account, request, _) => Show(account.Save, request.ItemId));
        router.On<CSReqDressScene, CSRspDressScene>((account, request, _) => Show(account.Save, request.Id));
        router.On<CSReqUnsetItem, CSRspUnsetItem>(Hide);
        router.On<CSReqRandomItem, CSRspRandomItem>(ShowAnything);
        router.On<CSReqRandTargetItem, CSRspRandTargetItem>(ShowAnythingOf);
        router.On<CSReqUseChessPlayer, CSRspUseChessPlayer>((account, request, _) => UseAvatar(account.Save, request.Id));
        router.On<CSReqSetChessPlayer, CSRspSetChessPlayer>(
            (account, request, _) => Dress(account.Save, request.ChessPlayerId, request.ItemId));
        router.On<CSReqDressChessPlayer, CSRspDressChessPlayer>(
            (account, request, _) => Dress(account.Save, request.ChessPlayerId, request.ItemId));
        router.On<CSReqUnsetChessPlayer, CSRspUnsetChessPlayer>(Undress);
        router.On<CSReqSellItem, CSRspSellItem>(Sell);
        router.On<CSReqRemoveExpireItem, CSRspRemoveExpireItem>(RemoveExpired);
        RegisterSkins(router);
    }

    public override void FillLogin(Account account, CSRspLogin login)
    {
        tables.NoteUnknown(account.Save.Items);
        foreach (var lent in account.Save.Items.Where(item => !IsUsable(item)).ToList()) // the client tells the player, and removes it
            if (tables.Item(lent.Id) is { } item)
                TakeBack(account.Save, item);
        skins.Update(account.Save);
        foreach (var row in tables.Worn.Datas)
            login.CommonRandList.Add(new CSDTCommonRandList { Type = row.Type, List = { InUse(account.Save, row) } });
    }

    public override void AfterLogin(Account account) => account.Notify(CSMsgID.NtfShowChessSkin, account.Save.ChessSkins);

    RESULT Show(LocalSave save, uint id)
    {
        if (!CanUse(save, id) || tables.Item(id) is not { } item)
            return RESULT.NotOwnTheItem;
        var player = save.Base;
        switch (item.Type)
        {
            case ITEMTYPE.HeadPic:
                player.HeadPic = id;
                break;
            case ITEMTYPE.Scene:
                player.Scene = id;
                break;
            case ITEMTYPE.ChessEffects:
                player.DamageEffect = id;
                break;
            case ITEMTYPE.ChatBubble:
                player.ChatBubble = id;
                break;
            case ITEMTYPE.Emotion:
                UseExpression(save, id);
                break;
            default:
                player.CurShowItems[(uint)item.Type] = id;
                break;
        }
        return RESULT.Success;
    }

    /// <summary>If there has to be one of its kind, another takes the place.</summary>
    RESULT Hide(Account account, CSReqUnsetItem request, CSRspUnsetItem response)
    {
        if (tables.Item(request.ItemId) is not { } item)
            return RESULT.Fail;
        if (item.Type == ITEMTYPE.Emotion)
            return HideExpression(account.Save, item.Id);
        if (tables.Worn.Datas.Any(row => row.Type == item.Type && row.MinSetCount == 0))
        {
            account.Save.Base.CurShowItems[(uint)item.Type] = 0;
            return RESULT.Success;
        }
        response.NewId = Owned(account.Save, item.Type).FirstOrDefault(id => id != request.ItemId);
        if (response.NewId != 0)
            return Show(account.Save, response.NewId);
        account.Save.Base.CurShowItems.Remove((uint)item.Type);
        return RESULT.Success;
    }

    RESULT ShowAnything(Account account, CSReqRandomItem request, CSRspRandomItem response)
    {
        foreach (var type in account.Save.Base.CurShowItems.Keys.ToList())
            if (PickOne(account.Save, (ITEMTYPE)type) is not 0 and var id)
                response.Ids[type] = account.Save.Base.CurShowItems[type] = id;
        return RESULT.Success;
    }

    RESULT ShowAnythingOf(Account account, CSReqRandTargetItem request, CSRspRandTargetItem response)
    {
        response.NewId = PickOne(account.Save, request.Type);
        if (response.NewId == 0)
            return RESULT.NotOwnTheItem;
        return request.ChessPlayerId == 0
            ? Show(account.Save, response.NewId)
            : Dress(account.Save, request.ChessPlayerId, response.NewId);
    }

    RESULT UseAvatar(LocalSave save, uint id)
    {
        if (!Owned(save, ITEMTYPE.ChessPlayerModel).Contains(id))
            return RESULT.NotOwnTheItem;
        save.Base.ChessPlayer = save.Stat.ChessPlayerSkin = id;
        save.Stat.CurChessPlr = AvatarOf(save, id);
        return RESULT.Success;
    }

    RESULT Dress(LocalSave save, uint avatar, uint id)
    {
        if (!CanUse(save, avatar) || !CanUse(save, id) || tables.Item(id) is not { } item)
            return RESULT.NotOwnTheItem;
        if (!Suits(item, avatar))
            return RESULT.Fail;
        Change(save, avatar, equips => equips[(uint)item.Type] = id);
        return RESULT.Success;
    }

    static bool Suits(ItemData item, uint avatar) =>
        item.Belong == "" || item.Belong.Contains("all") || item.Belong.Split('|').Contains(avatar.ToString(CultureInfo.InvariantCulture));

    RESULT Undress(Account account, CSReqUnsetChessPlayer request, CSRspUnsetChessPlayer response)
    {
        if (account.Save.CountOf(request.ChessPlayerId) == 0 || tables.Item(request.ItemId) is not { } item)
            return RESULT.NotOwnTheItem;
        Change(account.Save, request.ChessPlayerId, equips => equips.Remove((uint)item.Type));
        return RESULT.Success;
    }

    /// <summary>What an item gives, and how many must stay, is in its row.</summary>
    RESULT Sell(Account account, CSReqSellItem request, CSRspSellItem response)
    {
        foreach (var sold in request.Items)
        {
            if (tables.Item(sold.Id) is not { CanSell: true } item || sold.Count == 0)
                return RESULT.Fail;
            if (account.Save.CountOf(sold.Id) < (ulong)sold.Count + item.SellLimit)
                return RESULT.ExceedTheLimit;
            var price = new Consume { Id = sold.Id, Count = sold.Count, InstanceId = sold.InstanceId };
            if (!account.Save.TryTake([price]))
                return RESULT.NotOwnTheItem;
            response.Consumes.Add(price);
            response.Awards.Add(item.ConvertAwards.Times(sold.Count));
        }
        account.Save.Give(response.Awards);
        return RESULT.Success;
    }

    RESULT RemoveExpired(Account account, CSReqRemoveExpireItem request, CSRspRemoveExpireItem response)
    {
        var now = Calendar.Now(clock);
        foreach (var id in request.Ids)
        {
            var item = account.Save.Items.FirstOrDefault(item => item.Id == id.Id && item.InstanceId == id.InstanceId);
            if (item is not { SurviveTime: > 0 } || item.SurviveTime > now)
                continue;
            account.Save.Items.Remove(item);
            response.RemoveIds.Add(id);
            if (tables.Item(id.Id) is { } row)
                TakeBack(account.Save, row);
        }
        return RESULT.Success;
    }

    /// <summary>What was lent isn't worn for good: the oldest of what the player still has takes its place.</summary>
    void TakeBack(LocalSave save, ItemData lent)
    {
        foreach (var avatar in save.ChessPlayers.Where(avatar => avatar.Equips.GetValueOrDefault((uint)lent.Type) == lent.Id).ToList())
            Change(save, avatar.Id, equips => equips.Remove((uint)lent.Type));
        save.Expressions.Remove(lent.Id);
        if (tables.Worn.Datas.FirstOrDefault(row => row.Type == lent.Type && row.Type != ITEMTYPE.Emotion) is not { } rule
            || !InUse(save, rule).Contains(lent.Id))
            return;
        var next = Owned(save, lent.Type).DefaultIfEmpty().Min();
        if (lent.Type == ITEMTYPE.ChessPlayerModel)
            UseAvatar(save, next);
        else if (next != 0)
            Show(save, next);
        else
            save.Base.CurShowItems.Remove((uint)lent.Type);
    }

    bool CanUse(LocalSave save, uint id) => save.Items.Any(item => item.Id == id && IsUsable(item));

    /// <summary>Things that were lent stay in the bag for a while after their time.</summary>
    bool IsUsable(CSDTItem item) => item.Count > 0 && (item.SurviveTime == 0 || item.SurviveTime > Calendar.Now(clock));

    IEnumerable<uint> Owned(LocalSave save, ITEMTYPE type) =>
        save.Items.Where(item => IsUsable(item) && tables.Item(item.Id)?.Type == type).Select(item => item.Id);

    uint PickOne(LocalSave save, ITEMTYPE type) =>
        Owned(save, type).ToArray() is { Length: > 0 } owned ? Random.Shared.GetItems(owned, 1)[0] : 0;

    /// <summary>The avatar in use is stored a second time, for others to see.</summary>
    static void Change(LocalSave save, uint avatar, Action<IDictionary<uint, uint>> change)
    {
        var changed = AvatarOf(save, avatar);
        change(changed.Equips);
        if (save.Stat.CurChessPlr.Id == avatar)
            save.Stat.CurChessPlr = changed;
    }

    static CSDTChessPlayer AvatarOf(LocalSave save, uint id)
    {
        var avatar = save.ChessPlayers.FirstOrDefault(avatar => avatar.Id == id);
        if (avatar == null)
            save.ChessPlayers.Add(avatar = new CSDTChessPlayer { Id = id });
        return avatar;
    }
}
