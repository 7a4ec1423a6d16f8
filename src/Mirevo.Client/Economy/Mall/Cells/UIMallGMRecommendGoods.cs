namespace Mirevo.Client.Economy;

/// <summary>Advertised offers, which take turns. A swipe goes on to the next.</summary>
[ResourceConfig("UI/Templates/Hall/Mall/UIMallGMRecommendGoods")]
public class UIMallGMRecommendGoods : UIMallRecommendGoods, IBeginDrag, IDrag, IEndDrag
{
    const float UpdateRawTime = 6, TurnTime = .3f, Way = 180;

    public UINetRawImage Banner;
    public Node Points, Point;
    public CanvasGroup Body;

    readonly List<Node> _points = [];
    List<MallGoods> _offers = [];
    float _swipeStart;
    int _shown, _next = 1;
    bool _isSwiped;

    /// <summary>The place on the first page.</summary>
    public int Sort { get; private set; }

    public override void Initialize()
    {
        base.Initialize();
        Point.SetActive(false);
    }

    public void InitUI(List<MallGoods> offers, int sort)
    {
        DoInitIfDont();
        (_offers, Sort) = (offers, sort);
        Node.SetActive(offers.Count > 0);
        while (_points.Count < offers.Count)
            _points.Add(Point.Copy(Points));
        for (var i = 0; i < _points.Count; i++)
            _points[i].SetActive(offers.Count > 1 && i < offers.Count);
        Show(Math.Min(_shown, offers.Count - 1));
    }

    protected override void HookEnable()
    {
        base.HookEnable();
        Repeat(ShowNext, UpdateRawTime, UpdateRawTime);
    }

    /// <summary>Whoever comes back may have missed the one before.</summary>
    protected override void HookDisable()
    {
        base.HookDisable();
        (_next, _isSwiped) = (-1, false);
    }

    void ShowNext()
    {
        if (!_isSwiped)
            Turn(_next);
    }

    /// <summary>The next one comes from its side, and stays for its whole time.</summary>
    void Turn(int steps)
    {
        _next = 1;
        if (_offers.Count < 2)
            return;
        Show((_shown + steps + _offers.Count) % _offers.Count);
        Tween.KillAll(Body.RectNode);
        Tween.KillAll(Body);
        (Body.Alpha, Body.RectNode.AnchoredPosition) = (0, new Vector2(Way * steps, 0));
        Tween.Fade(Body, 1, TurnTime);
        Tween.MoveAnchoredX(Body.RectNode, 0, TurnTime).SetEase(Ease.OutQuad);
        CancelCalls(ShowNext);
        CallRepeating(ShowNext, UpdateRawTime, UpdateRawTime);
    }

    void Show(int place)
    {
        if (place < 0)
            return;
        _shown = place;
        InitUI(_offers[place]);
        for (var i = 0; i < _points.Count; i++)
            _points[i].Child(0).SetActive(i == place);
        var picture = NoticeManager.Instance.GetBannerDataByTypeById(BANNERTYPE.Mall, _offers[place].MallId)?.PicUrl ?? "";
        Banner.Node.SetActive(picture != "");
        if (picture != "")
            Banner.SetCDNRes(Util.ProcessLagUrl(picture), picture, null, bSupLoc: true);
    }

    void IBeginDrag.OnBeginDrag(PointerEvent pointer) => (_isSwiped, _swipeStart) = (true, pointer.Position.X);

    void IDrag.OnDrag(PointerEvent pointer) { }

    void IEndDrag.OnEndDrag(PointerEvent pointer)
    {
        _isSwiped = false;
        Turn(pointer.Position.X > _swipeStart ? -1 : 1);
    }
}
