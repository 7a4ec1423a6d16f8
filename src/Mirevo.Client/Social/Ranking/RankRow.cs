/*
 * Fills one row of a ranking with a player's place, name and figures. A scroll list enters through
 * SetFillParam, which hands its item to InitUI; other holders call InitUI directly. InitUI writes
 * what the boards have in common and ends in ShowFigures, where each kind of row adds its own. The
 * row keeps the last RankData so that OpenProfile knows whose profile to ask for.
 */
namespace Mirevo.Client.Social;

/// <summary>A place on a board. Each board has its own kind, which shows its figures.</summary>
public abstract class RankRow : UILink, IScrollViewFillItem
{
    const int Medals = 3;
    const float HeadSize = .56f;

    public Image picRankIcon, picCountry;
    public Text textRank123, textRank, textLv;
    public ScrollRoleText textName;
    public Node headPoint;
    public MessengerMarks Marks;

    /// <summary>What the board ranks by.</summary>
    public Text textMmr;

    /// <summary>Beside the figure; most boards have one.</summary>
    [Optional] public Image? picDanIcon;
    [Optional] public Text? textDan;

    RankData? _rankData;
    UIHeadBoxItem? _head;

    /// <summary>Shown in place of a number to who isn't on the board.</summary>
    protected virtual string NotRanked => "Ranking_9";

    public void SetFillParam(object? p, int idx)
    {
        InitUI(p as RankData);
        Get<RowEntrance>()?.Fill(idx);
    }

    public void InitUI(RankData? row)
    {
        _rankData = row;
        if (row?.PlayerData is not { } player)
            return;
        ShowRank(row.Rank);
        // RankDataMgr gives -1 to a player who isn't on the board, so below 1 this text takes the
        // place of medal and number.
        textRank.Node.SetActive(row.Rank < 1);
        textRank.Content = Localization.GetText(NotRanked);
        UIHeadBoxItem.ShowAt(ref _head, headPoint, HeadSize)?.InitUI(player, OpenProfile);
        textName.SetText(player.ShownName);
        player.SetNamePassPortInfo(null, textName, -1, FontStyle.Bold);
        Marks.Show(player);
        textLv.Content = Localization.GetText("Team_26", player.Level);
        Util.SetAreaIdentifySprite(picCountry, player.Country, player.Province);
        ShowFigures(row, player);
    }

    public void OpenProfile()
    {
        if (_rankData is not { } row || !UIRanking.HasInstance)
            return;
        if (SelfPlayerInfo.IsSelf(row.UserId))
            UIPopupTips.ShowLocalized("Ranking_7");
        else if (!PlayerInfoManager.Instance.CheckIsPS4Only(row.UserId, showTips: true))
            PlayerInfoManager.Instance.RequestPlayerDetailInfo(row.UserId, static player =>
            {
                // The answer comes later: the rankings may be closed by then, or no player may
                // have been found.
                if (player != null && UIRanking.HasInstance)
                    FunctionSkip.OpenUI("UIHallMainPlayer", player);
            });
    }

    protected abstract void ShowFigures(RankData row, PlayerInfo player);

    /// <summary>
    /// Only for rows whose template has picDanIcon and textDan, as both are used here without a
    /// null check. The cup's number is padded to two digits: 3 reads Ranking_CupName_03.
    /// </summary>
    protected void ShowCup(RankData row)
    {
        if (row.CupData is not { } cup)
            return;
        picDanIcon!.SetSpriteDynamic(cup.Icon2);
        textDan!.Content = Localization.GetCfgText($"Ranking_CupName_{cup.Cup:00}");
    }

    /// <summary>The first three have medals, all others a number.</summary>
    void ShowRank(int rank)
    {
        // Rank 2 shows medal_2 and no number, rank 4 the number 4, and -1 neither.
        var hasMedal = rank is >= 1 and <= Medals;
        picRankIcon.Node.SetActive(hasMedal);
        textRank123.Node.SetActive(rank > Medals);
        if (hasMedal)
            picRankIcon.SetSpriteDynamic($"medal_{rank}");
        else
            textRank123.Content = Utility.ToCachedString(rank);
    }
}
