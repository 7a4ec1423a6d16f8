namespace Mirevo.Client.Lobby;

/// <summary>A row of what there is to win.</summary>
public class UITournamentRankAwardItem : UILink
{
    public Text RankText;
    public Node GoodsRect, GetBtn, Got;

    readonly List<UIGoodsItem> _cells = [];
    Action? _collect;

    internal void Show(CupAward award)
    {
        RankText.Content = award.Label;
        _cells.ShowFor([.. award.Awards.Select(each => GoodsData.Create(each.Id, (int)each.Count)).OfType<GoodsData>()], GoodsRect);
        _collect = award.Collect;
        GetBtn.SetActive(award.Collect != null);
        Got.SetActive(award.IsCollected);
    }

    public void Collect() => _collect?.Invoke();
}
