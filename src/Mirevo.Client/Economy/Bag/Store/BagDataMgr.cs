namespace Mirevo.Client.Economy;

/// <summary>
/// Everything that the player owns, and what of it is in use. Changes only through messages of the server. After each login all goods are
/// new objects, so nobody may keep one.
/// </summary>
[AutoCreateSingleton]
public partial class BagDataMgr : Singleton<BagDataMgr>, IPlayerData
{
    /// <summary>Anything was received, spent or changed.</summary>
    public readonly Signal DataChangeDlg = new();

    /// <summary>Raised once per frame for each type that has changed.</summary>
    public readonly Signal<ITEMTYPE> GoodsUpdateDlg = new();

    /// <summary>The bag was filled by a login.</summary>
    public readonly Signal LoginDlg = new();

    /// <summary>The player has begun or stopped using something. The argument can be null.</summary>
    public readonly Signal<GoodsData?> GoodsUsingDlg = new();

    /// <summary>An avatar has changed its clothes.</summary>
    public readonly Signal<uint> ChessPlayerDecorateDlg = new();

    /// <summary>Other players see something else.</summary>
    public readonly Signal GoodsShowDataChgDlg = new();

    public readonly Signal<GoodsData?> GoodsSelectedDlg = new();

    readonly HashSet<ITEMTYPE> _updateSet = [];
    readonly List<ITEMTYPE> _updated = [];

    /// <summary>The button that closed the last award window.</summary>
    public UIPopupAward.ClickBtnType lastClickAwardBtn = UIPopupAward.ClickBtnType.Ok;

    /// <summary>Where the server keeps its files.</summary>
    public string CdnUrl { get; set; } = "";

    /// <summary>What is selected in the bag window.</summary>
    public GoodsData? CurSelectedGoods { get; set; }

    public override void Initialize()
    {
        Scheduler.Instance.AddLoopTask(Update, -1, 0, 0);
        HallConnector.Instance.Network.RegisterMsgCallback(this);
        SelfPlayerInfo.LoginCallback.Add(InitByLogin);
    }

    public override void Uninitialize()
    {
        SelfPlayerInfo.LoginCallback.Remove(InitByLogin);
        Scheduler.Instance.RemoveTask(Update);
        HallConnector.Instance.Network.UnregisterMsgCallback(this);
    }

    /// <summary>The goods come earlier, see <see cref="InitByLogin"/>.</summary>
    [Order(2)]
    void IPlayerData.Login(CSRspLogin reply) => InitMallByLogin(reply);

    void IPlayerData.Logout()
    {
        _chestCount.Clear(); // the server only tells the next player's own
        RemoveAllNewGetGoods();
    }

    public void NotifyDataChange() => DataChangeDlg.Invoke();

    public void NotifyGoodsUsing(GoodsData? data) => GoodsUsingDlg.Invoke(data);

    public void NotifyGoodsShowDataChange() => GoodsShowDataChgDlg.Invoke();

    public void NotifyChessPlayerDecorateChange(uint id) => ChessPlayerDecorateDlg.Invoke(id);

    public void NotifySelectGoods(GoodsData? data)
    {
        CurSelectedGoods = data;
        GoodsSelectedDlg.Invoke(data);
    }

    /// <summary>Windows that show goods of this type are told in the next frame.</summary>
    public void SetGoodsDataChange(ITEMTYPE tp) => _updateSet.Add(tp);

    void Update()
    {
        TellUpdates();
        CheckExpGoods();
        CheckSettingQueue();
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
