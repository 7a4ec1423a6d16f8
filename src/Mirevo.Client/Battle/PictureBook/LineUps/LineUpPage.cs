namespace Mirevo.Client.Battle;

/// <summary>Line-ups: the basics, what others have won with, and the player's own. Each can be opened.</summary>
public abstract class LineUpPage<T> : BookPage<T>, InterfaceRecommend where T : LineUpPage<T>
{
    /// <summary>Three cards that lead to all others.</summary>
    public Node Home;
    public UIPicRecommendBasis Basis;
    public LineUpLists Lists;
    public UIPicRecommendStrategy Strategy;

    /// <summary>Leads back, and says where.</summary>
    public Node btnBack;
    public Text txtBack;

    /// <summary>The page shown, and the one from which a line-up was opened.</summary>
    Node _shown, _listing;

    public override void OnTemplateWake()
    {
        _shown = _listing = Home;
        FormationRecommendManager.Instance.ReqLineupBrowse();
    }

    /// <param name="arg">A line-up, or a list of them.</param>
    public override void InitUI(object? arg = null)
    {
        switch (arg)
        {
            case GenreData genre:
                ShowPic(genre);
                break;
            case RecommendBaseItem lineUp:
                ShowPic(lineUp);
                break;
            case LineUpList list:
                ShowList((int)list);
                break;
            default:
                Turn(Home);
                break;
        }
    }

    public void ShowBasis() => Turn(Basis.Node);

    /// <param name="list">A <see cref="LineUpList"/>.</param>
    public void ShowList(int list)
    {
        Turn(Lists.Node);
        Lists.Show((LineUpList)list);
    }

    public void ShowPic(GenreData genre) => Open(() => Strategy.Show(genre));

    public void ShowPic(RecommendBaseItem lineUp) => Open(() => Strategy.Show(lineUp));

    public void OnBack() => Turn(_shown == Strategy.Node ? _listing : Home);

    void Open(Action show)
    {
        if (_shown != Strategy.Node)
            _listing = _shown;
        Turn(Strategy.Node);
        show();
    }

    void Turn(Node page)
    {
        _shown = page;
        foreach (var other in (ReadOnlySpan<Node>)[Home, Basis.Node, Lists.Node, Strategy.Node])
            other.SetActive(other == page);
        btnBack.SetActive(page != Home);
        txtBack.Content = page != Strategy.Node || _listing == Home ? Localization.GetText("picBookTitle_ChessSquad")
            : _listing == Basis.Node ? Localization.GetText("Recommend_UITitle_01") : Lists.Title;
    }
}

public class UIPicChessLineUp : LineUpPage<UIPicChessLineUp>;

public class UIPicBattleChessLineUp : LineUpPage<UIPicBattleChessLineUp>;
