namespace Mirevo.Client.Lobby;

/// <summary>
/// The lobby's banners, which change automatically or by swiping, in an endless loop: the row exists twice, and when the view reaches
/// the second copy, it jumps back to the first without the player noticing.
/// </summary>
public partial class UIHallBanner : Component
{
    const int windowCount = 2;

    /// <summary>Seconds each banner is shown.</summary>
    const float UpdateRawTime = 6;

    /// <summary>Speed in row lengths per second.</summary>
    const float TurnSpeed = 2;

    /// <summary>Seconds until the layout of a new row is complete.</summary>
    const float SettleTime = .6f;

    const string DefaultPicture = "HallBanner/overseas/newsize/morenbanner/moren_banner.png";

    readonly List<Node> _listIndex = [];
    readonly List<UIHallBannerItem> _listBannerItem = [];

    [Authored] ScrollView _scrollViewBanner;
    [Authored] Node _goIndex, _uiHallBannerItem;

    /// <summary>Behind the banners: what season it is.</summary>
    [Authored] Image _seasonPicture;
    [Authored] Text _seasonName;

    /// <summary>Contains its name, and is hidden between seasons.</summary>
    [Authored] Node _season;
    Vector2 _vectorBegin;

    /// <summary>Number of banners, not counting the second copy.</summary>
    int _count;

    /// <summary>Index of the visible banner.</summary>
    int _indexWindow;

    /// <summary>True to move forwards, false backwards.</summary>
    bool _norRaw = true;
    bool _isDrag, _isMoveing;

    /// <summary>Shows the server's current banners.</summary>
    public void UpdateBanner() => Show(Banners());

    /// <summary>The player goes on looking at the same one, unless it is gone.</summary>
    internal void Show(IReadOnlyList<CSDTBanner> banners)
    {
        var seen = _listBannerItem.ElementAtOrDefault(_indexWindow)?.banner?.Id;
        _isDrag = false;
        _count = banners.Count;
        var copies = _count > 1 ? windowCount : 1;
        for (var i = 0; i < copies * _count; i++)
        {
            if (i == _listBannerItem.Count)
                _listBannerItem.Add(_uiHallBannerItem.Copy(_scrollViewBanner.Content!).GetOrAdd<UIHallBannerItem>());
            _listBannerItem[i].Node.SetActive(true);
            _listBannerItem[i].InitUI(banners[i % _count], OnBtnClick);
        }
        for (var i = copies * _count; i < _listBannerItem.Count; i++)
            _listBannerItem[i].Node.SetActive(false);
        ShowPoints();
        _indexWindow = Math.Max(0, _listBannerItem.FindIndex(0, _count, item => item.banner!.Id == seen));
        ToPlace();
        CallLater(ToPlace, SettleTime);
    }

    protected override void HookWake()
    {
        _goIndex.SetActive(false);
        _uiHallBannerItem.SetActive(false);
        _scrollViewBanner.OnChanged.Add(ShowPlace);
        var drag = _scrollViewBanner.Node.GetOrAdd<SingleDragHandler>();
        drag.eventBeginDragData += OnBeginDrag;
        drag.eventEndDragData += OnEndDrag;
        When(NoticeManager.Instance.DataChgDlg, ShowChange);
    }

    protected override void HookEnable()
    {
        UpdateBanner();
        StartTurning();
        Follow(ShowSeason, SeasonMgr.Instance.DataChgDlg);
    }

    protected override void HookDisable()
    {
        CancelCalls();
        (_norRaw, _isDrag, _isMoveing) = (false, false, false);
    }

    void ShowSeason()
    {
        var season = SelfPlayerInfo.PlayerInfo.season.CurRankSeason;
        _seasonPicture.SetSpriteDynamic(SeasonTheme.Picture(season));
        _seasonName.Content = SeasonTheme.Name(season);
        _season.SetActive(season != 0);
    }

    /// <summary>
    /// Players who have never paid see that offer first. Without any banners there is a default picture, which leads nowhere.
    /// </summary>
    static List<CSDTBanner> Banners()
    {
        var banners = NoticeManager.Instance.GetBannerDataByType(BANNERTYPE.Hall);
        if (!SelfPlayerInfo.FirstRechargeFlag && NoticeManager.Instance.GetBannerDataByType(BANNERTYPE.FirstPay) is [var offer, ..])
            banners.Insert(0, offer);
        if (banners.Count == 1)
            BannerEvents.TellSeen(banners[0]);
        if (banners.Count == 0)
            banners.Add(new CSDTBanner { PicUrl = DefaultPicture });
        return banners;
    }

    static void OnBtnClick(CSDTBanner banner)
    {
        BannerEvents.TellFollowed(banner);
        var isPage = banner.SkipType == SKIPTYPE.Page;
        if (banner.SkipName != "")
            FunctionSkip.OpenUI(banner.SkipName, isPage ? banner.SkipTap : banner.MallGoodsId);
        if (isPage)
            return;
        if (banner.MallGoodsId != 0)
            UIHallMallAwardShow.OpenUI(banner.MallGoodsId);
        else
            Log.Error($"Banner {banner.Id} is not shown: the server sent no mall goods for it.");
    }

    void ShowPoints()
    {
        while (_listIndex.Count < _count)
            _listIndex.Add(_goIndex.Copy(_goIndex.Parent));
        for (var i = 0; i < _listIndex.Count; i++)
            _listIndex[i].SetActive(_count > 1 && i < _count);
        ShowPlace(_scrollViewBanner.NormalizedPosition);
    }

    /// <summary>Highlights the dot of the visible banner.</summary>
    void ShowPlace(Vector2 place)
    {
        if (_count < 2)
            return;
        var items = windowCount * _count;
        var lit = Math.Clamp((int)(place.X * items), 0, items - 1) % _count;
        for (var i = 0; i < _count; i++)
            _listIndex[i].Child(0).SetActive(i == lit);
    }

    /// <summary>Each midnight all banners come again. Those that are the same would only flicker.</summary>
    void ShowChange()
    {
        var banners = Banners();
        if (!banners.SequenceEqual(_listBannerItem.Take(_count).Select(static item => item.banner!)))
            Show(banners);
    }

    /// <summary>What moves gets there by itself.</summary>
    void ToPlace()
    {
        if (!_isDrag && !_isMoveing)
            JumpTo(_indexWindow);
    }
}
