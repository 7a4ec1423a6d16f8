/*
 * Runs the main screen of the battle pass: a menu of four pages, and a button with the offer that
 * suits the player best. OpenUI refuses without a running period and otherwise enters the hall
 * state; ShowUI creates the popup and lets InitUI build the menu once per instance. Choosing a
 * menu entry leads to ShowPage, which turns the page inside Container. The chosen award is shared
 * through BattlePassportMgr, where level 0 means that none is chosen. RefreshView asks Offer what
 * to advertise and keeps its action in _onUnlockClick for the button.
 */
namespace Mirevo.Client.Economy;

/// <summary>The battle pass: an award in large on the left, its pages on the right.</summary>
[ResourceConfig("UI/Templates/Hall/BattlePassport/UIHallBattlePassport")]
[Until(Stay.Page)]
public class UIHallBattlePassport : MallPage<UIHallBattlePassport, HallBattlePassportState>, IScreen<UIHallBattlePassport>
{
    const float MenuGap = 40, FadeTime = .2f, BumpScale = .9f, BumpTime = .35f;
    const string Caption = "BattlePass_ButtonChange_UIButtom_";

    public UICommonMenu UICommonMenu;
    public Node Container, BtnShare, ShareTips, BtnUnlock;

    /// <summary>Light behind the offer, unless nothing is left to buy.</summary>
    public Node btnUnlockEffect;
    public Text Title, TxtUnlockTips;
    public Image ImgBtnUnlock, ImgBtnUnlockBg;

    AttachPages _pages;
    Contex? _awards;
    Action? _onUnlockClick;

    /// <param name="arg">Number of the page in <see cref="AttachTab"/>.</param>
    public static void OpenUI(object? arg = null)
    {
        if (BattlePassportMgr.Instance.Period == 0)
        {
            UIPopupTips.ShowLocalized("BattlePassport_Tips_9");
            return;
        }
        HallBattlePassportState.Enter(arg);
        ActivityManager.Instance.SkipInterface(nameof(UIHallBattlePassport), 0);
    }

    public static void ShowUI(object? arg)
    {
        // Must be read before ShowPopup, which may create the instance. A popup that already
        // existed keeps its menu and page, and one that couldn't be created is left alone.
        var isNew = !HasInstance;
        ShowPopup(BattlePassportMgr.GetResKey(nameof(UIHallBattlePassport)), true);
        if (!HasInstance || !isNew)
            return;
        // Only a boxed uint other than 0 names a page. Null, 0 or a boxed int all lead to the
        // award page.
        Instance.InitUI(arg is uint page and not 0 ? page : AttachTab.UIHallBPAwardView);
        if (HallBattlePassportState.IsInstanceActive)
            UIPopupPassportOpen.ShowOnce();
    }

    public override void OnClose()
    {
        BattlePassportMgr.Instance.SendPassportQuorrEvent(PassportEventViewType.HallMain, PassportEventViewType.UIHallBattlePassport);
        base.OnClose();
    }

    public void OnBtnUnlockClick() => _onUnlockClick?.Invoke();

    /// <summary>The player looks at something that the offer would unlock.</summary>
    public void PlayBuyBtnEffect()
    {
        // The scale is set, not multiplied, so repeated calls don't shrink the button step by
        // step.
        BtnUnlock.LocalScale = new Vector3(BumpScale);
        Tween.Scale(BtnUnlock, 1, BumpTime).SetEase(Ease.OutBack);
    }

    public static void OnClickRules() =>
        UIPopupRules.ShowLocalized(Localization.GetText("BattlePassport_Info_Title"), "BattlePassport_Info");

    public static void OnSharePassLv() => UIShareCommon.OpenUI(AttachTab.UISharePassLv);

