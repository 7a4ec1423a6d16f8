using System.Collections;

namespace Mirevo.Client.Lobby;

/// <summary>A player's row in the results: place, pieces or synergies, wealth and award.</summary>
public class UIPlayerCombatSettlement : UILink
{
    const int Places = 10, BadgePlaces = 3;
    const float FadeStep = .1f, FadeTime = .4f;
    const float CountStep = .2f;
    const int CountSteps = 10, LeastCount = 10;
    const string CountSound = "Sound/UI:dailyfirstwin";

    public Text TxtRank, TxtName, TxtRounds, TxtValue, TxtMoney, TxtAward, TxtState;
    public Image ImgRank;
    public Node HeadPoint, Own, Pieces, Synergies, Award, FirstWin, BtnFollow;
    public CanvasGroup Group;
    public UIResultPiece Piece;
    public UIResultSynergy Synergy;

    CampData? _row;
    ResultLineup? _lineup;
    UIHeadBoxItem? _head;
    Routine? _counting;

    static PvpStatusManager Results => PvpStatusManager.Instance;

    bool IsOwn => SelfPlayerInfo.IsSelf(_row?.PlayerStat.Id);

    public void Follow() => FriendsDataMgr.Instance.OnReqFollowPlayerById(_row!.PlayerStat.Id);

    /// <param name="index">Rows appear one after the other.</param>
    public void InitUI(CampData row, int index)
    {
        _row = row;
        (_lineup ??= new ResultLineup(Piece, Synergy, Places)).Show(row);
        ShowPlace(row);
        ShowHead(row.PlayerStat);
        ShowPlayerAwards();
        Group.Alpha = 0;
        Tween.Fade(Group, 1, FadeTime).SetDelay(FadeStep * index);
    }

    public void ShowChessAndBufferByState(bool isChess)
    {
        Pieces.SetActive(isChess);
        Synergies.SetActive(!isChess);
    }

    protected override void HookEnable()
    {
        When(Results.OnPvpDataDlg, ShowPlayerAwards);
        When(FriendsDataMgr.Instance.OnFriendDataChange, ShowFollow);
    }

    void ShowPlace(CampData row)
    {
        var hasBadge = row.PlayerStat.IsDeath && row.Rank < BadgePlaces;
        ImgRank.Node.SetActive(hasBadge);
        if (hasBadge)
            ImgRank.SetSpriteDynamic($"result_place_{row.Rank + 1}");
        TxtRank.Content = !row.PlayerStat.IsDeath ? "–" : hasBadge ? "" : $"{row.Rank + 1}";
        Own.SetActive(IsOwn);
    }

    void ShowHead(CSDTPvpPlayerStat player)
    {
        if (_head == null && UIBattleHelper.GetUIHeadBoxItem() is { } head)
        {
            _head = head;
            head.Node.ResetTransfrom(HeadPoint);
        }
        _head?.InitUI(player.HeadPic, player.CurShowItems.GetValueOrDefault((uint)ITEMTYPE.HeadPicFrame), player.IsRobot ? null : () => OpenProfile(player.Id));
        TxtName.Content = player.UsrName;
        TxtRounds.Content = Localization.GetText("Result_Rounds", player.Round, player.WinRound, player.FailRound);
        (TxtValue.Content, TxtMoney.Content) = (Wealth(player.TotalValue), Wealth(player.Money));
        ShowFollow();
    }

    void ShowFollow()
    {
        var id = _row?.PlayerStat.Id ?? "";
        BtnFollow.SetActive(id != "" && !IsOwn && !TeamManager.GetMemberIsAi(id) && !FriendsDataMgr.Instance.CheckFriendStatuByIdByType(id, FRIENDTYPE.Follow));
    }

    static string Wealth(uint value) => value == 0 ? "--" : $"${value}";

    void OpenProfile(string id) => PlayerInfoManager.Instance.RequestPlayerDetailInfo(id, player =>
    {
        if (player != null && !IsDestroyed && Node.ActiveInTree)
            UIHallMainPlayer.OpenPage(AttachTab.UIHallPlayerDetails, player);
    });

    /// <summary>Awards are only known right after the match. Those of others arrive a little later.</summary>
    void ShowPlayerAwards()
    {
        if (_row is not { HideHistory: true, ShowType: not EnumCampShowType.TournamentNoAward } row)
        {
            (TxtState.Content, TxtAward.Content) = ("", "");
            Award.SetActive(false);
            FirstWin.SetActive(false);
            return;
        }
        var count = row.PlayerStat.IsRobot ? Results.GetAwardByRabot(row.Rank) : Results.GetEvalAwardCount(row.PlayerStat.Id, row.CampCount, row.ShowType);
        if (Results.GetTotalJackpot() != null)
            count = (int)(Results.GetPvpIncomes(row.PlayerStat.Id)?.Count ?? 0);
        var isFirstWin = IsOwn && row.DailyFirstWin;
        var total = isFirstWin ? count + row.DailyAwardCount : count;
        Award.SetActive(total > 0);
        FirstWin.SetActive(isFirstWin);
        TxtState.Content = total > 0 || row.PlayerStat.IsDeath ? "" : Localization.GetText("Result_Fighting");
        TxtAward.Content = $"{count:N0}";
        if (isFirstWin && total > count)
            StartCounting(count, total);
    }

    void StartCounting(int from, int to)
    {
        StopRoutine(_counting);
        _counting = StartRoutine(Count(from, to));
    }

    /// <summary>Begins when the row can be seen.</summary>
    IEnumerator Count(int value, int end)
    {
        const float Visible = .8f;
        var step = Math.Max(LeastCount, (end - value + CountSteps - 1) / CountSteps);
        while (Group.Alpha <= Visible)
            yield return null;
        while (value < end)
        {
            yield return Wait.Seconds(CountStep);
            value = Math.Min(end, value + step);
            TxtAward.Content = $"{value:N0}";
            if (AudioManager.HasInstance)
                AudioManager.Instance.PlaySound(CountSound, 1, AudioGroupType.Effect);
        }
    }
}
