namespace Mirevo.Client.Battle;

/// <summary>The picture book in a match, above the board. What it shows is what this match has.</summary>
[Until(Stay.Battle), ResourceConfig("UI/Templates/Hall/PicBook/UIBattlePicBook")]
public class UIBattlePicBook : UIMenu<UIBattlePicBook>
{
    const float MenuGap = 40;

    public UICommonMenu UICommonMenu;
    public Node Panle;

    AttachPages _pages;

    /// <summary>These modes deal pieces in ways for which there is no advice.</summary>
    static bool HasLineUps =>
        AttachPages.Exists(AttachTab.UIPicBattleChessLineUp)
        && BattleLogicHelper.CreateInfo is not { PvpMode: PVPMODE.Melee or PVPMODE.CombatTraining };

    /// <param name="attachUI">Number of a page. Unknown ones lead to the heroes.</param>
    public static void OpenUI(uint attachUI)
    {
        if (OnlineState.InLobby || attachUI == AttachTab.UIPicBattleChessLineUp && !HasLineUps)
            return;
        ShowPopup();
        Instance?.InitUI(attachUI);
    }

    /// <param name="subPageIndex">Of the help.</param>
    public static void OpenUI(uint mainPageIndex, int subPageIndex)
    {
        OpenUI(mainPageIndex);
        if (IsVisable)
            Instance._pages.Current?.InitUI(subPageIndex);
    }

    /// <param name="data">A line-up of the shop's advice. Null for the page with all line-ups.</param>
    public static void OpenAttachByGenreData(RecommendData? data)
    {
        if (HasLineUps)
            OpenLineUp((object?)data?.baseItem ?? data?.Data);
    }

    /// <param name="lineUp">What somebody has sent, as JSON.</param>
    public static void OpenUI(object? lineUp) => OpenUIByChat(lineUp is string json ? RecommendBaseItem.Read(json) : null);

    public static void OpenUIByChat(RecommendBaseItem? recommendBase)
    {
        if (recommendBase is not null && HasLineUps)
            OpenLineUp(recommendBase);
    }

    public void InitUI(uint tab)
    {
        List<(uint Tab, string Title)> pages = [(AttachTab.UIPicBookBattleHero, "picBookTitle_Hero")];
        if (BattleWorld.instance is not null)
            pages.Add((AttachTab.UIPicBookBattleEquip, "picBookTitle_Equip"));
        if (HasLineUps)
            pages.Add((AttachTab.UIPicBattleChessLineUp, "picBookTitle_ChessSquad"));
        pages.Add((AttachTab.UIPicGameBattleManual, "picBookTitle_GameManual"));
        pages.Add((AttachTab.UIPicBattleOperation, "picBookTitle_Operation"));
        UICommonMenu.CreateMenu([.. pages.Select(static page => Contex.Creat(page.Tab, Localization.GetText(page.Title)))], tab,
            entry => ShowPicUI(entry.id), null, MenuGap);
    }

    public void ShowPicUI(uint tab)
    {
        if (_pages.Turn(tab, out var isNew) is { } page && isNew)
            page.InitUI();
    }

    /// <summary>Its pages stay as they are until the match is over.</summary>
    public void OnClose() => IsVisable = false;

    protected override void OnInitialize()
    {
        _pages = new AttachPages(Panle);
        UICommonMenu.ConfigStretch(eCommonMenuStretch.autoSize);
    }

    protected override void OnVisable() => When(BackKey.Pressed, OnClose);

    protected override void OnInvisable() => UIBubbleTips.DestroyInstance();

    static void OpenLineUp(object? lineUp)
    {
        OpenUI(AttachTab.UIPicBattleChessLineUp);
        if (IsVisable)
            Instance._pages.Current?.InitUI(lineUp);
    }
}
