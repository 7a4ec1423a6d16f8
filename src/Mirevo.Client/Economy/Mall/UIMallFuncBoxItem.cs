namespace Mirevo.Client.Economy;

/// <summary>The door to a department of the mall, with pictures of what it sells; or the one to donuts.</summary>
public class UIMallFuncBoxItem : UILink
{
    const float FadeTime = .2f;

    /// <summary>Also the number of the department.</summary>
    public eFuncBoxType FuncType = eFuncBoxType.Avatar;

    /// <summary>Seconds that each picture stays.</summary>
    public float LoopInterval = 6;

    public Image imgIcon, imgIcon2, Board;
    public Text txtType, txtLoop;
    public Node goLoopBg;
    public Image Bar;

    /// <summary>New, popular, on sale, last days: by the number of an offer's badge, from 1.</summary>
    public Node?[] Tags = [];
    public CanvasGroup Body;

    MallTabData? _mallTab;
    int _showIdx = -1;
    double _switchStartTime;

    public override void Initialize() => SetClickEvent(OnClick);

    protected override void HookEnable()
    {
        DoInitIfDont();
        _mallTab = BagDataMgr.Instance.GetMallTab((uint)FuncType);
        if (_mallTab is { } tab)
        {
            CallRepeating(RefreshUI, LoopInterval, LoopInterval);
            BagDataMgr.Instance.ReqGetMallGoods(tab.Id, bForce: false, _ =>
            {
                if (!IsDestroyed && _showIdx < 0)
                    RefreshUI();
            });
        }
        RefreshUI();
    }

    protected override void HookDisable() => CancelCalls();

    protected override void HookUpdate()
    {
        if (goLoopBg.ActiveSelf)
            Bar.FillAmount = (float)((Time.Real - _switchStartTime) / LoopInterval);
    }

    void RefreshUI()
    {
        if (_mallTab is not { } tab)
        {
            Node.SetActive(FuncType == eFuncBoxType.Charge && PayManager.PayOpened);
            goLoopBg.SetActive(false);
            return;
        }
        txtType.Content = Localization.GetCfgText(tab.Title);
        var offers = BagDataMgr.Instance.GetDic2RecommendGoods(tab.Id);
        goLoopBg.SetActive(offers.Count > 1);
        Node.SetActive(offers.Count > 0);
        if (offers.Count == 0)
            return;
        _showIdx = (_showIdx + 1) % offers.Count;
        _switchStartTime = Time.Real;
        txtLoop.Content = $"{_showIdx + 1}/{offers.Count}";
        var goods = offers[_showIdx].GoodsData;
        offers[_showIdx].ShowBadge(Tags);
        var isLarge = goods.Type is ITEMTYPE.ChessPlayerModel or ITEMTYPE.Scene or ITEMTYPE.ChessSkin;
        var picture = goods.Type == ITEMTYPE.Scene ? Board : isLarge ? imgIcon2 : imgIcon;
        foreach (var image in (ReadOnlySpan<Image>)[imgIcon, imgIcon2, Board])
            image.Node.SetActive(image == picture);
        picture.SetSpriteDynamic(goods.GetSpriteName(isLarge ? eSpriteSizeType.Big : eSpriteSizeType.Null));
        Body.Alpha = 0;
        Tween.Fade(Body, 1, FadeTime);
    }

    void OnClick()
    {
        if (FuncType == eFuncBoxType.Charge)
            UIHallCharge.OpenUI();
        else if (FuncType != eFuncBoxType.Fragment)
            UIHallMallGeneral.OpenUI2(_mallTab);
    }
}
