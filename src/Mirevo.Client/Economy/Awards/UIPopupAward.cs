namespace Mirevo.Client.Economy;

/// <summary>
/// Shows received awards. Every feature uses it, so that every award feels the same: rare things large, one by one; then everything
/// together. An award that comes meanwhile waits.
/// </summary>
[ResourceConfig("UI/Templates/Hall/Award/UIPopupAward")]
[Until(Stay.Screen)]
public class UIPopupAward : UIMenu<UIPopupAward>
{
    public const BtnShowAuthority AllButtons = BtnShowAuthority.Use | BtnShowAuthority.Store | BtnShowAuthority.CheckChest;

    public AwardFullScreenShowPanel AwardFullScreenShowPanel;
    public AwardFinalShowPanel AwardFinalShowPanel;
    public AwardQueueShowPanel AwardQueueShowPanel;

    /// <summary>Behind the large views, and behind the list.</summary>
    public Node imgBgWonderful, imgBgNormal;

    /// <summary>Turning light.</summary>
    public Node Back;

    /// <summary>Toasts keep below the name.</summary>
    const float NameHeight = 64;

    readonly Queue<(AwardItem Item, bool HasButtons, BtnShowAuthority Buttons)> _waiting = [];
    bool _isBusy, _isDone;

    /// <summary>Buttons that the window may offer. "OK" is always there.</summary>
    [Flags]
    public enum BtnShowAuthority { Ok = 0, Use = 1, Store = 2, CheckChest = 4 }

    public enum ClickBtnType { None = 0, Ok = 1, Use = 2, Store = 3, CheckChest = 4 }

    public bool IsPlayEffect { set => Back.SetActive(value); }

    /// <summary>
    /// Shows awards that are in the bag already. During a match nothing is shown; if another award is being shown, this one waits.
    /// </summary>
    /// <param name="awards">From <see cref="AwardConsumeHandler.AddAward(IList{Award})"/>.</param>
    /// <param name="bQueue">One thing after the other, without buttons.</param>
    /// <param name="bPreview">Only the large view of each thing.</param>
    /// <param name="bShowFunc">Offers buttons other than "OK".</param>
    /// <param name="bPassport">From the battle pass: a player without a bought pass sees what that would have given.</param>
    /// <param name="bShowFullScreen">Shows avatars, boards and skins large first.</param>
    public static void Show(IList<AwardConsumeHandler.AppendAward> awards, string? title = null, bool bQueue = false, bool bPreview = false,
        bool bShowFunc = true,
        BtnShowAuthority btnAuthority = AllButtons, string queueAudio = "", bool bPassport = false, bool bShowFullScreen = true)
    {
        if (OnlineState.InMatch)
            return;
        if (bPassport && !BattlePassportMgr.Instance.IsBoughtHighPassport)
        {
            UIPopupBattleportNotUnlockAward.Show(awards);
            return;
        }
        ShowPopup();
        if (Instance is not { } window)
            return;
        var item = new AwardItem { Awards = awards, Title = title, AudioRes = queueAudio, TagQueue = bQueue, TagPreview = bPreview,
            TagShowFull = bShowFullScreen };
        item.InitData();
        window._waiting.Enqueue((item, bShowFunc, btnAuthority));
        window._isDone = false;
        if (!window._isBusy)
            window.ShowNext();
    }

    /// <summary>Shows awards without putting them into the bag. Leaves out those without art in this package.</summary>
    public static void OnlyShow(IList<Award>? awards, string? title = null, bool bQueue = false, bool bShowFunc = true)
    {
        if (awards != null)
            Show([.. awards.Where(award => ABHelper.IsHideWhiteResByID(award.Id))
                .Select(award => new AwardConsumeHandler.AppendAward { award = award.Clone() })],
                title, bQueue, bShowFunc: bShowFunc);
    }

    /// <summary>Only the large view of a thing that the player may not have.</summary>
    public static void GoodsPreview(GoodsData goods) =>
        Show([new AwardConsumeHandler.AppendAward { award = new Award { Id = goods.ID, Count = 1 } }], bPreview: true);

    /// <summary>The back key and a click beside the things say "OK", too, once one can say it.</summary>
    public void Confirm()
    {
        if (AwardFinalShowPanel.btnOk.ActiveInTree)
            AwardFinalShowPanel.OnClickOk();
        else if (AwardFullScreenShowPanel.btnOk.ActiveInTree || AwardFullScreenShowPanel.btnGo.ActiveInTree)
            AwardFullScreenShowPanel.ShowNext();
    }

    protected override void OnInitialize()
    {
        BagDataMgr.Instance.lastClickAwardBtn = ClickBtnType.None;
        When(BackKey.Pressed, Confirm);
        UIPopupTips.RoomAbove = NameHeight;
        AtDestroy(() => UIPopupTips.RoomAbove = 0);
    }

    /// <summary>Not at once: an award that arrives in this frame is still shown.</summary>
    protected override void HookUpdate()
    {
        if (_isDone)
            Close();
    }

    void ShowNext()
    {
        _isBusy = _waiting.TryDequeue(out var next);
        if (!_isBusy)
        {
            _isDone = true;
            return;
        }
        AwardFinalShowPanel.HideAll();
        AwardQueueShowPanel.HideAll();
        SetGround(imgBgWonderful);
        var (item, hasButtons, buttons) = next;
        AwardFullScreenShowPanel.InitUI(item.FullShowGoods, () =>
        {
            AwardFullScreenShowPanel.HideAll();
            if (item.TagPreview)
                ShowNext();
            else if (item.TagQueue)
            {
                SetGround(null);
                AwardQueueShowPanel.InitUI(item.ShowGoods, ShowNext, item.AudioRes);
            }
            else
            {
                SetGround(imgBgNormal);
                AwardFinalShowPanel.InitUI(item.Title, item.ShowGoods, ShowNext, hasButtons, buttons);
            }
        }, item.TagPreview, item.TagShowFull);
    }

    void SetGround(Node? ground)
    {
        imgBgNormal.SetActive(ground == imgBgNormal);
        imgBgWonderful.SetActive(ground == imgBgWonderful);
        IsPlayEffect = ground != null;
    }
}
