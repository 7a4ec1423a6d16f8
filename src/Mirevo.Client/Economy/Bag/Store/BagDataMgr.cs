namespace Mirevo.Client.Economy;

/// <summary>
/// Everything that the player owns, and what of it is in use. Changes only through messages of the server. After each login all goods are
/// new objects, so nobody may keep one. Each of its houses does one thing; others reach them through the members below.
/// </summary>
public partial class BagDataMgr : Singleton<BagDataMgr>, IPlayerData
{
    /// <summary>Anything was received, spent or changed.</summary>
    public readonly Signal DataChangeDlg = new();

    /// <summary>Raised once per frame for each type that has changed.</summary>
    public readonly Signal<ITEMTYPE> GoodsUpdateDlg = new();

    /// <summary>The bag was filled by a login.</summary>
    public readonly Signal LoginDlg = new();

    readonly HashSet<ITEMTYPE> _updateSet = [];
    readonly List<ITEMTYPE> _updated = [];
    readonly GoodsIntake _intake;
    readonly LookRequests _looks;
    readonly CardRequests _cards;
    readonly MallOrders _orders;
    readonly BagNotices _notices;
    readonly CountersBehind _counters;

    public BagDataMgr()
    {
        Shown = new(GoodsShowDataChgDlg);
        Used = new(Owned, Avatars, Shown, GoodsUsingDlg);
        New = new(BagNewGoodsChangeDlg);
        Fresh = new(Owned, Avatars, NewGetGoodsDlg);
        Expired = new(Owned);
        Lent = new(this);
        Chests = new(this);
        _intake = new(this);
        _looks = new(this);
        _cards = new(this);
        _orders = new(this);
        _notices = new(this);
        _counters = new(this);
    }

    /// <summary>Where the server keeps its files.</summary>
    public string CdnUrl { get; set; } = "";

    internal OwnedGoods Owned { get; } = new();

    internal OwnAvatars Avatars { get; } = new();

    internal ShownGoods Shown { get; }

    internal GoodsInUse Used { get; }

    internal NewGoods New { get; }

    internal FreshGoods Fresh { get; }

    internal LentGoods Lent { get; }

    internal ExpiredGoods Expired { get; }

    internal RandomChests Chests { get; }

    internal MallOffers Offers { get; } = new();

    public override void Initialize()
    {
        Repeat(Update);
        AtEnd(HallConnector.Instance.Network.RegisterMsgCallback(_notices));
        AtEnd(HallConnector.Instance.Network.RegisterMsgCallback(Chests));
        When(SelfPlayerInfo.LoginCallback, InitByLogin);
        When(SelfPlayerInfo.CountryTablesChosen, set => InitMallByMallTab(set.MallTabs));
        When(SelfPlayerInfo.WeekNtfDlg, _ => Offers.Renew(NotifyDataChange));
    }

    /// <summary>The goods come earlier, see <see cref="InitByLogin"/>.</summary>
    [Order(2)]
    void IPlayerData.Login(CSRspLogin reply) => InitMallByLogin(reply);

    void IPlayerData.Logout()
    {
        Chests.Clear(); // the server only tells the next player's own
        Fresh.Clear();
    }

    public void ClearData()
    {
        New.Clear();
        Owned.Clear();
        Used.Clear();
        Avatars.Clear();
        Shown.Clear();
        Lent.Clear();
    }

    /// <summary>Replaces everything by what the server says.</summary>
    public void InitByLogin(CSRspLogin login)
    {
        ClearData();
        GoodsData.ClearDefaultGoodsDatas(); // the tables may be newer than they are
        New.Load();
        if (login.Extra?.ENotices is [var url, ..])
            CdnUrl = url;
        Avatars.Fill(login);
        foreach (var item in login.Items)
        {
            AddGoods(item);
            New.Unmark(item.Id, item.InstanceId, save: false);
        }
        if (login.Items.Count > 0)
            New.Save();
        foreach (var used in login.CommonRandList)
            foreach (var id in used.List)
                Used.Use(used.Type, id);
        if (login.Base is { } player)
            RestoreLook(player);
        Expired.Load();
        Lent.Check();
        NotifyDataChange();
        LoginDlg.Invoke();
    }

    public void NotifyDataChange() => DataChangeDlg.Invoke();

    /// <summary>Windows that show goods of this type are told in the next frame.</summary>
    public void SetGoodsDataChange(ITEMTYPE tp) => _updateSet.Add(tp);

    void RestoreLook(CSDTBase player)
    {
        foreach (var id in (ReadOnlySpan<uint>)[player.HeadPic, player.Scene, player.DamageEffect, player.ChatBubble])
            SetGoodsShowing(id);
        if (player.CurShowItems.TryGetValue((uint)ITEMTYPE.ChessCombineEffect, out var effect))
            SetGoodsShowing(effect);
        if (SelfPlayerInfo.PlayerInfo.HeadPicFrame is not 0 and var frame)
        {
            SetGoodsShowing(frame);
            Used.Use(ITEMTYPE.HeadPicFrame, frame);
        }
        Avatars.UsedId = player.ChessPlayer;
    }

    void Update()
    {
        TellUpdates();
        Lent.Check();
        _looks.SendNext();
    }

    /// <summary>What listeners change is told in the next frame.</summary>
    void TellUpdates()
    {
        if (_updateSet.Count == 0)
            return;
        _updated.AddRange(_updateSet);
        _updateSet.Clear();
        foreach (var type in _updated)
            GoodsUpdateDlg.Invoke(type);
        _updated.Clear();
    }
}
