namespace Mirevo.Client.Battle;

/// <summary>A hero in the list: who it is, what it costs, where it belongs, and the stars that the player has reached.</summary>
public class UIHeroItem : Component
{
    const float NotReached = .25f;

    public UIImageSwitch picRank;
    public Image picHore;
    public Text textHoreName, textPrice;
    public Image[] Signs = [], Stars = [];
    public Node goRedPoint;

    /// <summary>The mall advertises another look for the hero.</summary>
    public Node picMallTag;

    ChessCardRes? _hero;
    uint _offer;

    /// <param name="hero">Null for an empty place.</param>
    public void InitUI(ChessCardRes? hero)
    {
        _hero = hero;
        Node.SetActive(hero is not null);
        if (hero is null)
            return;
        picRank.SetImage((int)hero.Quality);
        picHore.SetSpriteDynamic(UIBattleHelper.GetHeroIcon(hero.CardResId));
        picHore.Node.GetOrAdd<GrayGraphics>().SetGray(hero.RemoveHeroChessmanIds);
        textHoreName.ShowName(hero);
        textPrice.Content = Utility.ToCachedString((int)hero.SellPrice);
        Signs.ShowSynergies(hero);
        var reached = SelfPlayerInfo.ChessUnlockInfo.GetChessUnlockMaxStar(hero.CardResId);
        for (var i = 0; i < Stars.Length; i++)
            Stars[i].Color = Color.White.WithAlpha(i < reached ? 1 : NotReached);
        _offer = NoticeManager.Instance.GetBannerByTypeByCardId(BANNERTYPE.Map, hero.CardResId)?.MallGoodsId ?? 0;
        picMallTag.SetActive(_offer != 0);
        goRedPoint.SetActive(HasNews(hero));
    }

    /// <summary>A new star or look that the player hasn't seen.</summary>
    public static bool HasNews(ChessCardRes hero)
    {
        var book = ChessCardResManager.Instance;
        return book.CheckChessLockedById(hero.CardResId) || book.CheckChessSkinRedPointByData(hero);
    }

    public void OnHeroClick() => GetAbove<UIPicBookHero>()?.ShowBookHeroInfo(_hero);

    public void OnSkipMallClick() => UIHallMallGeneral.OpenUI(_offer);
}
