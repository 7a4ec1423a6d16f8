namespace Mirevo.Client.Social;

/// <summary>The first one of a board, as a figure.</summary>
public class UIRankingFirstItem : UILink
{
    public GoodsShow Show;
    public Text textName;
    public Node headPoint;

    UIHeadBoxItem? _head;
    string _shown = "";

    /// <param name="first">Null for an empty board.</param>
    public void InitUI(RankData? first)
    {
        Node.SetActive(first != null);
        if (first?.PlayerData is not { } player)
            return;
        textName.Content = player.UserName;
        UIHeadBoxItem.ShowAt(ref _head, headPoint)?.InitUI(player, null);
        if (_shown == first.UserId)
            return;
        _shown = first.UserId;
        Show.Release();
        PlayerInfoManager.Instance.RequestRankPlayerDetailInfo(first.UserId, detailed =>
        {
            if (!IsDestroyed && _shown == first.UserId && detailed?.ChessPlayer is { } avatar)
                Show.ShowAvatar(avatar);
        });
    }

    protected override void HookDisable() => _shown = "";
}
