/*
 * Sends the player's choices of look to the server and changes the local state only in the
 * handlers of the answers. The Take methods do that: they update bag.Used, bag.Shown or the avatar
 * and then notify the listeners. Use sends at once, while UseLater fills a queue from which each
 * call of SendNext sends one entry at most, so SendNext has to be called repeatedly. A callback is
 * passed on as the ended handler of the request.
 */
namespace Mirevo.Client.Economy;

/// <summary>Asks the server to put goods in use, to take them off, or to choose others.</summary>
sealed class LookRequests(BagDataMgr bag)
{
    const double TimeBetweenSettings = .1;

    /// <summary>
    /// Ids in the order in which they are sent, each at most once.
    /// </summary>
    readonly List<uint> _waiting = [];

    double _lastSetting;

    /// <summary>Puts goods in use, and shows them if there can be only one of their type.</summary>
    public void Use(uint id, CSTcpMsg.Callback? callback, bool tell)
    {
        // Direct calls set the time too, so the queue also keeps its distance from them.
        _lastSetting = Time.Real;
        Hall.Ask(new CSReqSetItem { ItemId = id }, () => TakeUse(id, tell), ended: callback);
    }

    /// <summary>Does the same for several goods, one after the other.</summary>
    public void UseLater(uint id)
    {
        if (!_waiting.Contains(id))
            _waiting.Add(id);
    }

    public void SendNext()
    {
        // The next one waits until more than TimeBetweenSettings has passed and no answer to an
        // earlier setting is due.
        if (_waiting.Count == 0 || Time.Real - _lastSetting <= TimeBetweenSettings
            || HallConnector.Instance.Network.IsWaittingMsg(CSMsgID.RspSetItem))
            return;
        var id = _waiting[0];
        // Taken out before sending, so a refused request isn't repeated. Goods that have left the
        // bag in the meantime are dropped without a request.
        _waiting.RemoveAt(0);
        if (bag.Owned.Find(id) != null)
            Use(id, null, tell: false);
    }

    public void Free(uint id, CSTcpMsg.Callback? callback, bool tell) =>
        Hall.Ask(new CSReqUnsetItem { ItemId = id }, (CSRspUnsetItem freed) => TakeFree(id, freed.NewId, tell), ended: callback);

    /// <summary>Shows something else of every type.</summary>
    public void Shuffle(CSTcpMsg.Callback? callback) => Hall.Ask(new CSReqRandomItem(), (CSRspRandomItem chosen) =>
    {
        // Emptied first, so that a type missing from the answer doesn't keep its former choice.
        // The listeners are told once, after all types are noted.
        bag.Shown.Clear();
        foreach (var (type, id) in chosen.Ids)
            bag.Shown.Note((ITEMTYPE)type, id);
        bag.NotifyGoodsShowDataChange();
    }, ended: callback);

    /// <summary>Shows something else of one type, without locking the screen.</summary>
    /// <param name="avatar">For which it is, or 0.</param>
    public void Shuffle(ITEMTYPE type, uint avatar, CSTcpMsg.Callback? callback) =>
        Hall.Ask(new CSReqRandTargetItem { Type = type, ChessPlayerId = avatar }, (CSRspRandTargetItem chosen) => TakeChoice(chosen.NewId),
            ended: callback, quiet: true);

    /// <summary>
    /// Avatars.Use gives the player a new record copied from the avatar, so it has to run before
    /// the listeners are told.
    /// </summary>
    public void UseAvatar(uint id, CSTcpMsg.Callback? callback) => Hall.Ask(new CSReqUseChessPlayer { Id = id }, () =>
    {
        if (bag.Avatars.Find(id) is { } avatar)
        {
            bag.Avatars.Use(avatar);
            bag.SetGoodsDataChange(ITEMTYPE.ChessPlayerModel);
            bag.NotifyGoodsUsing(avatar);
        }
        TellDone(ITEMTYPE.ChessPlayerModel, "Bag_4");
    }, ended: callback);

    public void Dress(uint avatar, uint id, CSTcpMsg.Callback? callback) =>
        Hall.Ask(new CSReqSetChessPlayer { ChessPlayerId = avatar, ItemId = id },
            () => TakeDress(avatar, id, worn => worn.SetGoodsUsing(id), "ChessPlayer_6"), ended: callback);

