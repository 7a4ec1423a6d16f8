/*
 * Turns the attached pages of a line-up book by tab number and keeps the three buttons in step.
 * InitUI, ShowPic and button clicks all end in ShowPicUI, which updates the buttons and then turns
 * the page. OnTemplateWake has to come first, since it creates _pages and gives the buttons the
 * tabs they stand for.
 */
namespace Mirevo.Client.Battle;

/// <summary>Line-ups: the basics, what others have won with, and the player's own. The buttons above lead back.</summary>
public abstract class LineUpBook<T> : BookPage<T>, InterfaceRecommend where T : LineUpBook<T>
{
    public Node Panel;
    public UIChessLineUpBtn buttonLineUp, buttonCombination, buttonStrategy;

    AttachPages _pages;

    public LineUpTabs Tabs => LineUpTabs.Of(param);

    public override void OnTemplateWake()
    {
        _pages = new AttachPages(Panel);
        buttonLineUp.btnTab = [Tabs.Home];
        buttonCombination.btnTab = [Tabs.Basis, .. Tabs.Own, .. Tabs.Others];
        buttonStrategy.btnTab = [Tabs.BasisStrategy];
        FormationRecommendManager.Instance.ReqLineupBrowse();
    }

    /// <param name="arg">A line-up, or the number of a page. Without either, the first page.</param>
    public override void InitUI(object? arg = null)
    {
        switch (arg)
        {
            case GenreData genre:
                ShowPicUI(Tabs.Basis);
                ShowPic(genre);
                break;
            // Opens the list first, so that buttonCombination leads back to it. An Attach equal to
            // Tabs.Week points that button at Week, and turning on to Strategy leaves it so. An
            // Attach that is no list of this book falls back to Latest.
            case RecommendBaseItem lineUp:
                ShowPicUI(Tabs.IsList(lineUp.Attach) ? lineUp.Attach : Tabs.Latest);
                ShowPic(lineUp);
                break;
            default:
                // Only a boxed uint counts as a page number; null or a boxed int leads to Home.
                ShowPicUI(arg is uint tab ? tab : Tabs.Home);
                break;
        }
    }

    public void ShowPic(GenreData genre) => ShowPicUI(Tabs.BasisStrategy, genre);

    public void ShowPic(RecommendBaseItem lineUp) => ShowPicUI(Tabs.Strategy, lineUp);

    public void ShowPicUI(uint tab, object? arg = null)
    {
        foreach (var button in (ReadOnlySpan<UIChessLineUpBtn>)[buttonLineUp, buttonCombination, buttonStrategy])
            button.InitUI(button.btnTab.Contains(tab), OnLineUpClick);
        if (tab != Tabs.Strategy) // from which one goes back to where one has been
            Lead(tab);
        if (_pages.Current?.param == tab)
            _pages.Current.Close(); // a list that appears asks for news
        _pages.Turn(tab, out _)?.InitUI(arg);
    }

    void OnLineUpClick(uint tab) => ShowPicUI(tab);

    void Lead(uint tab)
    {
        buttonLineUp.Node.SetActive(tab != Tabs.Home);
        buttonCombination.Node.SetActive(tab != Tabs.Home);
        buttonStrategy.Node.SetActive(tab == Tabs.BasisStrategy);
        buttonLineUp.picBookType = Tabs.Home;
        buttonStrategy.picBookType = Tabs.BasisStrategy;
        // These two leave the target of buttonCombination as it was, so a basic line-up opened
        // from Basis still leads back there.
        if (tab == Tabs.Home || tab == Tabs.BasisStrategy)
            return;
        buttonCombination.picBookType = tab;
        buttonCombination.SetName(UIPicDropBtn.GetDropNameByID(tab));
    }
}

public class UIPicChessLineUp : LineUpBook<UIPicChessLineUp>;

public class UIPicBattleChessLineUp : LineUpBook<UIPicBattleChessLineUp>;
