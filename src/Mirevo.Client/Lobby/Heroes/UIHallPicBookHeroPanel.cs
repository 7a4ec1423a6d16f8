/*
 * Drives the hero window through one shared object, _shown, which holds the current card, skin,
 * tab and the list to leaf through. OpenUI enters the lobby state, ShowUI hands over the data, and
 * InitUI calls Show, which draws the plate and goes on to ShowPages and Turn. Leafing, the star
 * buttons and a click on a skin come back to Show with another card. Turn then rebuilds the figure
 * and passes _shown to the page of the tab. The code after OpenUI relies on CurCardRes being set.
 */
namespace Mirevo.Client.Lobby;

/// <summary>A hero on its plate with its stars, and beside it what is known about it. One can leaf through the heroes of a list.</summary>
[Until(Stay.Page), ResourceConfig("UI/Templates/Hall/PicBook/UIHallPicBookHeroPanel")]
public partial class UIHallPicBookHeroPanel : UIMenu<UIHallPicBookHeroPanel>, IScreen<UIHallPicBookHeroPanel>
{
    const float LeafInterval = 800;

    public Text txtName, txtDesc, textQualityDes;
    public UIHeroBtnLv[] Stars = [];

    /// <summary>Pattern of a race or class. A press leads to what the page says about it.</summary>
    public UIHeroJob UIHeroJob;

    /// <summary>The hero isn't dealt at present.</summary>
    public Node picBan;

    /// <summary>Tells how to get a star that the player hasn't reached.</summary>
    public Node goLocked;
    public Text txtLocked;
    public Node goLeft, goRight, Panle, btnShare;

    /// <summary>Sharing still earns today's reward.</summary>
    public Node Tips;
    public UICommonMenu UICommonMenu;

    readonly List<UIHeroJob> _signs = [];
    AttachPages _pages;
    CRoleObjectPicModel? _figure;
    ShowHeroCardItemData _shown = new();

    List<ChessCardRes> Heroes => _shown.ListChessRes ?? [];

    /// <param name="arg">A <see cref="ShowHeroCardItemData"/>, or the id of a skin. Without a hero nothing opens.</param>
    public static void OpenUI(object? arg = null)
    {
        // A uint is taken as a skin id and resolved to its wearer; an argument of another type
        // becomes null and ends here.
        var hero = arg is uint skin ? WearerOf(skin) : arg as ShowHeroCardItemData;
        if (hero?.CurCardRes != null)
            HallPicInfoState.Enter(hero);
    }

    /// <summary>Called by the lobby state of this window; use <see cref="OpenUI"/> elsewhere.</summary>
    public static void ShowUI(object? arg = null)
    {
        ShowPopup();
        if (arg is ShowHeroCardItemData data)
            Instance?.InitUI(data);
    }

    public void InitUI(ShowHeroCardItemData data)
    {
        // The caller's object is kept, not copied, so choosing a star, skin or tab here changes it
        // for the caller too.
        _shown = data;
        goLeft.SetActive(Heroes.Count > 1);
        goRight.SetActive(Heroes.Count > 1);
        Show(data.CurCardRes!);
    }

    /// <param name="way">1 for the next hero, -1 for the one before. The last one is followed by the first.</param>
    public void OnLeaf(int way)
    {
        // Presses that come within the interval are dropped, as each leaf rebuilds the figure and
        // the page.
        if (Heroes.Count == 0 || !Util.OperateCD.IsOperate("InitModelRoot", LeafInterval))
            return;
        // Matching goes by CardResId alone, so the hero is found in the list whatever star is on
        // display.
        var place = Heroes.FindIndex(hero => hero.CardResId == _shown.CurCardRes!.CardResId);
        // Adding the count keeps the left operand of % from going negative: with 5 heroes, going
        // back from place 0 gives (0 - 1 + 5) % 5 = 4, and going on from 4 gives 10 % 5 = 0.
        Show(Heroes[(place + way + Heroes.Count) % Heroes.Count]);
    }

    public void ExplainBan() =>
        UIPopupTipsExt.ShowItem(picBan, "", Localization.GetText("PicComment_10"), eTipsPos.Above);

    public void Share() => UIShareCommon.OpenUI(AttachTab.UISharePicBookChess, _shown.CurCardRes);

    public void OnBtnClose()
    {
        HallPicInfoState.GoBack();
        Close();
    }

    protected override void OnInitialize()
    {
        _pages = new AttachPages(Panle);
        UIHeroJob.Node.SetActive(false);
        UICommonMenu.ConfigStretch(eCommonMenuStretch.autoSize);
    }