    public void Undress(uint avatar, uint id, CSTcpMsg.Callback? callback) =>
        Hall.Ask(new CSReqUnsetChessPlayer { ChessPlayerId = avatar, ItemId = id },
            () => TakeDress(avatar, id, worn => worn.SetGoodsFree(id, ""), "ChessPlayer_7"), ended: callback);

    /// <summary>
    /// The goods are looked up again because they may have left the bag before the answer came;
    /// then nothing changes and no tip appears.
    /// </summary>
    void TakeUse(uint id, bool tell)
    {
        if (bag.Owned.Find(id) is not { } goods)
            return;
        var player = SelfPlayerInfo.PlayerInfo;
        // What belongs to an avatar is kept by that avatar, where GoodsInUse.Contains looks for
        // it. Other goods go to bag.Used, which drops its oldest entry if the type is full: with a
        // MaxSetCount of 3, a fourth pushes out the first.
        if (BagDataMgr.IsChessPlayerOwn(goods.Type))
            bag.Avatars.Find(goods.ParentId)?.SetGoodsUsing(id);
        else
            bag.Used.Use(goods);
        bag.SetGoodsShowing(goods);
        if (goods.Type == ITEMTYPE.ChatDanmaku)
            player.SetShowItem(goods.Type, id);
        if (goods.Type == ITEMTYPE.Scene)
            player.SceneChange();
        bag.SetGoodsDataChange(goods.Type);
        bag.NotifyGoodsUsing(goods);
        if (tell)
            TellDone(goods.Type, "Bag_4");
    }

    void TakeFree(uint id, uint newId, bool tell)
    {
        if (bag.Owned.Find(id) is { } goods)
        {
            if (!BagDataMgr.IsChessPlayerOwn(goods.Type))
                bag.Used.Free(goods);
            bag.SetGoodsDataChange(goods.Type);
            bag.NotifyGoodsUsing(goods);
            if (tell)
                TellDone(goods.Type, "Bag_25");
        }
        // Runs even if the goods are gone, as does showing the replacement. A newId of 0 names no
        // replacement, so nothing is shown in their place.
        bag.CancelSettingDlg.Invoke(id);
        if (newId != 0)
            bag.Shown.Show(CfgDataMgr.Instance.GetItemType(newId), newId);
    }

    /// <summary>
    /// An id that the bag doesn't have changes nothing, but the listeners are still told.
    /// </summary>
    void TakeChoice(uint id)
    {
        if (bag.Owned.Find(id) is { } goods)
        {
            bag.Shown.Note(goods.Type, id);
            bag.Used.Use(goods);
            if (goods.Type == ITEMTYPE.ChatBubble)
                SelfPlayerInfo.PlayerInfo.BubbleId = id;
        }
        bag.NotifyGoodsShowDataChange();
    }

    /// <summary>
    /// Applies one change to the avatar and, if it is in use, to the player's own record as well.
    /// The change may run twice, so it should touch only the object it is given.
    /// </summary>
    void TakeDress(uint id, uint goodsId, Action<GoodsDataChessPlayer> change, string text)
    {
        if (bag.Avatars.Find(id) is { } avatar)
        {
            change(avatar);
            // The record is a separate object made by OwnAvatars.Use, so without this step the
            // player would keep the old look until the avatar is chosen again.
            if (avatar.IsUsing && SelfPlayerInfo.PlayerInfo is { ChessPlayer: { } worn } player)
            {
                change(worn);
                // Just these three types report a change of skin; an effect, for example, is
                // changed in the record without that notice.
                if (CfgDataMgr.Instance.GetItemType(goodsId) is ITEMTYPE.ChessPlayerWear or ITEMTYPE.ChessPlayerWeapon
                    or ITEMTYPE.ChessPlayerRide)
                    player.NotifySkinChange();
            }
            bag.NotifyChessPlayerDecorateChange(id);
        }
        UIPopupTips.ShowLocalized(text);
    }

    static void TellDone(ITEMTYPE type, string key) => UIPopupTips.Show($"{GoodsData.TypeName(type)} {Localization.GetText(key, true)}");
}
