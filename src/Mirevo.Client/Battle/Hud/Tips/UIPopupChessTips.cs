namespace Mirevo.Client.Battle;

/// <summary>Explains a hero, next to its picture or at a position chosen by the caller.</summary>
[ResourceConfig("UI/Templates/Common/UIPopupChessTips"), AutoCreateSingleton]
[Until(Stay.Battle)]
public partial class UIPopupChessTips : UIPopupBesideTip<UIPopupChessTips>
{
    [Authored] Text _textTitle, _textTitleComment, _textSkillName, _textCd, _textCd2, _textSm, _textAutoFit;

    /// <summary>Template of the icons for races and classes.</summary>
    [Authored] Image _picRace;

    [Authored] Image _picSkill;
    [Authored] Node _textScrollView, _textAutoFitPoint, _arrowPoint;
    ScrollView? _scrollRect;
    RectNode? _bindTarget;
    EPopupType _popType;
    bool _isClickClose, _isOpenEquip, _shortSkillDesc;

    /// <summary>Null while the tip is hidden.</summary>
    public ChessCardData? Data { get; private set; }

    public enum EPopupType
    {
        /// <summary>Next to the control.</summary>
        AutoPos = 0,
        /// <summary>Follows another control.</summary>
        FixPos = 1,
    }

    /// <param name="obj">The control to show the tip next to.</param>
    /// <param name="targetPoint">The control to follow.</param>
    /// <param name="isClickClose">Closes on any press outside; otherwise the caller has to hide it.</param>
    /// <param name="isOpenEquip">Also shows the hero's items.</param>
    /// <param name="skillShortDesc">Uses the short description of the skill.</param>
    public static void OpenUI(Node? obj, ChessCardData? cardData, EPopupType popType, RectNode? targetPoint, bool isClickClose,
        bool isOpenEquip, bool skillShortDesc)
    {
        if (Instance is not { } tip)
            return;
        (tip._popType, tip._isClickClose, tip._isOpenEquip, tip._shortSkillDesc) = (popType, isClickClose, isOpenEquip, skillShortDesc);
        if (popType == EPopupType.FixPos)
            tip.ShowAt(targetPoint, cardData);
        else if (obj is RectNode target)
            tip.ShowBeside(target, cardData);
    }

    /// <summary>Keeps the window for the next hero.</summary>
    public static void Hide()
    {
        BackKey.Remove(Hide);
        if (!HasInstance)
            return;
        Instance.Data = null;
        Instance.Node.SetActive(false);
        Instance.ClearEquipment();
    }

    protected override void OnInitialize()
    {
        FindPanel("Panle");
        _scrollRect = _textScrollView.Get<ScrollView>();
        _picRace.Node.SetActive(false);
        When(Localization.DataChgDlg, Close);
        When(HallConnector.LinkLost, Close);
    }

    protected override void OnUninitialize()
    {
        BackKey.Remove(Hide);
        ClearEquipment();
    }

    protected override void HookUpdate()
    {
        if (_popType == EPopupType.FixPos && _bindTarget != null)
            traRoot.Position = _bindTarget.Position;
        else if (_popType == EPopupType.AutoPos && _isClickClose && PressOutside.Of(traRoot))
            Hide();
    }

    void ShowBeside(RectNode target, ChessCardData? card)
    {
        Node.SetActive(true);
        if (_isClickClose)
            BackKey.Add(Hide);
        ShowBlocks(isBeside: true);
        Fill(card);
        PlaceBeside(target, eTipsPos.Auto);
        if (_scrollRect != null)
            _scrollRect.NormalizedPosition = Vector2.One;
        traRoot.SetActive(true);
    }

    /// <summary>Becomes visible once its size is known, unless hidden in the meantime.</summary>
    void ShowAt(RectNode? target, ChessCardData? card)
    {
        ShowBlocks(isBeside: false);
        Fill(card);
        _bindTarget = target;
        Node.SetActive(false);
        UIBattleHelper.ForceFreshLayout(traRoot, () =>
        {
            if (Data == null || IsDestroyed)
                return;
            Node.SetActive(true);
            traRoot.SetActive(true);
            traRoot.Pivot = new Vector2(.5f, 1);
            if (target != null)
                traRoot.Position = target.Position;
        });
    }

    void ShowBlocks(bool isBeside)
    {
        _textScrollView.SetActive(isBeside);
        _textAutoFitPoint.SetActive(!isBeside);
        _arrowPoint.SetActive(isBeside);
    }
}
