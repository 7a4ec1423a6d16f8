namespace Mirevo.Client.Battle;

/// <summary>The battle screen of matches without teams. Makes all panels, and gives each its place.</summary>
[BattleModeUI, BattleMode(BattleMode.Mirevo), ResourceConfig("UI/Templates/Battle/Mode/UIBattleMirevo")]
public partial class UIBattleMirevoMode : TemplateSingleton<UIBattleMirevoMode>
{
    const float MaskTime = .5f, MaskAlpha = .7f, MusicFade = 2, GuideTime = .5f;

    /// <summary>Of the banners, and of the button that leads back to the own board.</summary>
    public const float BannerHeight = 100;

    public CanvasGroup CanvasGroup;

    /// <summary>Everything that is hidden when the match is over.</summary>
    public Node BattleUIPoint;

    // Parents of the panels, from the back to the front.
    public RectNode CardsPanelPoint, BattleInfoPoint, BattlePlayerListPoint, HeroSelectPoint, EquipPanelPoint, MatchRecordPoint, HeroPoint,
        EquipSelectPanelPoint, EquipComposeTreePoint, SocialPoint, EffectPoint, GuidePoint;

    /// <summary>Darkens the edges of the screen.</summary>
    public Graphic Image_GameMask;

    /// <summary>For the tutorial, which shows its own.</summary>
    [NotAuthored] public bool IsForbiddenGameStart, IsForbiddenRoundStart;

    /// <summary>How the panels end; the last one first.</summary>
    readonly Stack<Action> _panels = [];
    Tween _maskTween;

    /// <summary>The match is running; all players can be asked.</summary>
    public bool IsInitOver { get; private set; }

    /// <summary>The match begins. The tutorial needs a moment before.</summary>
    public void StartGame()
    {
        try
        {
            if (GuideManager.IsGuide)
            {
                CallLater(Install, GuideTime); // the screen is needed even if the tutorial can't be loaded
                GuideManager.LoadGuide();
            }
            else
                Install();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "The battle screen can't show everything");
        }
    }

    /// <param name="active">The shop is open: nothing is darkened.</param>
    public void SetGameMaskActive(bool active, bool isIncludeHand)
    {
        _maskTween.Kill();
        _maskTween = Tween.Fade(Image_GameMask, active ? 0 : MaskAlpha, MaskTime);
        if (isIncludeHand)
            SceneTemplatesArea.Instance?.Anim_SceneMask.DoPlay(active ? "Show" : "Hide");
    }

    protected override void Initialize()
    {
        UIPopupTips.RoomAbove = BannerHeight;
        UISwitchViewControl.CreateInstance();
        CreateHand();
        UIChessmanInfoShowPresenter.CreateInstance();
        Add<UIBattleInfoPanel>(BattleInfoPoint);
        CreateBench();
        _panels.Push(UIChessmanPresenterPanel.DestroyInstance);
        Add<UIBattleEffectRoot>(EffectPoint);
        Add<UIBattlePlayerPanel>(BattlePlayerListPoint);
        Add<UIBattleGroupBuffPanel>(BattlePlayerListPoint);
        Add<UIHeroSelectPanel>(HeroSelectPoint);
        Add<UIBattleEquipPanel>(EquipPanelPoint);
        Add<UIEquipComposeTreePanel>(EquipComposeTreePoint);
        Add<UIRoundSelectEquipPanel>(EquipSelectPanelPoint);
        Add<UIMatchRecordPanel>(MatchRecordPoint);
        Add<UITopTipWindow>();
        Add<UIBubbleTips>();
        Add<BattleHeroTipElement>(HeroPoint);
        Add<GroupBuffTipView>(HeroPoint);
        Add<UIBattleDPSPanel>(BattlePlayerListPoint);
        Add<UIBattleSellArea>(HeroPoint);
        Add<BattleHeroTipShopElement>(UIHeroSelectPanel.Instance.Rect_ChessmanTipPoint);
        Add<UISecondaryPopupView>();
        Add<UIBarragePanel>();
    }

    /// <summary>A panel that ends with the screen. Those that come later lie above.</summary>
    protected void Add<T>(Node? place = null) where T : TemplateSingleton<T>
    {
        if (place == null)
            TemplateSingleton<T>.CreateInstance();
        else
            TemplateSingleton<T>.CreateInstance(place);
        _panels.Push(TemplateSingleton<T>.DestroyInstance);
    }

    protected virtual void CreateHand() => UIBattleMirevoPresenter.CreateInstance();

    protected virtual void CreateBench() => UIChessmanPresenterPanel.CreateInstance(CardsPanelPoint);

    protected override void Uninitialize()
    {
        IsInitOver = false;
        TipsManager.DestroyInstance();
        _auxiliary?.Uninitialize();
        UIPopupTips.RoomAbove = 0;
        _chessmanCount?.Node.DestroyNow();
        _maskTween.Kill();
        if (AudioManager.HasInstance)
            AudioManager.Instance.SetBgmFadeOut(MusicFade);
        UIBattleMirevoPresenter.DestroyInstance(); // the hand lets go of the panels first
        UIChessmanInfoShowPresenter.DestroyInstance();
        while (_panels.TryPop(out var end))
            end();
        UISwitchViewControl.DestroyInstance();
        GuideManager.DestroyInstance();
    }
}
