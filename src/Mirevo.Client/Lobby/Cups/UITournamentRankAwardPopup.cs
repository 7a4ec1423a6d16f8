/*
 * Shows the prize ranges and the tip that the caller passes in, one row per range, without looking
 * up a cup itself.
 */
namespace Mirevo.Client.Lobby;

/// <summary>What the places of one cup win.</summary>
[ResourceConfig("UI/Templates/Hall/Tournament/UITournamentRankAwardPopup")]
[Until(Stay.Page)]
public class UITournamentRankAwardPopup : UIClosableMenu<UITournamentRankAwardPopup>
{
    public Text textTips;
    public UITournamentRankAwardItem AwardItem;

    readonly List<UITournamentRankAwardItem> _items = [];

    /// <param name="tips">What places mean there.</param>
    public static void OpenUI(IReadOnlyList<RangeAward> ranges, string tips)
    {
        // Comes first because the lines below fill the window through Instance.
        ShowPopup();
        Instance.textTips.Content = tips;
        Instance._items.ShowFor(ranges, Instance.AwardItem, Instance.AwardItem.Node.Parent!, static (row, range) => row.Init(range));
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        // The row is only a template for ShowFor, so it stays hidden.
        AwardItem.Node.SetActive(false);
    }
}
