/*
 * Lists what each class of the ranking gets in the current season. The list is built once, in
 * OnInitialize, and OpneUI does nothing while an instance exists.
 */
namespace Mirevo.Client.Economy;

/// <summary>What the season gives at its end, by classes of the ranking.</summary>
[ResourceConfig("UI/Templates/Hall/Season/UIHallSeasonCup")]
[Until(Stay.Page)]
public class UIHallSeasonCup : UIClosableMenu<UIHallSeasonCup>
{
    public ScrollViewFiller List;
    public UISeasonCupItem UISeasonCupItem;

    public static void OpneUI()
    {
        if (!HasInstance)
            ShowPopup();
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        UISeasonCupItem.Node.SetActive(false);
        var player = SelfPlayerInfo.PlayerInfo;
        CfgDataMgr.Instance.GetRankSeasonEvalDataBySeason(player.season.CurRankSeason, out var rows);
        // Rows without Desc are dropped because Desc[0] is the grouping key. Tiers 4, 5 and 6 with
        // one key become a single group with the award of 4 and MaxCup 6.
        SeasonCupGroup[] groups =
        [
            .. rows.Where(static row => row.Desc.Count > 0).GroupBy(static row => row.Desc[0])
                .Select(static group => new SeasonCupGroup(group.MinBy(static row => row.Cup)!, group.Max(static row => row.Cup)))
                .OrderBy(static group => group.Data.Cup),
        ];
        (List.Template, List.ItemsParams) = (UISeasonCupItem.Node, groups);
        List.RefreshItems();
        // FindIndex gives -1 when no group holds the player's best tier; the list then starts at
        // 0.
        List.SkipToIndex(Math.Max(0, Array.FindIndex(groups, static group => group.IsOwn)));
        List.RefreshItems();
    }
}