    protected override void OnInitialize()
    {
        _pages = new AttachPages(Container);
        UICommonMenu.ConfigStretch(eCommonMenuStretch.autoSize);
        BtnShare.SetActive(OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_PassTask));
        // Starts without a chosen award, so one left from an earlier visit doesn't count.
        BattlePassportMgr.Instance.SelectAward(0, -1);
    }

    protected override void OnVisable()
    {
        base.OnVisable();
        var pass = BattlePassportMgr.Instance;
        When(pass.OnPassportPeriodEnd, OnClose);
        // Closing is put off so that OnVisable can finish its hooks first, instead of being closed
        // halfway through.
        if (pass.Period == 0) // it has ended behind another window
            CallLater(OnClose, 0);
        Follow(RefreshView, pass.DataChgDlg, pass.UnlockStateDlg, pass.BPStarChgDlg);
        Follow(UICommonMenu.RefreshPointShow, pass.BattlePassportChgDlg, pass.TaskFinishDlg, pass.TaskProcessChgDlg,
            pass.DataChgDlg, pass.UnlockStateDlg, pass.BPStarChgDlg);
        When(pass.ClickLvAwardDlg, GoToAward);
        When(SelfPlayerInfo.UpdateShareRewardTip, _ => ShowShareReward());
        ShowShareReward();
    }

    void InitUI(uint tab)
    {
        var pass = BattlePassportMgr.Instance;
        // Kept in a field because GoToAward later selects this same entry.
        _awards = Contex.Creat(AttachTab.UIHallBPAwardView, Localization.GetText("BattlePassport_1"), pass.CheckCanGotAwards);
        UICommonMenu.CreateMenu(
        [
            _awards,
            Contex.Creat(AttachTab.UIHallBPWeekTaskView, Localization.GetText("BattlePassport_2"), pass.CheckCanGotWeekTask),
            Contex.Creat(AttachTab.UIHallBPSeasonTaskView, Localization.GetText("BattlePassport_3"), pass.CheckCanGotSeasonTask),
            Contex.Creat(AttachTab.UIHallBPShopView, Localization.GetText("BattlePassport_12")),
        ], tab, ShowPage, null, MenuGap);
    }

    /// <summary>What was chosen belongs to its page.</summary>
    void ShowPage(Contex entry)
    {
        // The choice survives only on the award page and only with a level above 0. That is the
        // way GoToAward comes here, and a reset at that point would lose the award the player has
        // just picked.
        if (entry.id != AttachTab.UIHallBPAwardView || BattlePassportMgr.Instance.CurSelectLv == 0)
            UIPassportShowArea.ShowOther();
        // InitUI brings the page to its starting point; the week page, for example, goes to the
        // last open week.
        _pages.Turn(entry.id, out _)?.InitUI();
        UITweenAlphaCanvasGroup.Play(Container, 0, 1, FadeTime, playOnce: true);
    }

    /// <summary>One of the best awards was chosen: its level comes into sight.</summary>
    void GoToAward()
    {
        // Level 0 is what ShowPage resets to for the other pages. Such a reset must not pull the
        // player back to the award page.
        if (BattlePassportMgr.Instance.CurSelectLv > 0)
            UICommonMenu.ShowMenuItem(_awards, showTween: false);
    }

    void ShowShareReward() => ShareTips.SetActive(SelfPlayerInfo.ShareRewardIsGet((int)DailyShareType.PassLevelShar));

    void RefreshView()
    {
        Title.Content = BattlePassportMgr.Instance.PeriodName;
        var offer = Offer();
        BtnUnlock.SetActive(offer != null);
        // Null means there is nothing to offer. The button is hidden by now, so its pictures, text
        // and action needn't be touched.
        if (offer is not var (kind, picture, text, open))
            return;
        _onUnlockClick = open;
        // Only the offer for the highest level has no action: the button stays as a notice,
        // without light, and a click does nothing.
        btnUnlockEffect.SetActive(open != null);
        var period = BattlePassportMgr.Instance.Period;
        // The name with the period comes first, then the general one. For "unlock" in period 7
        // these are ui_qszs_ad_unlock_7 and ui_qszs_ad_unlock.
        ImgBtnUnlockBg.SetSpriteDynamic([$"ui_qszs_ad_{kind}_{period}", $"ui_qszs_ad_{kind}"]);
        ImgBtnUnlock.Node.SetActive(picture != "");
        ImgBtnUnlock.SetSpriteDynamic([$"ui_qszs_{picture}_{period}", $"ui_qszs_{picture}"]);
        TxtUnlockTips.Content = Localization.GetText(text);
    }

    /// <summary>What would help the player on: a pass, the next part of one, or levels. Or that nothing is left.</summary>
    static (string Kind, string Picture, string Text, Action? Open)? Offer()
    {
        // The order of the tests decides. With IsCharge only levels are left to sell, or the
        // notice that the highest is reached. Next, an invalid pass offers nothing, and only then
        // come the first purchase and the further segments.
        var pass = BattlePassportMgr.Instance;
        if (pass.IsCharge)
            return pass.IsMaxBPLv ? ("max_lv", "", "MainPlayer_25", null)
                : ("buy_lv", "banner_buylv", Caption + "level", () => UIBPBuyLVPanel.OpenUI());
        if (!pass.IsValid)
            return null;
        if (!pass.IsBoughtHighPassport)
            return ("unlock", "banner_unlock", Caption + "defult", () => ShowPasses());
        // Only the first segment of the list counts. A TypeId of 3 gives the kind segment_3, the
        // picture banner2_3 and a purchase screen that is opened with 3. An empty list gives null,
        // which hides the button.
        return pass.GetNextSegmentViewList() is [{ TypeId: var next }, ..]
            ? ($"segment_{next}", $"banner2_{next}", Caption + next, () => ShowPasses(next)) : null;

        static void ShowPasses(uint? first = null) => UIBuyPassport.OpenFrom(PassportEventViewType.UIHallBattlePassport, first);
    }
}

public class HallBattlePassportState : ScreenState<HallBattlePassportState, UIHallBattlePassport>;
