namespace Mirevo.Client.Social;

/// <summary>A place on a board. Each board has its own kind, which shows its figures.</summary>
public abstract class RankRow : UILink, IScrollViewFillItem
{
    const int Medals = 3;
    const float HeadSize = .56f;

    public Image picRankIcon, picCountry;
    public Text textRank123, textRank, textName, textLv;
    public Node headPoint;

    /// <summary>What the board ranks by.</summary>
    public Text textMmr;

    /// <summary>Beside the figure; most boards have one.</summary>
    [Optional] public Image? picDanIcon;
    [Optional] public Text? textDan;

    RankData? _rankData;
    UIHeadBoxItem? _head;

    /// <summary>Shown in place of a number to who isn't on the board.</summary>
    protected virtual string NotRanked => "Ranking_9";

    public void SetFillParam(object? p, int idx) => InitUI(p as RankData);

    public void InitUI(RankData? row)
    {
        _rankData = row;
        if (row?.PlayerData is not { } player)
            return;
        ShowRank(row.Rank, picRankIcon, textRank123);
        textRank.Node.SetActive(row.Rank < 1);
        textRank.Content = Localization.GetText(NotRanked);
        UIHeadBoxItem.ShowAt(ref _head, headPoint, HeadSize)?.InitUI(player, OpenProfile);
        textName.Content = player.UserName;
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
                if (player != null && UIRanking.HasInstance)
                    FunctionSkip.OpenUI("UIHallMainPlayer", player);
            });
    }

    /// <summary>The first three have medals, all others a number.</summary>
    internal static void ShowRank(int rank, Image medal, Text number)
    {
        medal.Node.SetActive(rank is >= 1 and <= Medals);
        number.Node.SetActive(rank > Medals);
        if (rank is >= 1 and <= Medals)
            medal.SetSpriteDynamic($"medal_{rank}");
        else
            number.Content = Utility.ToCachedString(rank);
    }

    protected abstract void ShowFigures(RankData row, PlayerInfo player);

    protected void ShowCup(RankData row)
    {
        if (row.CupData is not { } cup)
            return;
        picDanIcon!.SetSpriteDynamic(cup.Icon2);
        textDan!.Content = Localization.GetCfgText($"Ranking_CupName_{cup.Cup:00}");
    }
}
