/*
 * Opens the result windows with made-up matches, without a server. Status builds the message that
 * ends a match, and After feeds it to the client as if it had come from the network, so
 * PvpStatusManager makes the result that the windows then read. ShowPage goes on from there to one
 * of the result pages, and ShowHistory writes several matches to disk for the history. The order
 * matters: configuration and PvpStatusManager must exist before the message arrives, and a window
 * may open only after it.
 */
using Google.Protobuf;

namespace Mirevo.Client.Lobby;

public sealed class ResultSamples : WindowSamples
{
    /// <summary>
    /// Player picks one by seat modulo the length, so seats 0 and 4 share the first.
    /// </summary>
    static readonly uint[] _avatars = [10001, 10015, 10007, 10023];

    /// <summary>
    /// Nothing is built until an entry is invoked, because even the calls to Status stand inside
    /// the lambdas.
    /// </summary>
    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIHallSettlement)] = () => After(Status(PVPMODE.MirevoRank, 0), UIHallSettlement.OpenUI),
        [nameof(UIHallSettlement) + "-fall"] = () => After(Status(PVPMODE.MirevoRank, 6), UIHallSettlement.OpenUI),
        [nameof(UIHallLevelUp)] = () => { PassSamples.Fill(sellsPass: true); After(Status(PVPMODE.Mirevo, 0), UIHallLevelUp.OpenUI); },
        [nameof(UIHallPromote)] = () =>
        {
            // The action is empty because the next line needs the result as an argument, and that
            // exists only once After has delivered the message.
            After(Status(PVPMODE.Mirevo, 5), _ => { });
            UIHallPromote.OpenUI(PvpStatusManager.Instance.pvpCombatSettlement!);
        },
        [nameof(UICombatSettlementOne)] = () => ShowPage(PVPMODE.MirevoRank, 0),
        [nameof(UICombatSettlementOne) + "-prize"] =
            () => ShowPage(PVPMODE.MirevoRank, 1, page => ((UIHallCombatSettlement)page).AwardTips.InitUI(1200, 345, "icon_candy", 1)),
        [nameof(UIShareSettlement)] = () => ShowPage(PVPMODE.MirevoRank, 0, static page =>
        {
            // Runs after InitUI of the page. The casts in these callbacks hold only for modes
            // whose result is not shown by UICombatSettlementPve.
            ProfileSamples.BecomeMarlow();
            ((UIHallCombatSettlement)page).EndFlight(); // nobody can share it before
            ((UIHallCombatSettlement)page).Pose(true);
            UIShareCommon.ShowPopup();
            UIShareCommon.Instance.InitUI(AttachTab.UIShareSettlement, UIHallCombatSettlement.pvpCombatSettlement);
        }),
        [nameof(UICombatSettlementOne) + "-early"] = () => ShowPage(PVPMODE.MirevoRank, 7, isEarly: true),
        [nameof(UICombatSettlementTwo)] = () => ShowPage(PVPMODE.TeamBattle, 2),
        [nameof(UICombatSettlementTwo) + "-early"] = () => ShowPage(PVPMODE.TeamBattle, 5, isEarly: true),
        [nameof(UICombatSettlementPve)] = () => ShowPage(PVPMODE.NewPlayer, 4),
        [nameof(UICombatSettlementPve) + "-lost"] = () => ShowPage(PVPMODE.NewPlayer, 7),
        [nameof(UIHallPlayerCombatSettlement)] = ShowHistory,
        [nameof(UIPopupReportReason)] = static () => UIPopupReportReason.Show(People.Take(7).Select(static (name, i) => new CampData
        {
            PlayerStat = new CSDTPvpPlayerStat { Id = $"{10000 + i}", UsrName = name, HeadPic = 12001 + (uint)i },
        })),
    };

    /// <summary>The player returns to the lobby from a match.</summary>
    /// <inheritdoc cref="Status"/>
    public static void ComeFromMatch(PVPMODE mode, uint rank) => After(Status(mode, rank), static _ => { });

    /// <summary>What the server says after a match of eight.</summary>
    /// <param name="rank">The local player's place; 0 is the first.</param>
    /// <param name="isEarly">Those with better places still play.</param>
    internal static CSNtfPvpStatus Status(PVPMODE mode, uint rank, bool isEarly = false)
    {
        // The local player's id goes into both the profile and seat 0, so that checks such as
        // SelfPlayerInfo.IsSelf recognise the sample's main player.
        var own = SelfPlayerInfo.PlayerInfo.UserId = SelfPlayerInfo.UserId;
        // MMRChangeOne falls from 40 for rank 0 to 10 for rank 3, then goes from -10 for rank 4 to
        // -40 for rank 7. The casts to int keep the negative half from wrapping.
        var status = new CSNtfPvpStatus
        {
            PvpId = 7, Status = 1, Mode = mode, Level = 13, CurrencyExp = 60, ChangeExp = 240, ExtraExp = 40,
            WeekExp = 1240, CandyExpRate = 2000, ChangeStar = 940, ExtraStar = 180, CurrencyStar = 640, PassportLevel = 8, WeekStar = 1240,
            MMRChangeOne = rank < 4 ? 40 - 10 * (int)rank : -10 * ((int)rank - 3),
            Stat = new() { MMR = 375, TMMR = 375, CurChessPlr = new() { Id = 10001 }, UnSeasonData = new() },
            Award = { new Award { Id = 1000, Count = 60 }, new Award { Id = 3286, Count = 1 } },
            CampResult = new(),
        };
        // Players per camp. Dividing a place by it gives the camp's rank, so places 4 and 5 are
        // both team rank 2.
        var size = mode == PVPMODE.TeamBattle ? 2u : 1;
        for (uint seat = 0; seat < People.Length; seat++)
        {
            // Seat 0 takes the wanted rank, and the seats up to that number move up by one to
            // close the gap. With rank 2, seats 0, 1, 2, 3 get places 2, 0, 1, 3, so no place is
            // given twice.
            var place = seat == 0 ? rank : seat <= rank ? seat - 1 : seat;
            var player = Player(seat == 0 ? own : $"cast{seat}", People[seat], seat, place);
            // In an early result only camps ranked at or below the player's own are out. In a team
            // battle with rank 5 the own team is 2, so places 4 and up are dead and places 0 to 3
            // still play.
            player.IsDeath = !isEarly || place / size >= rank / size;
            // The first of a pair creates the camp and the second joins it by rank. With team rank
            // 2, seat 3 has place 3 and joins seat 0, since both divide to rank 1.
            if (size == 2 && status.CampResult.Camp.FirstOrDefault(camp => camp.Rank == place / 2) is { } partner)
                partner.PlayerStat.Add(player);
            else
                status.CampResult.Camp.Add(new CSDTCampData { Camp = seat + 1, Rank = place / size,
                    WinType = place < size && player.IsDeath ? WINTYPE.Win : WINTYPE.Fail, PlayerStat = { player } });
        }
        return status;
    }

    /// <summary>
    /// Better places get more rounds, value and pieces. Round equals WinRound plus FailRound: 31 =
    /// 22 + 9 for place 0 and 17 = 8 + 9 for place 7. Keep that sum if one of them changes.
    /// </summary>
    static CSDTPvpPlayerStat Player(string id, string name, uint seat, uint place)
    {
        var player = new CSDTPvpPlayerStat
        {
            Id = id, UsrName = name, IsRobot = seat != 0, PlayerIndex = seat, HeadPic = 12001 + seat,
            ChessPlayer = _avatars[seat % _avatars.Length], Round = 31 - place * 2, WinRound = 22 - place * 2,
            FailRound = 9, Money = 12 + place * 7, TotalValue = 96 - place * 6,
            Fetters = { new CSDTFetters { ResId = 341001 + seat, EffectNum = 2 }, new CSDTFetters { ResId = 342002, EffectNum = 1 },
                new CSDTFetters { ResId = 342004, EffectNum = 3 } },
        };
        // Place 0 gets 12 pieces and place 7 gets 9. Seat 0 starts with 1002100 and 1005200. The
        // step of 3 stays below 50 over 12 pieces, so a player has no piece twice.
        for (uint piece = 0; piece < 12 - place / 2; piece++)
            player.ShowChessList.Add(
                new Contest { ChessId = 1_000_000 + (seat * 5 + piece * 3 + 1) % 50 * 1000 + 1000 + (piece % 3 + 1) * 100 });
        // Holds just the ids of the pieces shown, so it must come after the loop that fills them.
        player.ChessList.Add(player.ShowChessList.Select(static piece => piece.ChessId));
        return player;
    }

    /// <summary>
    /// The status argument is already built when this runs, so Status must not depend on the
    /// configuration loaded here.
    /// </summary>
    static void After(CSNtfPvpStatus status, Action<object?> open)
    {
        ActivityManager.Instance.RspLogin(new CSRspBody { Login = new CSRspLogin() });
        ConfigManagerProcessor.LoadAllConfig();
        PvpStatusManager.CreateInstance();
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfPvpStatus, status);
        open(null);
    }

    /// <summary>
    /// Unlike the other samples, the history reads its matches from files, so each one is
    /// serialised into the cache folder first.
    /// </summary>
    static void ShowHistory()
    {
        ProfileSamples.BecomeMarlow();
        var player = SelfPlayerInfo.PlayerInfo;
        After(Status(PVPMODE.MirevoRank, 0), _ => { });
        SelfPlayerInfo.playerProperty.SetProperty(PropertyType.PROPERTY_MAXPVPCOMBAT, 20);
        var folder = Directory.CreateDirectory(Utility.CachePath + "/cdn").FullName;
        PVPMODE[] modes = [PVPMODE.MirevoRank, PVPMODE.Mirevo, PVPMODE.TeamBattle, PVPMODE.Custom, PVPMODE.MirevoRank, PVPMODE.NewPlayer];
        for (var i = 0; i < modes.Length; i++)
        {
            // Ranks run 0, 3, 6, 1, 4, 7 over the six modes, which gives the list both good and
            // bad places.
            var (status, path) = (Status(modes[i], (uint)(i * 3 % 8)), $"sample-match-{i}");
            // Ids start at 1, and the times run from 30 to 5 hours ago in steps of 5.
            var match = new PvpHistoryData { PvpId = (ulong)i + 1,
                CreateTime = DateTimeOffset.UtcNow.AddHours(i * 5 - 30).ToUnixTimeSeconds(), Mode = modes[i],
                CampResult = status.CampResult };
            File.WriteAllBytes(Path.Combine(folder, path), match.ToByteArray());
            // Only the bare file name is stored, not the folder.
            player.historyPvp[match.PvpId] = path;
        }
        // Chosen before ShowUI, so that the window opens on the history.
        UIHallMainPlayer.Attach = AttachTab.UIHallPlayerCombatSettlement;
        UIHallMainPlayer.ShowUI();
    }

    static void ShowPage(PVPMODE mode, uint rank, Action<UIAttach>? then = null, bool isEarly = false) => After(
        Status(mode, rank, isEarly), _ =>
    {
        // Read inside the callback, as the message creates it. Both static fields are set because
        // the page is chosen only afterwards, from the result's Attach.
        var result = PvpStatusManager.Instance.pvpCombatSettlement!;
        UIHallCombatSettlement.pvpCombatSettlement = UICombatSettlementPve.pvpCombatSettlement = result;
        var canvas = Canvas();
        UIAttach page = result.Attach == AttachTab.UICombatSettlementPve
            ? UICombatSettlementPve.OpenUI(canvas)! : UIHallCombatSettlement.OpenUI(canvas)!;
        page.InitUI();
        then?.Invoke(page);
    });
}
