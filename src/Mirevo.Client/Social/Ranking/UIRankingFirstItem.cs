namespace Mirevo.Client.Social;

/// <summary>The first one of a board, as a figure.</summary>
public class UIRankingFirstItem : UILink
{
    public GoodsShow Show;

    /// <summary>What the list tells, too.</summary>
    public RankRow Facts;

    /// <summary>Leads to where the player can get the figure.</summary>
    public Node UIBtnGoodAccess;

    GoodsData? _figure;
    string _shown = "";
    uint _board;

    /// <param name="first">Null for an empty board.</param>
    /// <param name="board">Its number, to come back to it.</param>
    public void InitUI(RankData? first, uint board)
    {
        Node.SetActive(first != null);
        if (first == null)
            return;
        _board = board;
        Facts.InitUI(first);
        if (_shown == first.UserId)
            return;
        _shown = first.UserId;
        Show.Release();
        UIBtnGoodAccess.SetActive(false);
        PlayerInfoManager.Instance.RequestRankPlayerDetailInfo(first.UserId, detailed =>
        {
            if (!IsDestroyed && _shown == first.UserId && detailed?.ChessPlayer is { } avatar)
                Present(avatar);
        });
    }

    public void FindOut() => UIPopupGoodAccess.OpenUI(_figure, mallGo: false, showTips: true, nameof(UIRanking), _board, null);

    protected override void HookDisable() => _shown = "";

    void Present(GoodsDataChessPlayer avatar)
    {
        Show.ShowAvatar(avatar);
        _figure = avatar.CurrentSkinData;
        UIBtnGoodAccess.SetActive(_figure != null && !BagDataMgr.Instance.IsOwnedForGood(_figure.ID) && GoodsSources.Of(_figure).Count > 0);
    }
}
