/*
 * Fills one player's row in the results and keeps it up to date. InitUI stores the row in _row, on
 * which nearly all else depends, then shows lineup, place, head and awards and fades the row in.
 * Awards, follow state and name style arrive on their own schedule, so HookEnable calls their
 * methods again on each event. These methods must therefore bear a missing _row and repeated
 * calls. ShowPlayerAwards decides what was won and starts Count for a first win.
 */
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

    /// <summary>For somebody whom the player doesn't follow, for who is followed, and for friends.</summary>
    static readonly string[] _friendSps = ["ui_add", "ui_check_on", "icon_heart"];

    public Text TxtRank, TxtRounds, TxtValue, TxtMoney, TxtAward, TxtState, textCandyBuff;
    public ScrollRoleText TxtName;
    public Image ImgRank, BtnFollow, picCountry, AwardIcon;
    public Node HeadPoint, Own, Pieces, Synergies, Award, FirstWin, candyBuffObj;
    public CanvasGroup Group;
    public UIResultPiece Piece;
    public UIResultSynergy Synergy;

    CampData? _row;
    ResultLineup? _lineup;
    UIHeadBoxItem? _head;
    Routine? _counting;

    static PvpStatusManager Results => PvpStatusManager.Instance;

    bool IsOwn => SelfPlayerInfo.IsSelf(_row?.PlayerStat.Id);

    /// <summary>
    /// Another player who is neither finished, dead nor gone early. The player's own row never
    /// counts as fighting.
    /// </summary>
    bool IsFighting => !IsOwn && _row is { IsFinish: false, PlayerStat: { IsDeath: false, LeaveInAdvance: false } };

    public void Follow() => FriendsDataMgr.Instance.OnFollowOrUnfollow(_row!.PlayerStat.Id);

    /// <summary>Where the additional candy comes from: from things that the player has, and from events.</summary>
    public void ExplainBonus()
    {
        const int Double = 10_000;
        var id = _row!.PlayerStat.Id;
        List<string> lines = [];
        // The rate of goods is asked for whoever the row shows, the money buff only for the
        // player's own row.
        if (Results.GetGoodsRate(id) > 0 || IsOwn && BuffManager.Instance.CheckBuffValid(BuffEffectType.Money, out _))
            lines.Add(Localization.GetText("Activity_TimeLimitBuff_Add_Buff_Candy_2", 2));
        // Rates count in ten-thousandths, so 10,000 means +100% and is named as 2 times. A smaller
        // rate adds no line here.
        if (Results.GetBufferRate(id) >= Double)
            lines.Add(Localization.GetFact("Activity_TimeLimitBuff_Tips_1",
                Localization.GetText("Activity_TimeLimitBuff_Add_Buff_Candy_2", Results.GetBufferRate(id) / Double * 2)));
        if (lines.Count > 0)
            UIPopupTipsExt.ShowItem(candyBuffObj, Localization.GetText("Bag_Name_3051"), string.Join('\n', lines),
                eTipsPos.Left, isNeedShade: true);
    }

    /// <summary>What there was to win, and how much of it the player has won.</summary>
    public void ExplainPrize()
    {
        if (IsOwn)
            GetAbove<UIHallCombatSettlement>()?.ShowPrize();
    }

    /// <param name="index">Rows appear one after the other.</param>
    public void InitUI(CampData row, int index)
    {
        // Must come first: IsOwn and the methods below read _row, not the parameter.
        _row = row;
        (_lineup ??= new ResultLineup(Piece, Synergy, Places)).Show(row);
        ShowPlace(row);
        ShowHead(row.PlayerStat);
        ShowPlayerAwards();
        Group.Alpha = 0;
        // Row 3 starts after .3 seconds and is fully visible at .7. Count watches the same Alpha.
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
        Follow(PlayerInfoManager.Instance.PlayerBaseInfoUpdateDlg, ShowNameStyle);
    }

    void ShowPlace(CampData row)
    {
        // Rank counts from 0, so ranks 0 to 2 get the pictures result_place_1 to result_place_3,
        // and only once the place is settled by IsDeath.
        var hasBadge = row.PlayerStat.IsDeath && row.Rank < BadgePlaces;
        ImgRank.Node.SetActive(hasBadge);
        if (hasBadge)
            ImgRank.SetSpriteDynamic($"result_place_{row.Rank + 1}");
        // Without IsDeath the place is still open, whatever Rank holds. With a badge the number
        // would be doubled, so it is left out.
        TxtRank.Content = !row.PlayerStat.IsDeath ? "–" : hasBadge ? "" : $"{row.Rank + 1}";
        Own.SetActive(IsOwn);
    }

    void ShowHead(CSDTPvpPlayerStat player)
    {
        // Robots get no click action, as there is no profile to open.
        UIHeadBoxItem.ShowAt(ref _head, HeadPoint)?.InitUI(player.HeadPic,
            player.CurShowItems.GetValueOrDefault((uint)ITEMTYPE.HeadPicFrame), player.IsRobot ? null : () => OpenProfile(player.Id));
        TxtName.SetText(player.UsrName);
        ShowNameStyle();
        Util.SetAreaIdentifySprite(picCountry, player.Country, player.Province);
        TxtRounds.Content = Localization.GetText("Result_Rounds", player.Round, player.WinRound, player.FailRound);
        (TxtValue.Content, TxtMoney.Content) = (Wealth(player.TotalValue), Wealth(player.Money));
        ShowFollow();
    }

    /// <summary>May only be known later.</summary>
    void ShowNameStyle() =>
        PlayerInfoManager.Instance.GetPlayerInfo(_row?.PlayerStat.Id ?? "")?.SetNamePassPortInfo(null, TxtName, -1, FontStyle.Bold);

    void ShowFollow()
    {
        var (id, friends) = (_row?.PlayerStat.Id ?? "", FriendsDataMgr.Instance);
        // The button is hidden for the player's own row, for robots and while no row is set.
        BtnFollow.Node.SetActive(id != "" && !IsOwn && _row?.PlayerStat.IsRobot == false);
        // Mutual following is asked first, so the heart wins where a plain follow is true as well.
        BtnFollow.SetSpriteDynamic(_friendSps[friends.CheckFriendStatuByIdByType(id, FRIENDTYPE.FollowEachOther) ? 2
            : friends.CheckFriendStatuByIdByType(id, FRIENDTYPE.Follow) ? 1
            : 0]);
    }

    /// <summary>Beside a coin.</summary>
    internal static string Wealth(uint value) => value == 0 ? "--" : $"{value}";

    void OpenProfile(string id) => PlayerInfoManager.Instance.RequestPlayerDetailInfo(id, player =>
    {
        // The answer comes later, when the row may be destroyed or hidden; a profile must not pop
        // up then.
        if (player != null && !IsDestroyed && Node.ActiveInTree)
            UIHallMainPlayer.OpenPage(AttachTab.UIHallPlayerDetails, player);
    });

    /// <summary>Awards are only known right after the match. Those of others arrive a little later.</summary>
    void ShowPlayerAwards()
    {
        // Only a row with HideHistory set and a type that gives awards goes on. In other cases, a
        // missing row included, all marks are cleared, since an earlier call may have set them.
        if (_row is not { HideHistory: true, ShowType: not EnumCampShowType.TournamentNoAward } row)
        {
            TxtState.Content = IsFighting && _row is { HideHistory: true } ? Localization.GetText("Result_Fighting") : "";
            TxtAward.Content = "";
            Award.SetActive(false);
            FirstWin.SetActive(false);
            candyBuffObj.SetActive(false);
            return;
        }
        var count = row.PlayerStat.IsRobot
            ? Results.GetAwardByRabot(row.Rank) : Results.GetEvalAwardCount(row.PlayerStat.Id, row.CampCount, row.ShowType);
        var prize = Results.GetTotalJackpot();
        // With a jackpot the count above is replaced by the player's income from it, or by 0 if
        // there is none.
        if (prize != null)
            count = (int)(Results.GetPvpIncomes(row.PlayerStat.Id)?.Count ?? 0);
        var isFirstWin = IsOwn && row is { DailyFirstWin: true, ShowType: not EnumCampShowType.TournamentAward } && prize == null;
        // An award of 30 with a daily 50 makes 80. The total decides whether an award is shown,
        // but the text starts at 30 and Count adds the rest.
        var total = isFirstWin ? count + row.DailyAwardCount : count;
        Award.SetActive(total > 0);
        AwardIcon.SetSpriteDynamic(prize != null ? GoodsData.Create(prize.Id, 1)?.GetSpriteName(eSpriteSizeType.Null)
            : row.ShowType == EnumCampShowType.TournamentAward ? "cup_week" // points count there
            : "icon_candy");
        FirstWin.SetActive(isFirstWin);
        // Both rates are in ten-thousandths: 2,500 and 2,500 make 5,000, shown as +50%.
        var bonus = Results.GetGoodsRate(row.PlayerStat.Id) + Results.GetBufferRate(row.PlayerStat.Id);
        // The bonus mark gives way to a first win and to a jackpot, and needs both a rate and
        // candy really added.
        candyBuffObj.SetActive(!isFirstWin && prize == null && count > 0 && bonus > 0 && row.DailExtraAwardCount > 0);
        textCandyBuff.Content = $"+{bonus / 100}%";
        // An award leaves the state empty; without one, a player still fighting is told apart from
        // one who got nothing.
        TxtState.Content = total > 0 ? "" : IsFighting ? Localization.GetText("Result_Fighting") : "--";
        TxtAward.Content = $"{count:N0}";
        if (isFirstWin && total > count)
            StartCounting(count, total);
    }

    void StartCounting(int from, int to)
    {
        // Each data event can start the count anew. The old routine must stop first, or two would
        // write to the same text.
        StopRoutine(_counting);
        _counting = StartRoutine(Count(from, to));
    }

    /// <summary>Begins when the row can be seen.</summary>
    IEnumerator Count(int value, int end)
    {
        const float Visible = .8f;
        // Rounded up, so that ten steps always suffice: a gain of 250 takes ten steps of 25, one
        // of 95 nine steps of 10 and a last one of 5. Small gains still move by 10, so 30 takes
        // three.
        var step = Math.Max(LeastCount, (end - value + CountSteps - 1) / CountSteps);
        while (Group.Alpha <= Visible)
            yield return null;
        while (value < end)
        {
            yield return Wait.Seconds(CountStep);
            // Math.Min makes the last step land exactly on the total.
            value = Math.Min(end, value + step);
            TxtAward.Content = $"<color=#ffe176>{value:N0}</color>";
            AudioManager.PlayEffect(CountSound);
        }
    }
}
