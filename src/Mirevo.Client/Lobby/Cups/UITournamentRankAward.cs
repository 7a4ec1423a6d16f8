/*
 * Lists the prizes for final places, with one menu entry per kind of cup. OpenUI builds the menu,
 * whose callback leads to ChangeSeason, and that refills the rows and the tip for the chosen kind.
 */
namespace Mirevo.Client.Lobby;

/// <summary>What the final places of the cups win.</summary>
[ResourceConfig("UI/Templates/Hall/Tournament/UITournamentRankAward")]
[Until(Stay.Page)]
public class UITournamentRankAward : UIClosableMenu<UITournamentRankAward>
{
    const float MenuGap = 180;

    /// <summary>
    /// The kinds offered, in the order of the menu entries.
    /// </summary>
    static readonly TOURNAMENT_TOURNAMENT_TYPE[] _types = [TOURNAMENT_TOURNAMENT_TYPE.Quarter, TOURNAMENT_TOURNAMENT_TYPE.Month];

    public UICommonMenu UICommonMenu;
    public Text TipsText;
    public UITournamentRankAwardItem AwardItem;

    readonly List<UITournamentRankAwardItem> _items = [];

    public static void OpenUI(TOURNAMENT_TOURNAMENT_TYPE type)
    {
        // Has to come before the first use of Instance. The number of the cup type serves as entry
        // id, so the callback can cast it back.
        ShowPopup();
        Instance.UICommonMenu.CreateMenu([.. _types.Select(static each =>
            Contex.Creat((uint)each, TournamentUtility.GetTournamentName(each)))], (uint)type,
            static entry => Instance.ChangeSeason((TOURNAMENT_TOURNAMENT_TYPE)entry.id), null, MenuGap);
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        // Serves only as the template for the rows of ChangeSeason, so it isn't shown itself.
        AwardItem.Node.SetActive(false);
    }

    void ChangeSeason(TOURNAMENT_TOURNAMENT_TYPE type)
    {
        // Uses the first cup of this kind that has rank prizes and ignores the later ones. If none
        // has any, the rows are filled from an empty list.
        var prizes = TournamentMgr.Instance.GetAllTournamentPackInfoByType(type)
            .Select(static cup => TournamentUtility.GetTournamentRankAwardsByType(cup, TOURNAMENTAWARDTYPE.TournamentawardRankRange))
            .FirstOrDefault(static row => row != null);
        _items.ShowFor(prizes?.RangeAwards ?? [], AwardItem, AwardItem.Node.Parent!, static (row, range) => row.Init(range));
        TipsText.Content = TournamentUtility.GetTournamentRankAwardTips(type);
    }
}
