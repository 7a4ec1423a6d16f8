namespace Mirevo.Client.Battle;

/// <summary>A basic kind of line-up: what speaks for it and against it, and which pieces matter most.</summary>
public abstract class BasisStrategyPage<T> : StrategyPage<T> where T : BasisStrategyPage<T>
{
    public Text txtStrong, txtWeak;

    /// <summary>Parent of the pieces to look for first.</summary>
    public GridLayout ContentSimple2;

    /// <summary>Title and pattern of pieces that can stand in for others.</summary>
    public Node elementRoot;
    public UIHeroSimpleIconElementRoot UIHeroSimpleIconElementRoot;

    /// <summary>A match has no time for films.</summary>
    [Optional] public Node? btnVideo;

    readonly List<UIHeroSimpleIconElementPic> _priority = [];
    readonly List<UIHeroSimpleIconElementRoot> _standby = [];
    GenreData? _genre;

    VideoData? Film => VideoDataMgr.Instance.GetVideo(_genre?.VideoId ?? 0);

    public override void OnTemplateWake()
    {
        base.OnTemplateWake();
        UIHeroSimpleIconElementRoot.Node.SetActive(false);
    }

    /// <param name="arg">A <see cref="GenreData"/>.</param>
    public override void InitUI(object? arg = null)
    {
        _genre = arg as GenreData;
        if (_genre is null)
            return;
        (txtStrong.Content, txtWeak.Content) = (Points("+", _genre.AdvantageList), Points("–", _genre.WeaknessList));
        _priority.Show(RecommendBaseItem.Find(_genre.PriorChessList.Split('|')), ContentSimple2, UpdateAllPicHero);
        elementRoot.SetActive(_genre.StandbyChessList.Count > 0);
        _standby.ShowFor(_genre.StandbyChessList, UIHeroSimpleIconElementRoot, UIHeroSimpleIconElementRoot.Node.Parent!,
            static (row, pair) => row.InitUI(pair));
        btnVideo?.SetActive(Film is not null);
        var pieces = RecommendBaseItem.Find(_genre.ChessList.Split('|'));
        Show(Localization.GetText(_genre.Name), Localization.GetText(_genre.Desc), pieces,
            IdentityHelper.GetActiveIdentityGroupEffectsDefault(pieces));
    }

    public void OnClickVideo()
    {
        if (Film is { } film)
            UIPopupPlayVideo.PlayVideo(film);
    }

    static string Points(string sign, string keys) => string.Join('\n',
        keys.Split('|', StringSplitOptions.RemoveEmptyEntries).Select(key => $"{sign} {Localization.GetText(key)}"));
}

public class UIPicRecommendBasisStrategy : BasisStrategyPage<UIPicRecommendBasisStrategy>;

public class UIPicBattleRecommendBasisStrategy : BasisStrategyPage<UIPicBattleRecommendBasisStrategy>;