    protected override void OnVisable()
    {
        When(BackKey.Pressed, OnBtnClose);
        // Changed skin data can add or remove the skin tab, so the menu and page are rebuilt, not
        // just the page.
        When(ChessSkinManager.Instance.ChessSkinNotifyDataDlg, (_, _) => ShowPages());
        When(ChessSkinManager.Instance.ChessSkinClickDataDlg, _ => UICommonMenu.RefreshPointShow());
        When(SelfPlayerInfo.UpdateShareRewardTip, _ => ShowShareReward());
        ShowShareReward();
    }

    protected override void OnInvisable() => Release();

    /// <summary>
    /// Builds the data for opening the window on the skin tab, with the cards found by the query at
    /// star 1 as the list to leaf through. If no card belongs to the skin, CurCardRes stays null
    /// and OpenUI opens nothing.
    /// </summary>
    static ShowHeroCardItemData WearerOf(uint skin)
    {
        var cards = ChessCardResManager.Instance;
        cards.GetDatatsByQulityByRaceByProfessions(qulity: 5, race: 0, professions: 0, out var all, lv: 1);
        return new()
        {
            ListChessRes = all, CurCardRes = cards.GetResByCardId(ChessSkinManager.Instance.GoodsId2ChessId(skin), 1),
            Attach = AttachTab.UIHallPicBookHeroEquipSkin,
        };
    }

    void ShowShareReward() => Tips.SetActive(SelfPlayerInfo.ShareRewardIsGet((int)DailyShareType.Chess));

    void Show(ChessCardRes hero)
    {
        _shown.CurCardRes = hero;
        // Precedes the star buttons below, because their InitUI asks IsNew about the same card and
        // star.
        ChessCardResManager.Instance.MarkSeen(hero.CardResId, hero.CardLvl);
        txtName.ShowName(hero);
        txtDesc.Content = hero.LocalizedDesc;
        textQualityDes.Content = Localization.GetFact("PicBookHeroInfo_Quality", Localization.GetText($"Qulity_{hero.Quality}"));
        picBan.SetActive(hero.RemoveHeroChessmanIds);
        _signs.ShowFor([.. hero.Synergies], UIHeroJob, UIHeroJob.Node.Parent!, (sign, synergy) =>
            sign.InitUI(synergy, UpdatePicBookHeroInfoRace));
        for (var i = 0; i < Stars.Length; i++)
        {
            // Button 0 stands for star 1, button 1 for star 2. A star for which the hero has no
            // card hides its button.
            var grown = ChessCardResManager.Instance.GetResByCardId(hero.CardResId, (uint)i + 1);
            Stars[i].Node.SetActive(grown is not null);
            if (grown is not null)
                Stars[i].InitUI(grown, hero.CardLvl, Show);
        }
        ShowPages();
    }

    /// <summary>Heroes without skins have a single page.</summary>
    void ShowPages()
    {
        _shown.ReadSkins();
        // Decides who calls Turn: with skins it is the menu's callback, without them this method
        // calls it directly, which also replaces a skin tab left in Attach by the info tab.
        var hasSkins = _shown.ListSeriesData.Count > 0;
        UICommonMenu.Node.SetActive(hasSkins);
        if (hasSkins)
            UICommonMenu.CreateMenu(
            [
                Contex.Creat(AttachTab.UIHallPicBookHeroInfo, Localization.GetText("PicBook_ChessTips_1"),
                    () => ChessCardResManager.Instance.CheckChessLockedById(_shown.CurCardRes!.CardResId)),
                Contex.Creat(AttachTab.UIHallPicBookHeroEquipSkin, GoodsData.TypeName(ITEMTYPE.ChessSkin), () => HasNewSkin),
            ], _shown.Attach, entry => Turn(entry.id));
        else
            Turn(AttachTab.UIHallPicBookHeroInfo);
    }

    /// <summary>
    /// The order matters: ShowLock reads the tab and the chosen skin, and the figure and page are
    /// built from _shown, so both must be settled first. The old figure is released before its
    /// reference is overwritten, or it could no longer be disposed.
    /// </summary>
    void Turn(uint tab)
    {
        _shown.Attach = tab;
        btnShare.SetActive(tab == AttachTab.UIHallPicBookHeroInfo && OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_ShareChessImg));
        if (tab == AttachTab.UIHallPicBookHeroEquipSkin)
            _shown.ChooseSkin();
        ShowLock();
        Release();
        _figure = new CRoleObjectPicModel(_shown);
        _pages.Turn(tab, out _)?.InitUI(_shown);
    }

    /// <summary>
    /// Does nothing while the skin tab is open, since the cast then yields null.
    /// </summary>
    void UpdatePicBookHeroInfoRace(uint synergy) => (_pages.Current as UIHallPicBookHeroInfo)?.UpdatePicBookHeroInfoRace(synergy);

    void Release()
    {
        _figure?.Dispose();
        _figure = null;
    }
}

public class HallPicInfoState : ScreenState<HallPicInfoState, UIHallPicBookHeroPanel>;
