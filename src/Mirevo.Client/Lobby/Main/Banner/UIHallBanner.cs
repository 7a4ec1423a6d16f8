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

    readonly List<Node> listIndex = [];
    readonly List<UIHallBannerItem> listBannerItem = [];

    ScrollView scrollView;
    SingleDragHandler singleDragHandler;
    Node goWindowPoint, uiBannerItem;
    Vector2 vectorBegin;

    /// <summary>Number of banners, not counting the second copy.</summary>
    int count;

    /// <summary>Index of the visible banner.</summary>
    int indexWindow;

    /// <summary>True to move forwards, false backwards.</summary>
    bool norRaw = true;
    bool isDrag, isMoveing;

    UILink Links => field ??= Node.GetOrAdd<UILink>();

    /// <summary>Shows the server's current banners.</summary>
    public void UpdateBanner() => Show(Banners());

    internal void Show(IReadOnlyList<CSDTBanner> banners)
    {
        isDrag = false;
        count = banners.Count;
        var copies = count > 1 ? windowCount : 1;
        for (var i = 0; i < copies * count; i++)
        {
            if (i == listBannerItem.Count)
                listBannerItem.Add(uiBannerItem.Copy(scrollView.Content!).GetOrAdd<UIHallBannerItem>());
            listBannerItem[i].Node.SetActive(true);
            listBannerItem[i].InitUI(banners[i % count], OnBtnClick);
        }
        for (var i = copies * count; i < listBannerItem.Count; i++)
            listBannerItem[i].Node.SetActive(false);
        ShowPoints();
        indexWindow = 0;
        ToBeginning();
        CallLater(nameof(ToBeginning), SettleTime);
    }

    protected override void HookWake()
    {
        scrollView = Links.Get("ScrollViewBanner")!.Get<ScrollView>()!;
        (goWindowPoint, uiBannerItem) = (Links.Get("goIndex")!, Links.Get(nameof(UIHallBannerItem))!);
        goWindowPoint.SetActive(false);
        uiBannerItem.SetActive(false);
        scrollView.OnChanged.Add(ShowPlace);
        singleDragHandler = scrollView.Node.GetOrAdd<SingleDragHandler>();
        singleDragHandler.eventBeginDragData += OnBeginDrag;
        singleDragHandler.eventEndDragData += OnEndDrag;
        NoticeManager.Instance.DataChgDlg += UpdateBanner;
    }

    protected override void HookDestroy()
    {
        singleDragHandler.eventBeginDragData -= OnBeginDrag;
        singleDragHandler.eventEndDragData -= OnEndDrag;
        NoticeManager.Instance.DataChgDlg -= UpdateBanner;
    }

    protected override void HookEnable()
    {
        UpdateBanner();
        StartTurning();
    }

    protected override void HookDisable()
    {
        CancelCalls();
        (norRaw, isDrag, isMoveing) = (false, false, false);
        AccountProfile.Save();
    }

    /// <summary>Players who have never paid see that offer first. Without any banners there is a default picture, which leads nowhere.</summary>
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
            DebugLogger.LogError($"Banner {banner.Id} is not shown: the server sent no mall goods for it.");
    }

    void ShowPoints()
    {
        while (listIndex.Count < count)
            listIndex.Add(goWindowPoint.Copy(goWindowPoint.Parent));
        for (var i = 0; i < listIndex.Count; i++)
            listIndex[i].SetActive(count > 1 && i < count);
        ShowPlace(scrollView.NormalizedPosition);
    }

    /// <summary>Highlights the dot of the visible banner.</summary>
    void ShowPlace(Vector2 place)
    {
        if (count < 2)
            return;
        var items = windowCount * count;
        var lit = Math.Clamp((int)(place.X * items), 0, items - 1) % count;
        for (var i = 0; i < count; i++)
            listIndex[i].Child(0).SetActive(i == lit);
    }

    void ToBeginning() => scrollView.NormalizedPosition = Vector2.Zero;
}
