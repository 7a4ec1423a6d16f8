/*
 * Opens the picture book's windows and widgets with sample content, one action per dictionary
 * entry. Many actions go through ShowInLobby or ShowInMatch, which load the configuration before
 * they open a window. The line-up pages take a longer way: ShowList puts made-up advice into the
 * shared FormationRecommendManager, then ShowLineUps opens the line-up tab and hands its page an
 * argument. ShowRow opens no window, but builds loose widgets on a canvas and returns the two
 * chosen ones.
 */
namespace Mirevo.Client.Battle;

public sealed class BookSamples : WindowSamples
{
    const uint SecondStar = 110012, Class = 342006, Race = 341005;

    static readonly RecommendBaseItem _lineUp = new()
    {
        id = "sample", userName = People[2], content = "Buy the first three early, and keep gold for the last ones.",
        chessIds = ["1001100", "1007100", "1013100", "1025100", "1030100", "1041100", "1055100", "1061100"],
    };

    /// <summary>
    /// Each read builds a new dictionary, and nothing opens until an action is invoked. Keys come
    /// from nameof, so renaming a class renames its sample too.
    /// </summary>
    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIHeroSimpleIconElementPic)] = static () => ShowRow(),
        [nameof(UIHallPicBook)] = static () => ShowInLobby(AttachTab.UIPicBookHero),
        [nameof(UIHallPicBook2)] = static () =>
        {
            ConfigManagerProcessor.LoadAllConfig();
            UIHallPicBook2.ShowUI();
        },
        [nameof(UIPicRecommendOfficial)] = static () => ShowList(AttachTab.UIPicRecommendOfficial),
        [nameof(UIPicRecommendLatest)] = static () => ShowList(AttachTab.UIPicRecommendLatest),
        [nameof(UIPicFormationRecommend)] = static () => ShowInLobby(AttachTab.UIPicChessLineUp),
        [nameof(UIPicRecommendBasis)] = static () => ShowLineUps(static () => AttachTab.UIPicRecommendBasis),
        [nameof(UIPicRecommendBasisStrategy)] = static () => ShowLineUps(static () => CfgDataMgr.Instance.GetAllGenreData()[0]),
        [nameof(UIPicChoosePanel)] = static () => UIPicChoosePanel.OpenUI(PVPMODE.MirevoRank, static _ => { }),
        [nameof(UIPicRecommendShare)] = static () => UIPicRecommendShare.OpenUI(static _ => { }),
        [nameof(UIPicBookEquip)] = static () => ShowInLobby(AttachTab.UIPicBookEquip),
        [nameof(UIPicRecommendStrategy)] = static () => ShowInLobby(_lineUp),
        [nameof(UIPicGameManual)] = static () => ShowInLobby(AttachTab.UIPicGameManual),
        [nameof(UIPicOperation)] = static () => ShowInLobby(AttachTab.UIPicOperation),
        [nameof(UIPicBattleChessLineUp)] = static () => ShowInMatch(AttachTab.UIPicBattleChessLineUp),
        [nameof(UIPicGameBattleManual)] = static () => ShowInMatch(AttachTab.UIPicGameBattleManual),
        [nameof(UIPicBattleOperation)] = static () => ShowInMatch(AttachTab.UIPicBattleOperation),
        [nameof(UIPopupPicSelection)] = static () =>
        {
            ConfigManagerProcessor.LoadAllConfig();
            UIPopupPicSelection.OpenUI(SelectionData.AnyQuality, Race, 0, hallState: true, null);
        },
    };

    /// <summary>Pieces and synergies of a line-up; the first of each can be pressed and is chosen.</summary>
    public static (UIHeroSimpleIconElementPic Piece, UIPicGroupBuff Synergy) ShowRow()
    {
        // Has to come first, as the pieces below are looked up by their ids right away.
        ConfigManagerProcessor.LoadAllConfig();
        var canvas = Canvas();
        var (chosen, plain) = (Piece(-40), Piece(40));
        chosen.InitUI(new(BattleChessCardResManager.Instance.GetResById(SecondStar)), true, static icon => icon.SetChoose(true));
        plain.InitUI(new(BattleChessCardResManager.Instance.GetResById(SecondStar - 1)), false, null);
        var (first, second) = (Synergy(-40), Synergy(40));
        first.InitUI(new(Class, activeCount: 4, level: 2), static badge => badge.SetChoose(true));
        second.InitUI(new(Race, activeCount: 1, level: 0), null);
        return (chosen, first);

        // With x at -40 and 40, pieces at y 40 and synergies at y -40 form a two by two grid
        // around the middle.
        UIHeroSimpleIconElementPic Piece(float x) => Place(UIBattleHelper.GetChessmanSimpleElementPic()!, new(x, 40));
        UIPicGroupBuff Synergy(float x) => Place(UIBattleHelper.GetPicGroupBuff()!, new(x, -40));

        T Place<T>(T widget, Vector2 place) where T : Component
        {
            widget.Node.ResetTransfrom(canvas);
            widget.Node.LocalPosition = new Vector3(place, 0);
            return widget;
        }
    }

    /// <summary>
    /// The page is either a tab number or a whole line-up such as _lineUp, hence the plain object.
    /// </summary>
    static void ShowInLobby(object page)
    {
        ConfigManagerProcessor.LoadAllConfig();
        UIHallPicBook.ShowUI(page);
    }

    /// <summary>
    /// Takes a function because its value may need the configuration: GetAllGenreData()[0] is read
    /// only after ShowInLobby has loaded it.
    /// </summary>
    static void ShowLineUps(Func<object> what)
    {
        ShowInLobby(AttachTab.UIPicChessLineUp);
        // Relies on the tab being built below the window as soon as ShowInLobby returns.
        UIHallPicBook.Instance.Node.GetBelow<UIPicChessLineUp>()!.InitUI(what());
    }

    static void ShowList(uint list)
    {
        var advice = FormationRecommendManager.Instance;
        // Both lists are filled before the page opens, so it finds them complete.
        for (var place = 1; place <= 8; place++)
        {
            // The second argument is a count, not an end: place 1 gives heroes 1 to 7, "1001100"
            // to "1007100", and place 8 gives fourteen, from 8 to 21. Rows thus differ in length.
            string[] pieces = [.. Enumerable.Range(place, 6 + place).Select(static hero => $"{1000 + hero}100")];
            // The division drops the remainder, so place 3 gets a count of 333; win rates fall
            // from 69 to 62.
            advice.ListRecommendOfficial.Add(new()
                { id = $"{place}", index = place, chessIds = [.. pieces], raceCount = $"{1000 / place}", winRate = $"{70 - place}" });
            advice.listRecommendLatest.Add(new()
                { id = $"{place}", chessIds = [.. pieces], userName = People[place % People.Length], createTime = 1_800_000_000_000 });
        }
        ShowLineUps(() => list);
    }

    static void ShowInMatch(uint page)
    {
        ConfigManagerProcessor.LoadAllConfig();
        UIBattlePicBook.OpenUI(page);
    }
}
